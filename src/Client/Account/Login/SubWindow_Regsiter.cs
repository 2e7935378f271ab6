using Valley.Engine;

namespace Valley.Client;

/// <summary>A new account.</summary>
public sealed class SubWindow_Regsiter(Node transform) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("input_account")] private readonly InputField _input_account = null!;
    [TransformPath("input_pass")] private readonly InputField _input_pass = null!;
    [TransformPath("input_confirmPass")] private readonly InputField _input_confirmPass = null!;
    [TransformPath("btn_register")] private readonly IButton _btn_register = null!;
    [TransformPath("btn_terms")] private readonly IButton _btn_terms = null!;
    [TransformPath("btn_back")] private readonly IButton _btn_back = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    public override void Init()
    {
        base.Init();
        _btn_register.onClick.AddListener(Register);
        _input_account.Submitted.AddListener(_ => _input_pass.Focus());
        _input_pass.Submitted.AddListener(_ => _input_confirmPass.Focus());
        _input_confirmPass.Submitted.AddListener(_ => Register());
        _btn_terms.onClick.AddListener(Agreements.ShowTerms);
        _btn_back.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.AccountLogin));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
        _input_account.Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        _input_account.text = _input_pass.text = _input_confirmPass.text = "";
        base.Close();
    }

    private void Register()
    {
        if (_input_pass.text == _input_confirmPass.text)
        {
            Login.ReqRegisterAccount(_input_account.text.Trim(), _input_pass.text);
            return;
        }
        Popups.Toast(OtherLoginConst.word_11);
        _input_confirmPass.Focus();
    }
}
