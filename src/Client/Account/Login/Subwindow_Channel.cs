using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How to log in. Who is remembered skips it.</summary>
public sealed class Subwindow_Channel(Node transform) : SubWindow(transform)
{
    [TransformPath("ctrl_Hor/btn_loginChanel")] private readonly IButton btn_loginChanel = null!;
    [TransformPath("ctrl_Hor/btn_loginChanel/words")] private readonly WordPicture channelWords = null!;
    [TransformPath("ctrl_Hor/btn_loginAccount")] private readonly IButton btn_loginAccount = null!;

    private static OtherLoginMgr Login => GameDataManager.Inst.UserData!.OtherLoginData;

    private static EGamePlatform Platform => QNLauncher.Inst?.Config.gamePlatform ?? EGamePlatform.morvel;

    public override void Init()
    {
        base.Init();
        btn_loginChanel.onClick.AddListener(GotologinChanel);
        btn_loginAccount.onClick.AddListener(() => Login.ChangeLgoinState(Window_OtherLogin.LoginEnum.AccountLogin));
    }

    public override void Open(WindowData? data)
    {
        if (GameDataManager.Inst.LocalSetting.PlayerToken != "")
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
        channelWords.Words = words ?? "";
        btn_loginChanel.Node.Active = words is not null;
        base.Open(data);
    }

    private static void GotologinChanel()
    {
        BDebug.Log("授权开始", LogType.UI);
        if (Platform == EGamePlatform.Google) Login.LoginChanel(ELoginChanelType.GOOGLE);
        if (Platform == EGamePlatform.QRTW) Login.LoginChanel(ELoginChanelType.QRTW);
    }
}
