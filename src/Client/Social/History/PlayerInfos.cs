using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>One player of a battle that was played.</summary>
public sealed class PlayerInfos
{
    public PlayerInfos(c2s_info_game_gameOver.Types.I_gameOverUserInfo user, UserInfo viewer)
    {
        (id, Data) = (user.Uid, new PlayerBattleData(user));
        // The name that the player has now.
        if (id == viewer.Uid) Data.PlayerInfoData.Nickname = viewer.Nickname;
    }

    public int id { get; }

    public PlayerBattleData Data { get; }

    public string name => Data.PlayerInfoData.Nickname;

    /// <summary>The hero.</summary>
    public int Picture => Data.PlayerInfoData.HeroId;

    public int PictureFrame => Data.PlayerInfoData.FrameID;

    public int camp => Data.PlayerInfoData.Camp;

    /// <summary>The trophies won, with their sign.</summary>
    public string addScore => Data.AddScore > 0 ? $"+{Data.AddScore}" : Data.AddScore.ToString();
}
