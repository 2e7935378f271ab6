using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Carries every login from its page to the lobby: the account service names the gateway, the rules for playing time
/// are kept, the gateway lets the player in.
/// </summary>
public sealed partial class OtherLoginMgr : LobbyManager
{
    private const int WrongLogin = 1001, NameTaken = 1002, LoginExpired = 1012;

    private const float SecondsUntilSign = 0.5f;

    private readonly PressLimit _limit = new();
    private bool _isEntering;

    /// <summary>One question to the account service at a time, from whichever button or key.</summary>
    private PendingRequest _asked = PendingRequest.None;

    /// <summary>The account may have been made, and only the answer got lost.</summary>
    private string? _halfRegistered;

    /// <summary>What the player waits for on his way in. The next step begins before the last one is over.</summary>
    private readonly List<PendingRequest> _steps = [];

    public OtherLoginMgr() =>
        Hub.netManager.LoggedOut.AddListener(toConfirm => ChangeLgoinState(toConfirm ? Window_OtherLogin.LoginEnum.Confirm : Window_OtherLogin.LoginEnum.Chanel));

    /// <summary>The login shows another page.</summary>
    public LobbySignal<Window_OtherLogin.LoginEnum> PageChanged { get; } = new();

    public LobbySignal AccountAccepted { get; } = new();

    /// <summary>Tells what the makers of the game have written, or nothing when no server has answered.</summary>
    public LobbySignal<string?> NoticesCame { get; } = new();

    /// <summary>The player is in: nothing enters a second time before he has left.</summary>
    public bool IsEnteringGame { get; private set; }

    private static LocalSetting Local => GameDataManager.Inst.LocalSetting;

    private static WidgetWindow? WaitingSign => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.NetworkStatusBad);

    /// <summary>Whoever leaves gets no answer any more.</summary>
    public override void ResetData()
    {
        IsEnteringGame = _isEntering = false;
        _asked.End(static () => { });
    }

    public void ChangeLgoinState(Window_OtherLogin.LoginEnum page) => PageChanged.Dispatch(page);

    public void ReqNoticeList() => M_HttpNetwork.ReqNoticeList(NoticesCame.Dispatch);

    /// <param name="mistyped">There is no such account with this password.</param>
    public void ReqLogin(string account, string password, Action? mistyped = null)
    {
        if (_asked.IsOver && _limit.Pass()) LogIn(account, password, mistyped);
    }

    /// <summary>Who has a new account is in with it.</summary>
    public void ReqRegisterAccount(string account, string password)
    {
        if (!_asked.IsOver) return;
        M_HttpNetwork.Register(account, password, Await(answer =>
        {
            bool isHis = answer.code == NameTaken && _halfRegistered == account;
            _halfRegistered = null;
            if (isHis || ErrCodeMgr.CodeIsTrue(answer.code)) LogIn(account, password);
        }, () => _halfRegistered = account));
    }

    /// <summary>With what an earlier login has left behind.</summary>
    public void SubConfirm_login7Token(string token)
    {
        if (!_asked.IsOver) return;
        M_HttpNetwork.Http_login7TokenlMsg(token, Await(login =>
        {
            // The old one is worth nothing any more, also when the player leaves the game before he is in.
            if (login.code == 0) Local.SaveAcountToken(login.login7Token ?? "");
            if (ExecuteAntiAddictionPass(login, () => Finish(login)) || login.code != LoginExpired) return;
            Local.ForgetLogin();
            IEnumeratorTool.ExecAction(() => ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel));
        }));
    }

    private void LogIn(string account, string password, Action? mistyped = null) => M_HttpNetwork.Login(account, password, Await(login =>
    {
        ExecuteAntiAddictionPass(login, () =>
        {
            Local.ChangeAcountData(account, "");
            SettingMgr.Use(Local);
            Finish(login);
        });
        if (login.code == WrongLogin) mistyped?.Invoke();
    }));

    /// <summary>Leads the answer of the account service on.</summary>
    private Action<string?> Await(Action<S2CHTTPLoginData> next, Action? noAnswer = null)
    {
        PendingRequest asked = _asked = new PendingRequest();
        ShowWaiting(asked);
        return reply => asked.End(() =>
        {
            if (Json.TryRead<S2CHTTPLoginData>(reply) is { } login)
            {
                next(login);
                return;
            }
            noAnswer?.Invoke();
            TellNoServer();
        });
    }

    /// <summary>When the way in takes its time, the player sees that he has to wait, however quick each step is.</summary>
    private void ShowWaiting(PendingRequest step)
    {
        _steps.Add(step);
        if (_steps.Count == 1)
        {
            IEnumeratorTool.WaitingForExec(SecondsUntilSign, () =>
            {
                if (_steps.Count > 0) WaitingSign?.Show(null);
            });
        }
        step.WhenOver(() =>
        {
            if (_steps.Remove(step) && _steps.Count == 0 && WaitingSign is { IsOpen: true } sign) sign.Hide();
        });
    }

    private static void TellNoServer() => Popups.Ask(OtherLoginConst.PlayOffline, OfflineBattles.Practise);
}

public sealed partial class UserNetData
{
    public OtherLoginMgr OtherLoginData => Get<OtherLoginMgr>();
}
