/*
 * Offers a remembered player one button that logs in with the stored token and another that
 * forgets the stored login and leads to the channel page. Init wires both buttons, while Open
 * writes the account name anew at each showing. The page never switches to another by itself: it
 * asks the login manager in the Hub to change the state.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One press for a player who is remembered.</summary>
public sealed class Subwindow_Confirm(Node transform) : SubWindow(transform)
{
    private readonly PressLimit _limit = new();

    [TransformPath("btn_login")] private readonly IButton _confirmButton = null!;
    [TransformPath("btn_other")] private readonly IButton _otherButton = null!;
    [TransformPath("txt_Account")] private readonly Text _accountText = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    private static LocalSetting Local => GameDataManager.Inst.LocalSetting;

    public override void Init()
    {
        base.Init();
        _confirmButton.onClick.AddListener(GoToLoginConfirm);
        _otherButton.onClick.AddListener(() =>
        {
            Local.ForgetLogin();
            Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel);
        });
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _accountText.text = Markup.Escape(Local.DataObj.LastAccount);
    }

    private void GoToLoginConfirm()
    {
        // A press that the limit refuses ends here, before the token is read or anything is sent.
        if (!_limit.Pass()) return;
        BDebug.Log("获取到token进行确认登录", LogType.UI);
        string token = Local.PlayerToken;
        // Without a stored token there is nothing to confirm, so the player chooses a channel
        // instead.
        if (token == "") Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel);
        else Login.SubConfirm_login7Token(token);
    }
}
