using CsMsg;
using Valley.Battle;
using Valley.BattleView;

namespace Valley.Client;

/// <summary>The player's vote on giving up. The server counts the votes of a side and answers with pushes.</summary>
public static class SurrenderVote
{
    public static void Give(bool isGiveUp)
    {
        MobaGameSys battle = MobaGameSys.instance;
        if (!battle.IsLocal) Gateway.Send(new c2s_info_game_giveUpOrNot { IsGiveUp = isGiveUp ? 1 : 0, FrameId = FrameSyncSys.instance.CurFrame });
        // Nobody else has a vote in a battle without a server.
        else if (isGiveUp) battle.ReqGameEnd(Sides.Own, EGameEnd.EGiveUp);
    }
}
