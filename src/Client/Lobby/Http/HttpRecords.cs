using Valley.Foundation;

namespace Valley.Client;

// The bodies that the account service reads and writes. Their names and order are what travels.

public enum EUserType
{
    /// <summary>No identity registered yet.</summary>
    Guest,
    Young,
    Old,
}

public enum E_loginChannelId { morvel, google }

public enum e_payChannel { google = 1, apple = 2 }

public sealed class C2SHTTPLoginData
{
    public string? __method;
    public string? username;
    public string? password;
    public string? iv;
    public EGamePlatform channelId;
    public string? DeviceID;
}

public sealed class C2SReqNotice
{
    public EGamePlatform channelId;
    public string? DeviceID;
}

public sealed class C2SHttp_Loginlogin7TokenMsg
{
    public string? login7Token;
    public EGamePlatform channelId;
    public string? DeviceID;
}

public sealed class C2SHttp_LoginChanelMsg
{
    public string? token;
    public EGamePlatform channelId;
    public string? DeviceID;
}

public sealed class C2SHttp_GoogleLoginChanelMsg
{
    public string? token;
    public EGamePlatform channelId;
    public E_loginChannelId loginChannelId;
    public string? DeviceID;
    public string? appVersion;
    public string dbVersion = "";
}

public sealed class C2SHttp_GooglePayMsg
{
    public int uid;
    public e_payChannel payChannel;
    public string? productId;
    public string? token;
}

public sealed class C2SHttp_IDCardSetMsg
{
    public int uid;
    public int token;
    public string? name;
    public string? idcard;
}

/// <summary>Answers every kind of login, and the registration.</summary>
public sealed class S2CHTTPLoginData
{
    public int code;
    public string? host;
    public int port;
    public int uid;
    public int token;

    /// <summary>Logs in without a password for the next seven days.</summary>
    public string? login7Token;
    public EUserType userType;
    public int leftMinutes;
}

public sealed class S2CHTTP_IDCardSetMsg
{
    public int code;
}

public sealed class S2CHttp_GooglePayMsg
{
    public int code;
    public int id;
}
