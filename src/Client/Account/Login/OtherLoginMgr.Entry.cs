using CsMsg;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

public sealed partial class OtherLoginMgr
{
    private const int PlayTimeUsedUp = 1022;

    /// <summary>Who has not registered his name plays for a limited time, and not at all once that is over.</summary>
    /// <returns>Whether the login goes on, at once or after the form.</returns>
    public bool ExecuteAntiAddictionPass(S2CHTTPLoginData login, Action goOn)
    {
        if (!ErrCodeMgr.CodeIsTrue(login.code)) return false;
        (Local.DataObj.LastAddr, Local.DataObj.LastPort) = (login.host, login.port);
        (Hub.mUserInfo.Uid, Hub.mUserInfo.Token) = (login.uid, login.token);
        Hub.AntiAddictionMgr.isAuthentication = login.userType != EUserType.Guest;
        if (login.userType != EUserType.Guest)
        {
            goOn();
            return true;
        }
        AntiAddictionInfo form = new(answer => RegisterName(login, answer, goOn), login.leftMinutes > 0 ? _ => goOn() : null);
        if (login.leftMinutes > 0)
        {
            form.Show();
            return true;
        }
        Popups.Say(PlayTimeUsedUp, form.Show);
        return false;
    }

    public void NetworkNewStateChange(SocketOpenOrClose state) => Hub.LinkChanged.Dispatch(state);

    private static void RegisterName(S2CHTTPLoginData login, UIWidget_AntiAddiction form, Action goOn) =>
        M_HttpNetwork.Http_IDCardSet(Hub.mUserInfo.Uid, login.token, form.InputName, form.InputID, reply =>
        {
            if (Json.TryRead<S2CHTTP_IDCardSetMsg>(reply) is not { code: var code })
            {
                Popups.Toast(OtherLoginConst.NoServer);
                return;
            }
            if (!Hub.AntiAddictionMgr.TakeAnswer(code)) return;
            form.Hide();
            if (code == 0) goOn();
            else Popups.Say(code);
        });

    /// <summary>The account service has let the player in: from now on he is remembered on this device.</summary>
    private void Finish(S2CHTTPLoginData login)
    {
        Local.SaveAcountToken(login.login7Token ?? "");
        BDebug.Log("Http登录成功", LogType.UI);
        AccountAccepted.Dispatch();
        EnterGame(login);
    }

    private void EnterGame(S2CHTTPLoginData login)
    {
        if (_isEntering || IsEnteringGame || M_Network.Inst is not { } network) return;
        _isEntering = true;
        network.TcpNetworkNewStateChange = NetworkNewStateChange;
        PendingRequest connecting = new();
        ShowWaiting(connecting);
        network.TcpConnect(Local.DataObj.LastAddr ?? "", Local.DataObj.LastPort, state => connecting.End(() =>
        {
            if (state != SocketOpenOrClose.open)
            {
                GiveUpEntry();
                return;
            }
            Hub.RegisterRoute();
            Hub.AntiAddictionMgr.leftMin = login.leftMinutes;
            Local.DataObj.GoIntoGameRegionID = 0;
            GetPlayerInfoAndEnterMain();
        }));
    }

    private void GetPlayerInfoAndEnterMain() => ShowWaiting(Gateway.Request<s2c_connector_main_enter>(
        new c2s_connector_main_enter { Uid = Hub.mUserInfo.Uid, Token = Hub.mUserInfo.Token }, reply =>
        {
            _isEntering = false;
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            Hub.NetSetBaseInfo(reply);
            Hub.AntiAddictionMgr.PlayBegun.Dispatch();
            ScreenViewManager.Inst.MainLayer.BeginNavTo(ScreenViewTag.Main);
            Hub.InitNetData();
            IsEnteringGame = true;
        },
        GiveUpEntry));

    /// <summary>The gateway can't be reached, or is lost before it has let the player in.</summary>
    private void GiveUpEntry()
    {
        if (!_isEntering) return;
        _isEntering = false;
        M_Network.Inst?.TcpGiveUp();
        // Whoever has been sent away has read why.
        if (!Hub.netManager.OnKicked) TellNoServer();
    }
}
