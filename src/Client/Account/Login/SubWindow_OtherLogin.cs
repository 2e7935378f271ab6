using Valley.Engine;

namespace Valley.Client;

/// <summary>Account name and password.</summary>
public sealed class SubWindow_OtherLogin(Node transform) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("input_account")] private readonly InputField _input_account = null!;
    [TransformPath("input_pass")] private readonly InputField _input_pass = null!;
    [TransformPath("btn_login")] private readonly IButton _btn_login = null!;
    [TransformPath("btn_forget")] private readonly IButton _btn_forget = null!;
    [TransformPath("btn_register")] private readonly IButton _btn_register = null!;
    [TransformPath("txt_forget")] private readonly Text _txt_forget = null!;
    [TransformPath("btn_back")] private readonly IButton _btn_back = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    public override void Init()
    {
        base.Init();
        _btn_login.onClick.AddListener(ReqLogin);
        _input_account.Submitted.AddListener(_ => _input_pass.Focus());
        _input_pass.Submitted.AddListener(_ => ReqLogin());
        _btn_register.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Register));
        _btn_back.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel));
        _btn_forget.onClick.AddListener(() => _txt_forget.Node.Active = true);
    }

    public override void Open(WindowData? data)
    {
        _input_account.text = GameDataManager.Inst.LocalSetting.DataObj.LastAccount;
        _txt_forget.Node.Active = false;
        base.Open(data);
        UIWindowEffect.ShowWindow_Scale(Transform, PopSeconds);
        (_input_account.text == "" ? _input_account : _input_pass).Focus();
    }

    /// <summary>No password stays behind.</summary>
    public override void Close()
    {
        _input_pass.text = "";
        base.Close();
    }

    private void ReqLogin() => Login.ReqLogin(_input_account.text.Trim(), _input_pass.text, mistyped: () =>
    {
        if (!IsClose) _input_pass.Focus();
    });
}
