using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>The player's vote on giving up. The server counts the votes of a side.</summary>
public static class SurrenderVote
{
    /// <summary>Takes the votes to the server ("info.game.giveUpOrNot"), once there is a connection.</summary>
    public static Action<c2s_info_game_giveUpOrNot>? Sent { get; set; }

    public static void Give(bool isGiveUp)
    {
        MobaGameSys battle = MobaGameSys.instance;
        if (!battle.IsLocal) Sent?.Invoke(new c2s_info_game_giveUpOrNot { IsGiveUp = isGiveUp ? 1 : 0, FrameId = FrameSyncSys.instance.CurFrame });
        // Nobody else has a vote in a battle without a server.
        else if (isGiveUp) battle.ReqGameEnd(Sides.Own, EGameEnd.EGiveUp);
    }
}
