using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The one battle of this process: loads it, runs it picture by picture, ends it.</summary>
public sealed partial class MobaGameSys : Singleton<MobaGameSys>
{
    /// <summary>Milliseconds of battle until the player has his buttons.</summary>
    public const int OpeningTime = 5000;

    private const int PanelGameStart = 12;
    private const int PanelGameOver = 13;
    private const int MusicOfTheBattle = 20006;

    private DriveComponent? _driveComponent;
    private bool _isLoaded;
    private bool _isOneFrame;

    public MobaGameSignalSet SignalSet { get; } = new();

    /// <summary>The uid of the player at this machine. No rule reads it.</summary>
    public int UserId { get; private set; } = 1001;

    /// <summary>The side that lost.</summary>
    public ECamp EndGameCamp { get; private set; } = ECamp.EBlue;

    public EBattleMode EBattleGameMode { get; private set; }

    public bool IsLocal { get; private set; }

    public MobaBattleData BattleData { get; private set; } = null!;

    public GameSystem? GameSystem { get; private set; }

    public List<PlayerInfo> AllPlayerInfos { get; private set; } = [];

    /// <summary>From the start to the unloading.</summary>
    public bool IsRunning => _isLoaded;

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

    public void SetUserId(int uid) => UserId = uid;

    /// <summary>Without a drive, the mode's own; without a witness, the battle is recorded.</summary>
    public void Start(DriveComponent? drive = null, IFrameWitness? witness = null)
    {
        _isOneFrame = false;
        _isLoaded = true;
        IsChaseFrame = false;
        _reconnectType = EReconnectType.None;

        TimeScale = 1;
        FrameSyncSys frames = FrameSyncSys.instance;
        frames.Init();
        frames.OnFrameSyncUpdate += OnFrameSyncUpdate;
        frames.OnFrameSyncOffsetFrame += OnFrameSyncOffsetFrame;
        frames.Witness = witness ?? CreateRecorder();

        _driveComponent = drive ?? CreateDrive();
        _driveComponent.Init();
        GameSystem!.Init();
        Stage.Screen.InitPanels();
        Stage.Camera.StartRoam();
    }

    /// <summary>Once a rendered frame, with the game time since the last one.</summary>
    public void OnFrameUpdate(int microseconds)
    {
        if (!_isLoaded) return;
        GameSystem!.OnFrameUpdate();
        _driveComponent!.OnFrameUpdate(microseconds);
        if (!_isLoaded) return;
        FrameSyncSys.instance.OnFrameUpdate();
        BattleScene.instance.OnFrameUpdate();
        _driveComponent.OnFrameEnd(microseconds * TimeScale);
    }

    public void OnFocusChanged(bool hasFocus) => _driveComponent?.OnFocusChanged(hasFocus);

    /// <summary>The rules have decided the battle, or a side gives up.</summary>
    public void ReqGameEnd(ECamp loseCamp, EGameEnd kind = EGameEnd.ENormal)
    {
        EndGameCamp = loseCamp;
        BDebug.Log($"ReqGameEnd {loseCamp} {kind}", LogType.Battle);
        _driveComponent?.ReqGameEnd();
    }

    public void UnLoadGame() => AllEnd();

    public void AbnormalUnLoadGame()
    {
        AllEnd();
        Stage.Host.BackToHall(abnormal: true);
    }

    /// <summary>The player leaves the panel that shows the end.</summary>
    public void QuitBattleScene()
    {
        Stage.Screen.UnloadAllWindow();
        _driveComponent?.QuitBattleScene();
        _driveComponent = null;
    }

    private void OnFrameSyncUpdate()
    {
        if (!_isOneFrame)
        {
            _isOneFrame = true;
            SignalSet.OnStartGameSignal.Dispatch();
            Stage.Screen.OpenPanel(PanelGameStart);
            TimerFrameSys.instance.AddTimerAction(OpeningTime, OnOpeningEnds, null);
        }

        GameSystem!.OnFrameSyncUpdate();
    }

    private void OnOpeningEnds()
    {
        Stage.Camera.StopRoam();
        Stage.Screen.ClosePanel(PanelGameStart);
        SignalSet.OnStartGame2Signal.Dispatch();
        Stage.Sounds.PlayMusic(MusicOfTheBattle);
    }

    /// <summary>However many ends are asked for, there is one.</summary>
    private void AllEnd()
    {
        if (!_isLoaded) return;
        _isLoaded = false;
        BDebug.Log("MobaGameSys.AllEnd", LogType.UI);

        _driveComponent!.Clear();
        (FrameSyncSys.instance.Witness as IDisposable)?.Dispose();
        FrameSyncSys.instance.Clear();

        Stage.Camera.Follow(null, SVector3.zero, 1000);
        Stage.Screen.CloseAllPanels();
        Stage.Screen.OpenPanel(PanelGameOver);

        GameSystem!.Clear();
        SignalSet.Clear();
        BattleScene.instance.Clear();
    }
}
