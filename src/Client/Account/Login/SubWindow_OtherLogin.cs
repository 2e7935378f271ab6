using Valley.Engine;

namespace Valley.Client;

/// <summary>Account name and password.</summary>
public sealed class SubWindow_OtherLogin(Node transform) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("input_account")] private readonly InputField input_account = null!;
    [TransformPath("input_pass")] private readonly InputField input_pass = null!;
    [TransformPath("btn_login")] private readonly IButton btn_login = null!;
    [TransformPath("btn_forget")] private readonly IButton btn_forget = null!;
    [TransformPath("btn_register")] private readonly IButton btn_register = null!;
    [TransformPath("txt_forget")] private readonly Text txt_forget = null!;
    [TransformPath("btn_back")] private readonly IButton btn_back = null!;

    private static OtherLoginMgr Login => GameDataManager.Inst.UserData!.OtherLoginData;

    public override void Init()
    {
        base.Init();
        btn_login.onClick.AddListener(ReqLogin);
        input_account.Submitted.AddListener(_ => input_pass.Focus());
        input_pass.Submitted.AddListener(_ => ReqLogin());
        btn_register.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Register));
        btn_back.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel));
        btn_forget.onClick.AddListener(() => txt_forget.Node.Active = true);
    }

    public override void Open(WindowData? data)
    {
        input_account.text = GameDataManager.Inst.LocalSetting.DataObj.LastAccount;
        txt_forget.Node.Active = false;
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
        (input_account.text == "" ? input_account : input_pass).Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        input_pass.text = "";
        base.Close();
    }

    private void ReqLogin() => Login.ReqLogin(input_account.text.Trim(), input_pass.text);
}
