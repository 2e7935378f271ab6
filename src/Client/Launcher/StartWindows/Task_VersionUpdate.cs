using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows the first window and launches the game behind it.</summary>
public sealed partial class Task_VersionUpdate : ATask
{
    private const int VersionWindow = 0;
    private const float SecondsShown = 3;
    private const int MostRetries = 4;

    private QNLauncher _launcher = null!;
    private MessageBox? _messageBox;
    private Image? _readyLogo;
    private int _downloadTries;
    private bool _isAtItsEnd;

    public override void DO()
    {
        _launcher = Scenes.Need<QNLauncher>("QNFrame");
        _readyLogo = Scenes.Find<Image>("UIRoot/Top/ReadyLogo");
        M_UIManager.Inst.LoadWindows(VersionWindow);
        M_UIManager.Inst.ShowWindow(VersionWindow);
        QNLauncher.OnLaunchFailed = ShowEnd;
        // The launcher is being created at this moment and has not taken its settings yet.
        Config config = _launcher.Need<Config>();
        if (config.IsHotfix)
        {
            BDebug.Log("现在是热更新模式", "red", LogType.UI);
            config.UseServerConfig(OnConfig);
            return;
        }
        BDebug.Log("不是热更新模式,非热更模式启动", "red", LogType.UI);
        IEnumeratorTool.StartRoutine(LaunchBehindPicture());
        IEnumeratorTool.WaitingForExec(SecondsShown, OnExit);
    }

    private void OnConfig(bool isFresh)
    {
        if (isFresh)
        {
            BDebug.Log("现在是热更新模式开始下载...", "green", LogType.UI);
            StartDownload();
            return;
        }
        BDebug.Log("现在是热更新模式,但是不能成功连接热更服务器,使用的是本地资源!!!! 请注意!!!!!", "red", LogType.UI);
        Launch();
        string? words = Game.Client.Config?.defultLanguage switch
        {
            EDefaultLanguage.English => VersionUpdateConst.NoNetworkTipEnglish,
            EDefaultLanguage.Chinese => VersionUpdateConst.NoNetworkTipChinese,
            _ => null,
        };
        if (words is not null) Show(words, Application.Quit);
    }

    private void StartDownload()
    {
        VersionContorller.OnComponlete = () =>
        {
            BDebug.Log("热更模式下,资源下载完成,游戏启动...", "red", LogType.UI);
            Launch();
            OnExit();
        };
        VersionContorller.OnProgramOutdated = ShowNewProgram;
        VersionContorller.Start(UpdateMode.Repair, _launcher.Config.FileServerUrl, Folders.Persistent,
            (current, all) => Windows_VersionUpdate.FilesLoaded.Dispatch((current, all)), OnError);
    }

    private void OnError(string text)
    {
        BDebug.LogError(text, LogType.UI);
        if (_downloadTries >= MostRetries)
        {
            Show(Words("下载失败次数过多请重新启动游戏", "The download has failed too often.\nPlease start the game again."), Application.Quit);
            return;
        }
        Show(Markup.Escape(text) + Words(",请重新下载", "\nThe update failed. Please try again."), () =>
        {
            StartDownload();
            _downloadTries++;
        });
    }

    public override void OnExit()
    {
        if (_isAtItsEnd) return;
        // What is still to be read stays while the game loads behind it.
        if (_messageBox is { IsShown: false })
        {
            _messageBox.Destroy();
            _messageBox = null;
        }
        _readyLogo?.Node.Destroy();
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

    /// <summary>Tables and managers take their time: the player sees the first window before.</summary>
    private IEnumerator LaunchBehindPicture()
    {
        yield return null;
        Launch();
    }

    private void Launch()
    {
        _launcher.Launch("");
        if (_readyLogo is not null) _readyLogo.Node.Active = false;
    }

    /// <summary>This program goes on with what it has: files of a new one are not for it.</summary>
    private void ShowNewProgram()
    {
        string page = _launcher.Config.ProgramPage;
        Show(Words("游戏有新版本了，请更新后再玩。", "There is a new version of the game.\nPlease get it to play with everybody else."), () => Application.OpenLink(page));
    }

    /// <summary>For what can't get better by waiting: says what is wrong and leaves only the way out.</summary>
    private void ShowEnd(string reason)
    {
        _isAtItsEnd = true;
        string words = Words("游戏文件损坏或缺失，请重新启动；如仍无效，请重新安装。", "The game's files are damaged or missing. Please start it again, and install it anew if that doesn't help.");
        Show($"{words}\n<size=22>{Markup.Escape(reason)}</size>", Application.Quit);
    }

    /// <summary>The tables with all other texts are not open yet.</summary>
    private string Words(string chinese, string english) =>
        _launcher.Config.defultLanguage == EDefaultLanguage.English ? english : chinese;

    private void Show(string text, Action onPressed)
    {
        if (_messageBox is null)
        {
            _messageBox = new MessageBox();
            _messageBox.Init();
        }
        _messageBox.ShowMessageBox(text, onPressed);
    }
}
