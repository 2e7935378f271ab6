using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How to log in. Who is remembered skips it.</summary>
public sealed class Subwindow_Channel(Node transform) : SubWindow(transform)
{
    [TransformPath("ctrl_Hor/btn_loginChanel")] private readonly IButton _loginChannelButton = null!;
    [TransformPath("ctrl_Hor/btn_loginChanel/words")] private readonly WordPicture _channelWords = null!;
    [TransformPath("ctrl_Hor/btn_loginAccount")] private readonly IButton _loginAccountButton = null!;

    private static OtherLoginMgr Login => Hub.OtherLoginData;

    private static LocalSetting Local => GameDataManager.Inst.LocalSetting;

    private static EGamePlatform Platform => Game.Client.Config?.gamePlatform ?? EGamePlatform.morvel;

    public override void Init()
    {
        base.Init();
        _loginChannelButton.onClick.AddListener(GoToLoginChannel);
        _loginAccountButton.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.AccountLogin));
    }

    public override void Open(WindowData? data)
    {
        if (!Local.IsTokenKnown) IEnumeratorTool.StartRoutine(WaitForToken());
        if (Local.PlayerToken != "")
        {
            Close();
            IEnumeratorTool.ExecAction(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Confirm));
            return;
        }
        string? words = Platform switch
        {
            EGamePlatform.QRTW => OtherLoginConst.qrtw,
            EGamePlatform.Google => OtherLoginConst.google,
            _ => null,
        };
        _channelWords.Words = words ?? "";
        _loginChannelButton.Node.Active = words is not null && VqTools.Plugin is not null;
        base.Open(data);
    }

    private IEnumerator WaitForToken()
    {
        while (!Local.IsTokenKnown) yield return null;
        if (Transform.ActiveInTree && Local.PlayerToken != "") Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.Confirm);
    }

    private static void GoToLoginChannel()
    {
        BDebug.Log("授权开始", LogType.UI);
        if (Platform == EGamePlatform.Google) Login.LoginChanel(ELoginChanelType.GOOGLE);
        if (Platform == EGamePlatform.QRTW) Login.LoginChanel(ELoginChanelType.QRTW);
    }
}
