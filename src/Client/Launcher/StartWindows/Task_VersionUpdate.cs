using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows the first window and launches the game behind it.</summary>
public sealed class Task_VersionUpdate : ATask
{
    private const int VersionWindow = 0;
    private const float SecondsShown = 3;

    private QNLauncher qnlauncher = null!;
    private MessageBox? messageBox;
    private Image? readyLogo;

    public override void DO()
    {
        qnlauncher = Scenes.Find<QNLauncher>("QNFrame")!;
        readyLogo = Scenes.Find<Image>("UIRoot/Top/ReadyLogo");
        M_UIManager.Inst.LoadWindows(VersionWindow);
        M_UIManager.Inst.ShowWindow(VersionWindow, M_UILayer.Bottom);
        QNLauncher.OnLaunchFailed = ShowEnd;
        // The settings lie beside the launcher, which is being created at this moment.
        BDebug.Log("不是热更新模式,非热更模式启动", "red", LogType.UI);
        Launch();
        IEnumeratorTool.WaitingForExec(SecondsShown, OnExit);
    }

    public override void OnExit()
    {
        messageBox?.Destroy();
        readyLogo?.Node.Destroy();
        // The first window stays until the next one has come: nobody should look at an empty screen.
        IEnumeratorTool.StartRoutine(UnloadWhenCovered());
    }

    private static IEnumerator UnloadWhenCovered()
    {
        yield return Wait.RealSeconds(1);
        Node? own = M_UIManager.Inst.GetWindow(VersionWindow)?.Transform;
        yield return Wait.Until(() => own?.Parent?.Children.Any(other => other != own && IsShown(other)) != false);
        M_UIManager.Inst.UnLoadWindows(VersionWindow);
    }

    /// <summary>The game's windows stay active and are parked far away while they are closed.</summary>
    private static bool IsShown(Node window) =>
        window.Active && window.Rect is { } rect && MathF.Abs(rect.AnchoredPosition.X) < Game.Client.UIRootWidth;

    private void Launch()
    {
        qnlauncher.Launch("");
        if (readyLogo is not null) readyLogo.Node.Active = false;
    }

    /// <summary>For what can't get better by waiting: says what is wrong and leaves only the way out.</summary>
    private void ShowEnd(string reason)
    {
        if (messageBox is null)
        {
            messageBox = new MessageBox();
            messageBox.Init();
        }
        bool isEnglish = qnlauncher.Config.defultLanguage == EDefaultLanguage.English;
        string words = isEnglish ? "The game's files are damaged or missing. Please install it again." : "游戏文件损坏或缺失,请重新安装。";
        messageBox.ShowMessageBox($"{words}\n<size=22>{Markup.Escape(reason)}</size>", Application.Quit);
    }
}
