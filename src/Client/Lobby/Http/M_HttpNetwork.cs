using System.Collections;
using System.Text;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The account service: logins, identity, notices, purchases, logs. Each answer comes as text in a later frame, a
/// failure as nothing. Passwords, tokens and identity numbers never reach the log.
/// </summary>
public static partial class M_HttpNetwork
{
    private const int PatienceSeconds = 20, LongestAnswer = 1 << 20;

    private static Config Settings => Game.Client.Config!;

    private static EServerInfo Server => Settings.HttpServerIpPort;

    /// <summary>Identifies the machine on platforms that can.</summary>
    private static string? DeviceID => VqTools.GetDeviceID();

    public static void Login(string account, string password, Action<string?> callback, bool bCiphertext = false)
    {
        BDebug.Log($"登录Http: {ServerAddresses.Account(Server)}", LogType.UI);
        PostAccount("/client/login/login", Credentials(account, password, bCiphertext), callback);
    }

    public static void Register(string account, string password, Action<string?> callback, bool bCiphertext = false) =>
        PostAccount("/client/login/register", Credentials(account, password, bCiphertext), callback);

    public static void Http_login7TokenlMsg(string login7Token, Action<string?> callback) => PostAccount("/client/login/login7Token",
        new C2SHttp_Loginlogin7TokenMsg { login7Token = login7Token, channelId = Settings.gamePlatform, DeviceID = DeviceID }, callback);

    public static void Http_LoginChanelMsg(string result, Action<string?> callback) => PostAccount("/client/login/loginQrtw",
        new C2SHttp_LoginChanelMsg { token = result, channelId = Settings.gamePlatform, DeviceID = DeviceID }, callback);

    public static void Http_GoogleLoginChanelMsg(string token, Action<string?> callback) => PostAccount("/client/login/loginThird",
        new C2SHttp_GoogleLoginChanelMsg
        {
            token = token, channelId = Settings.gamePlatform, loginChannelId = E_loginChannelId.google, DeviceID = DeviceID, appVersion = Application.Version,
        }, callback);

    public static void Http_IDCardSet(int uid, int token, string name, string idCard, Action<string?> callback) =>
        PostAccount("/client/login/idcardSet", new C2SHttp_IDCardSetMsg { uid = uid, token = token, name = name, idcard = idCard }, callback);

    public static void ReqNoticeList(Action<string?> callback)
    {
        BDebug.Log("请求公告", LogType.Msg);
        PostNotice(new C2SReqNotice { channelId = Settings.gamePlatform, DeviceID = DeviceID }, callback);
    }

    public static void Http_GooglepayMsg(int uid, string productId, string token, Action<string?> callback) =>
        SendHttpPostMsg($"{ServerAddresses.Purchase(Server)}/pay/pay/buyOver",
            Json.Write(new C2SHttp_GooglePayMsg { uid = uid, payChannel = e_payChannel.google, productId = productId, token = token }), callback);

    public static void C2SSendHTTPLogRecord(string uid, string text, Action<string?> callback)
    {
        BDebug.Log("发送日志记录", LogType.UI);
        string signature = VqTools.ToMD5(Keys.Application + uid);
        SendHttpPostMsg($"{ServerAddresses.Log(Server)}?uid={uid}&md5={signature}", text, callback);
    }

    public static void SendHttpPostMsg(string address, string body, Action<string?>? callback) =>
        IEnumeratorTool.StartRoutine(Send(WebRequest.Post(address, Encoding.UTF8.GetBytes(body), "application/json"), address, callback));

    private static C2SHTTPLoginData Credentials(string account, string password, bool isCiphertext) => new()
    {
        username = account, password = isCiphertext ? password : PasswordCipher.Encrypt(password), iv = PasswordCipher.Vector,
        channelId = Settings.gamePlatform, DeviceID = DeviceID,
    };

    private static void PostAccount<T>(string path, T record, Action<string?> callback) =>
        SendHttpPostMsg(ServerAddresses.Account(Server) + path, Json.Write(record), callback);

    private static void PostNotice<T>(T record, Action<string?> callback) =>
        SendHttpPostMsg($"{ServerAddresses.Notice(Server)}/client/notice/getList", Json.Write(record), callback);

    private static IEnumerator Send(WebRequest request, string address, Action<string?>? callback)
    {
        (request.TimeoutSeconds, request.MostBytes) = (PatienceSeconds, LongestAnswer);
        yield return request.SetHeader("sKey", Keys.Access).Send();
        if (request.Error is not null) Log.Warning($"{address.Split('?')[0]}: {request.Error}");
        callback?.Invoke(request.Error is null ? request.Text : null);
    }
}
