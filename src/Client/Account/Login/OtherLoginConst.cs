namespace Valley.Client;

/// <summary>Texts and pictures of the login.</summary>
public static class OtherLoginConst
{
    public const int word_4 = 92100104;
    public const int word_11 = 92100111;

    /// <summary>The account service or the gateway does not answer.</summary>
    public const int NoServer = 92100112, PlayOffline = 92100113;

    public const int Logo = 30807034;

    /// <summary>Words that are pictures.</summary>
    public const string qrtw = "login_btn2", google = "login_google";
}

/// <summary>Who vouches for a player besides his password.</summary>
public enum ELoginChanelType
{
    QRTW = 1,
    WECHAT = 2,
    GOOGLE = 4,
}
