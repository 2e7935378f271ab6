using System.Collections;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The first screen: a loading window, behind which everything else is made and loaded.</summary>
[ScreenView((int)ScreenViewTag.Logo)]
public sealed partial class ScreenView_Logo : AScreenView
{
    private const int LoadingWindow = (int)Windows.Logo;

    public override void BeginInit()
    {
        base.BeginInit();
        BDebug.Log("进入 logo", LogType.UI);
        UIManager.Inst.LoadWindows(LoadingWindow);
        UIManager.Inst.ShowWindow(LoadingWindow);
        IEnumeratorTool.StartRoutine(StartUp());
    }

    private static IEnumerator StartUp()
    {
        Garbage.Drop();
        if (Prepare() is { } fault)
        {
            QNLauncher.OnLaunchFailed?.Invoke(fault);
            yield break;
        }
        if (QNLauncher.Inst?.Config.IsNeedNet == true) Hub.OtherLoginData.ReqNoticeList();
        yield return Wait.Seconds(1);
        UIManager.Inst.SendMessage(LoadingWindow, WindowData.Create(Window_Logo.OnLoadWindows));
    }

    /// <summary>Art and tables have been opened, but only here it shows whether the game can use them.</summary>
    /// <returns>What is wrong with them, or nothing.</returns>
    private static string? Prepare()
    {
        if (UIManager.Inst.GetWindow(LoadingWindow) is not { IsLoad: true }) return $"{Windows.Logo}";
        try
        {
            GameDataManager.Inst.Init();
            return null;
        }
        catch (Exception fault)
        {
            Log.Error("The game can't begin", fault);
            return fault.Message;
        }
    }
}
