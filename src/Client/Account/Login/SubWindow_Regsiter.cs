using Valley.Engine;

namespace Valley.Client;

/// <summary>A new account.</summary>
public sealed class SubWindow_Regsiter(Node transform) : SubWindow(transform)
{
    [TransformPath("input_account")] private readonly InputField _accountInput = null!;
    [TransformPath("input_pass")] private readonly InputField _passwordInput = null!;
    [TransformPath("input_confirmPass")] private readonly InputField _passwordAgainInput = null!;
    [TransformPath("btn_register")] private readonly IButton _registerButton = null!;
    [TransformPath("btn_terms")] private readonly IButton _termsButton = null!;
    [TransformPath("btn_back")] private readonly IButton _backButton = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    public override void Init()
    {
        base.Init();
        _registerButton.onClick.AddListener(Register);
        _accountInput.Submitted.AddListener(_ => _passwordInput.Focus());
        _passwordInput.Submitted.AddListener(_ => _passwordAgainInput.Focus());
        _passwordAgainInput.Submitted.AddListener(_ => Register());
        _termsButton.onClick.AddListener(Agreements.ShowTerms);
        _backButton.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.AccountLogin));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform);
        _accountInput.Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        _accountInput.text = _passwordInput.text = _passwordAgainInput.text = "";
        base.Close();
    }

    private void Register()
    {
        if (_passwordInput.text == _passwordAgainInput.text)
        {
            Login.ReqRegisterAccount(_accountInput.text.Trim(), _passwordInput.text);
            return;
        }
        Popups.Toast(OtherLoginConst.word_11);
        _passwordAgainInput.Focus();
    }
}
