using Valley.Engine;

namespace Valley.Client;

/// <summary>A new account.</summary>
public sealed class SubWindow_Regsiter(Node transform) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("input_account")] private readonly InputField input_account = null!;
    [TransformPath("input_pass")] private readonly InputField input_pass = null!;
    [TransformPath("input_confirmPass")] private readonly InputField input_confirmPass = null!;
    [TransformPath("btn_register")] private readonly IButton btn_register = null!;
    [TransformPath("btn_terms")] private readonly IButton btn_terms = null!;
    [TransformPath("btn_back")] private readonly IButton btn_back = null!;

    private static OtherLoginMgr Login => GameDataManager.Inst.UserData!.OtherLoginData;

    public override void Init()
    {
        base.Init();
        btn_register.onClick.AddListener(Register);
        input_account.Submitted.AddListener(_ => input_pass.Focus());
        input_pass.Submitted.AddListener(_ => input_confirmPass.Focus());
        input_confirmPass.Submitted.AddListener(_ => Register());
        btn_terms.onClick.AddListener(Agreements.ShowTerms);
        btn_back.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.AccountLogin));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
        input_account.Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        input_account.text = input_pass.text = input_confirmPass.text = "";
        base.Close();
    }

    private void Register()
    {
        if (input_pass.text == input_confirmPass.text) Login.ReqRegisterAccount(input_account.text.Trim(), input_pass.text);
        else Popups.Toast(OtherLoginConst.word_11);
    }
}
