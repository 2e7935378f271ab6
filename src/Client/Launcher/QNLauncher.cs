using System.Reflection;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The root of the start, on "QNFrame". Its way: the list of art, the table database, the game's code; each begins
/// when the one before has ended.
/// </summary>
[FrameOrder(-100)]
public sealed class QNLauncher : Behaviour
{
    private IGameStart? _mainStart;

    public static QNLauncher? Inst { get; private set; }

    public static Action? HotfixOnTick { get; set; }
    public static Action? HotfixOnLateTick { get; set; }

    /// <summary>A hook for code that is loaded later.</summary>
    public static Action? OnQNFrameLaunch { get; set; }

    /// <summary>Told with a sentence when the start can't go on.</summary>
    public static Action<string>? OnLaunchFailed { get; set; }

    public Config Config { get; private set; } = null!;

    public CanvasScaler? CamareCanvasScaler { get; private set; }

    private static IEnumerable<Type> StartClasses => OwnCode.Types.Where(type =>
        type.IsAssignableTo(typeof(IGameStart)) && type.GetCustomAttribute<GameStartAtrribute>() is { Index: 0 });

    protected override void OnCreated()
    {
        Inst = this;
        Node.GetOrAdd<RoutineRunner>();
        Config = Node.GetOrAdd<Config>();
        if (StartClasses.FirstOrDefault() is { } local)
        {
            _mainStart = (IGameStart)Activator.CreateInstance(local)!;
            _mainStart.Start();
            new GameStart().Start();
        }
        HotfixTypeHelper.CollectUIComponents();
        CamareCanvasScaler = Scenes.Find<CanvasScaler>("UIRoot");
        CanvasScalerContrl();
    }

    protected override void OnUpdate()
    {
        CanvasScalerContrl();
        _mainStart?.Tick();
        HotfixOnTick?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        _mainStart?.LateTick();
        HotfixOnLateTick?.Invoke();
    }

    /// <summary>The window may change at any time.</summary>
    public void CanvasScalerContrl()
    {
        if (CamareCanvasScaler is not null) CamareCanvasScaler.Match = UIUtils.MatchFor(Screen.Width, Screen.Height);
    }

    public void Launch(string GameId)
    {
        // What the player has chosen comes with his settings, after the first window.
        AnalysisInTranslate.ChangeLanguage(Config.defultLanguage == EDefaultLanguage.English ? ELanguage.English : ELanguage.Chinese);
        string art = Below(ArtRoot, GameId), tables = Below(TableRoot, GameId), code = Below(CodeRoot, GameId);
        SqliteLoder.CopyComplete = () => ScriptLoder.Load(code, Config.CodeRunMode);
        SqliteLoder.LoadFailed = reason => OnLaunchFailed?.Invoke(reason);
        UIManager.Inst.LoadsInTurn = Config.ArtRoot == AssetLoadPath.Editor;
        BResources.Init(art, OnArtReady, reason => OnLaunchFailed?.Invoke(reason));
        OnQNFrameLaunch?.Invoke();

        void OnArtReady()
        {
            BDebug.Log(tables, "blue", LogType.UI);
            SqliteLoder.Load(tables);
        }
    }

    /// <summary>What is missing below it is looked for in the packaged folder.</summary>
    private string ArtRoot => Config.ArtRoot switch
    {
        AssetLoadPath.StreamingAsset when Config.CustomArtRoot != "" => Config.CustomArtRoot,
        AssetLoadPath.StreamingAsset => Folders.Packaged,
        AssetLoadPath.Editor or AssetLoadPath.Persistent => Folders.Persistent,
        _ => "",
    };

    private string TableRoot => Config.SQLRoot switch
    {
        AssetLoadPath.Persistent => Folders.Persistent,
        AssetLoadPath.Editor or AssetLoadPath.StreamingAsset => Folders.Packaged,
        _ => "",
    };

    /// <summary>Empty as long as the program's own code runs.</summary>
    private string CodeRoot => Config.CodeRoot switch
    {
        AssetLoadPath.Persistent when CodeModule.HasCome => Folders.Persistent,
        AssetLoadPath.StreamingAsset => Folders.Packaged,
        _ => "",
    };

    private static string Below(string root, string gameId) => root == "" || gameId == "" ? root : $"{root}/{gameId}";
}
