using Valley.Foundation;

namespace Valley.Client;

public sealed partial class OtherLoginMgr
{
    private const string Failed = "Error";

    /// <summary>For builds that are tried out before the store knows them.</summary>
    private static readonly string _inHouseSignInClientId = Environment.GetEnvironmentVariable("VALLEY_SIGN_IN_CLIENT") ?? "";

    /// <summary>Somebody else vouches for the player: his device's store, or the publisher.</summary>
    public void LoginChanel(ELoginChanelType channel)
    {
        switch (channel)
        {
            case ELoginChanelType.GOOGLE:
                bool isInHouse = Game.Client.Config?.HttpServerIpPort is EServerInfo.Internal1 or EServerInfo.Internal2;
                VqTools.GoogleSinIn(LoginChanel_GoogleOnComplete, isInHouse ? _inHouseSignInClientId : "");
                break;
            case ELoginChanelType.QRTW:
                VqTools.LoginChanel_QRTW(LoginChanel_QRTWOnComplete);
                break;
        }
    }

    // Both answers may come on a thread of the device's own.

    private void LoginChanel_GoogleOnComplete(int code, string? message, GoogleSinInData account) => IEnumeratorTool.ExecAction(() =>
    {
        if (IsSignedIn(code, message)) M_HttpNetwork.Http_GoogleLoginChanelMsg(account.tokenId ?? "", Await(EnterByChannel));
    });

    private void LoginChanel_QRTWOnComplete(int code, string result) => IEnumeratorTool.ExecAction(() =>
    {
        if (IsSignedIn(code, null)) M_HttpNetwork.Http_LoginChanelMsg(result, Await(EnterByChannel));
    });

    private static bool IsSignedIn(int code, string? message)
    {
        if (code == 0) return true;
        BDebug.LogError($"错误码::{code} {message}", LogType.UI);
        Popups.Say(Failed);
        return false;
    }

    private void EnterByChannel(S2CHTTPLoginData login) => ExecuteAntiAddictionPass(login, () => Finish(login));
}
