using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Account name and password.</summary>
public sealed class SubWindow_OtherLogin(Node transform) : SubWindow(transform)
{
    /// <summary>What stands below the password.</summary>
    private const int AskSupport = 92100104, Mistyped = 1001;

    [TransformPath("input_account")] private readonly InputField _accountInput = null!;
    [TransformPath("input_pass")] private readonly InputField _passwordInput = null!;
    [TransformPath("btn_login")] private readonly IButton _loginButton = null!;
    [TransformPath("btn_forget")] private readonly IButton _forgetButton = null!;
    [TransformPath("btn_register")] private readonly IButton _registerButton = null!;
    [TransformPath("txt_forget")] private readonly Text _forgetText = null!;
    [TransformPath("btn_back")] private readonly IButton _backButton = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    public override void Init()
    {
        base.Init();
        _loginButton.onClick.AddListener(ReqLogin);
        _accountInput.Submitted.AddListener(_ => _passwordInput.Focus());
        _passwordInput.Submitted.AddListener(_ => ReqLogin());
        _registerButton.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Register));
        _backButton.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel));
        _forgetButton.onClick.AddListener(() =>
        {
            Hint(AskSupport);
            Application.OpenLink(SettingMgr.GetConversion());
        });
    }

    public override void Open(WindowData? data)
    {
        _accountInput.text = GameDataManager.Inst.LocalSetting.DataObj.LastAccount;
        _forgetText.Node.Active = false;
        _forgetButton.Node.Active = SettingMgr.HasContact;
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform);
        (_accountInput.text == "" ? _accountInput : _passwordInput).Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        _passwordInput.text = "";
        base.Close();
    }

    private void ReqLogin() => Login.ReqLogin(_accountInput.text.Trim(), _passwordInput.text, mistyped: () =>
    {
        if (IsClose) return;
        Hint(Mistyped);
        _passwordInput.Focus();
    });

    private void Hint(int words)
    {
        AnalysisInTranslate.SetText(_forgetText, words);
        _forgetText.Node.Active = true;
    }
}
