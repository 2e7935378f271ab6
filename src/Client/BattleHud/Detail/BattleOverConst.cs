namespace Valley.Client;

/// <summary>Texts, pictures and numbers of the screens that show how a battle went.</summary>
public static class BattleOverConst
{
    public const int detailsBtn_num = 91700101;
    public const int affirmBtn_num = 91700102;

    /// <summary>With the seconds that are left.</summary>
    public const int againBtn_num = 91700103;

    public const int backMainBtn = 91700104;
    public const int detailsTex_num = 91700201;

    /// <summary>Trophies, battle pass, mastery.</summary>
    public const int word_1 = 91700203;
    public const int word_2 = 91700204;
    public const int word_3 = 91700205;

    /// <summary>Of a teammate: ready, waiting, gone.</summary>
    public const int word_4 = 91700206;
    public const int word_5 = 91700207;
    public const int word_6 = 91700208;

    public const int word_7 = 91700209;

    /// <summary>Seconds.</summary>
    public const int countDownTime = 10;
    public const int endDelyTime = 10;

    /// <summary>Seconds after the end in which another battle with the same players is offered.</summary>
    public const int closeRoomTime = 240;
    public const float animTweenTime = 0.8f;

    public const string blueteam_base = "Img/Dynamic_BattleOver/clearing_blueteam_base";
    public const string redteam_base = "Img/Dynamic_BattleOver/clearing_redteam_base";
    public const string blueteam_shade = "Img/Dynamic_BattleOver/role_blueteam_shade";
    public const string redteam_shade = "Img/Dynamic_BattleOver/role_redteam_shade";
    public const string clearing_victory = "Img/Dynamic_BattleOver/clearing_victory";
    public const string clearing_defeat = "Img/Dynamic_BattleOver/clearing_defeat";
    public const string background_blueteam = "Img/Dynamic_BG/background_blueteam";
    public const string background_redteam = "Img/Dynamic_BG/background_redteam";

    /// <summary>Width, height and spacing of a team's row: the winners, then the losers.</summary>
    public static readonly float[][] teamShowInfo = [[-1080.6f, 529.6f, 20], [-1210, 529.6f, -14]];

    /// <summary>By the number of players: the spacing, then how large each one is shown.</summary>
    public static readonly float[][] teamDisplayScaleInfo = [[47, 1.5f], [190, 1.5f, 1.5f], [47, 0.9f, 1.5f, 0.9f]];
}
