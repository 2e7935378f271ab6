using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// One battle, from its load to its end. Each is an object of its own, on which hangs all that belongs to it;
/// <see cref="instance"/> is the one on this thread's <see cref="Stage"/>.
/// </summary>
public sealed partial class MobaGameSys
{
    /// <summary>Milliseconds of battle until the player has his buttons.</summary>
    public const int OpeningTime = 5000;

    /// <summary>Milliseconds of the camera's way to what the end of a battle shows.</summary>
    private const int ToFallenBase = 500, ToTheMiddle = 1000;

    private const int MusicOfTheBattle = 20006;

    private DriveComponent? _driveComponent;
    private EStep _step;
    private bool _isOneFrame;

    private enum EStep
    {
        New,
        Loading,
        Loaded,
        Running,
        Over,
    }

    /// <summary>The battle under way. One that is over stays until it is dropped or the next is opened: its result is still shown.</summary>
    public static MobaGameSys instance => Stage.Battle;

    public MobaGameSignalSet SignalSet { get; } = new();

    /// <summary>The uid of the player at this machine. No rule reads it.</summary>
    public int UserId { get; private set; } = 1001;

    /// <summary>The side that lost, once <see cref="IsDecided"/>.</summary>
    public ECamp EndGameCamp { get; private set; } = ECamp.EBlue;

    public bool IsDecided { get; private set; }

    /// <summary>The base with which a side has lost; nothing when it has lost in another way.</summary>
    public MainBaseEntity? FallenBase =>
        IsDecided && Scene.GetBattleCamp(EndGameCamp)?.MainTowerEntity is { IsDie: true } fallen ? fallen : null;

    public EBattleMode EBattleGameMode { get; private set; }

    public bool IsLesson => EBattleGameMode == EBattleMode.ENoviceGuide;

    public bool IsLocal { get; private set; }

    /// <inheritdoc cref="DriveComponent.Delay"/>
    public int Delay => _driveComponent?.Delay ?? 0;

    public MobaBattleData BattleData { get; private set; } = null!;

    public GameSystem? GameSystem { get; private set; }

    public List<PlayerInfo> AllPlayerInfos { get; private set; } = [];

    /// <summary>From the start to the unloading.</summary>
    public bool IsRunning => _step == EStep.Running;

    /// <summary>Also one that ended before it ran.</summary>
    public bool IsOver => _step == EStep.Over;

    /// <summary>What the person who tests has set; read by the offline modes.</summary>
    public SandboxSettings Sandbox { get; private set; } = new();

    /// <summary>0 holds an offline battle still, 1 lets it go on.</summary>
    public int TimeScale
    {
        get;
        set
        {
            field = value;
            Stage.Host.TimeScale = value;
        }
    } = 1;

    /// <summary>A new battle. Whatever is left of the one before ends here.</summary>
    public static MobaGameSys Open()
    {
        instance.End(isShown: false);
        return Stage.Battle = new MobaGameSys();
    }

    /// <summary>Lets go of a battle that is over, and of all that hangs on it: nothing shows it any more.</summary>
    public static void Drop()
    {
        if (instance.IsOver) Stage.Battle = new MobaGameSys();
    }

    public void SetUserId(int uid) => UserId = uid;

    /// <summary>
    /// Without a drive, the mode's own; without a witness, the battle is recorded. One that was left while it waited for
    /// this stays as it is.
    /// </summary>
    public void Start(DriveComponent? drive = null, IFrameWitness? witness = null)
    {
        if (IsOver) return;
        if (_step != EStep.Loaded) throw new InvalidOperationException($"The battle can't start yet: {_step}");
        try
        {
            Begin(drive, witness);
        }
        catch (Exception fault)
        {
            BreakOff(fault);
        }
    }

    /// <summary>Once a rendered frame, with the game time since the last one.</summary>
    public void OnFrameUpdate(int microseconds)
    {
        if (!IsRunning) return;
        GameSystem!.OnFrameUpdate();
        _driveComponent!.OnFrameUpdate(microseconds);
        if (!IsRunning) return;
        Frames.OnFrameUpdate();
        if (!IsRunning) return;
        Scene.OnFrameUpdate();
        _driveComponent.OnFrameEnd(microseconds * TimeScale);
    }

    public void OnFocusChanged(bool hasFocus) => _driveComponent?.OnFocusChanged(hasFocus);

    /// <summary>The rules have decided the battle, or a side gives up. The first decision holds.</summary>
    public void ReqGameEnd(ECamp loseCamp, EGameEnd kind = EGameEnd.ENormal)
    {
        if (IsDecided) return;
        TakeVerdict(loseCamp);
        BDebug.Log($"ReqGameEnd {loseCamp} {kind}", LogType.Battle);
        // What they warn of and count down to doesn't come any more.
        Stage.Screen.CloseAllPanels();
        LookAtFallenBase();
        _driveComponent?.ReqGameEnd();
    }

    /// <summary>Who lost in the record of the server, which holds whatever this machine has seen of the battle.</summary>
    public void TakeVerdict(ECamp loseCamp)
    {
        EndGameCamp = loseCamp;
        IsDecided = true;
    }

    /// <summary>Where the result of a battle is shown.</summary>
    public static void LookAtTheMiddle() => Stage.Camera.Follow(null, SVector3.zero, ToTheMiddle);

    public void UnLoadGame() => AllEnd();

    /// <summary>The player leaves the panel that shows the end.</summary>
    public void QuitBattleScene()
    {
        Stage.Screen.UnloadAllWindow();
        _driveComponent?.QuitBattleScene();
        _driveComponent = null;
    }

    private void Begin(DriveComponent? drive, IFrameWitness? witness)
    {
        _step = EStep.Running;
        Frames.Init();
        Frames.OnFrameSyncUpdate += OnFrameSyncUpdate;
        Frames.OnFrameSyncOffsetFrame += OnFrameSyncOffsetFrame;
        Frames.Witness = witness ?? CreateRecorder();

        _driveComponent = drive ?? CreateDrive();
        _driveComponent.Init();
        GameSystem!.Init();
        Stage.Screen.InitPanels();
        Stage.Camera.StartRoam();
    }

    private void OnFrameSyncUpdate()
    {
        if (!_isOneFrame)
        {
            _isOneFrame = true;
            SignalSet.OnStartGameSignal.Dispatch();
            Stage.Screen.OpenPanel(PanelId.Begin);
            Timers.AddTimerAction(OpeningTime, OnOpeningEnds, null);
        }

        GameSystem!.OnFrameSyncUpdate();
    }

    private void OnOpeningEnds()
    {
        Stage.Camera.StopRoam();
        Stage.Screen.ClosePanel(PanelId.Begin);
        SignalSet.OnStartGame2Signal.Dispatch();
        Stage.Sounds.PlayMusic(MusicOfTheBattle);
    }

    private void AllEnd() => End(isShown: true);

    /// <summary>
    /// Ends the battle whole in whichever step it is, and whatever fails on the way. However many ends are asked for, there
    /// is one; only a battle that ran has something to show.
    /// </summary>
    private void End(bool isShown)
    {
        if (IsOver) return;
        bool hasRun = IsRunning;
        _step = EStep.Over;
        BDebug.Log("MobaGameSys.AllEnd", LogType.UI);
        Try(() => _driveComponent?.Clear());
        Frames.Clear();
        if (hasRun)
        {
            if (!LookAtFallenBase()) LookAtTheMiddle();
            Stage.Screen.CloseAllPanels();
            if (isShown) Stage.Screen.OpenPanel(PanelId.End);
        }

        Try(() => GameSystem?.Clear());
        Scene.Clear();
        DisposeParts();
        if (TimeScale != 1) TimeScale = 1;
    }

    /// <summary>Wherever the player stands or lies.</summary>
    private bool LookAtFallenBase()
    {
        if (FallenBase is not { } fallen) return false;
        Stage.Camera.Follow(fallen, fallen.LogicPos, ToFallenBase);
        return true;
    }

    /// <summary>A battle that can't go on leads back to where the player came from.</summary>
    private void BreakOff(Exception fault)
    {
        Log.Error($"The battle breaks off ({_step})", fault);
        End(isShown: false);
        Stage.Host.BackToHall(abnormal: true);
    }
}
