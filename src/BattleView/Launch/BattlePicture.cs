using Valley.Battle;
using Valley.Engine;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>
/// The surroundings of a battle that is watched: from here on the battle's models, effects, sounds, panels and camera
/// are real, and each frame of the program runs it.
/// </summary>
public sealed class BattlePicture
{
    private const int MicrosecondsASecond = 1_000_000;

    private readonly BattleEffects _effects = new();
    private readonly CanvasScaler? _scaler = MobaGameSys.instance.CanvasRoot.Get<CanvasScaler>();
    private bool _isRunning;

    private BattlePicture(IBattleScreen screen, IBattleHost host)
    {
        Stage.Art = new BattleArt();
        Stage.Effects = _effects;
        Stage.Sounds = new BattleSounds();
        Stage.Screen = screen;
        Stage.Camera = new BattleCamera();
        Stage.Host = host;
        MobaGameSys.instance.SignalSet.OnLoadCompleteSignal.AddListener(AreaViews.Bind);
        MobaGameSys.instance.SignalSet.OnLoadCompleteSignal.AddListener(MobaGameSys.instance.Part<BattleCues>().Bind);
        MobaGameLauncher launcher = MobaGameSys.instance.MobaLauncher;
        launcher.OnFrameUpdate += RunFrame;
        launcher.OnFocusChanged += MobaGameSys.instance.OnFocusChanged;
    }

    /// <param name="screen">The panels that lie over it.</param>
    /// <param name="host">The program around the battle.</param>
    public static BattlePicture Use(IBattleScreen screen, IBattleHost host) => new(screen, host);

    /// <summary>One hears the battle from where one looks at it, and left is left for the red side too.</summary>
    private void RunFrame()
    {
        MobaGameSys battle = MobaGameSys.instance;
        _scaler?.Match = UIUtils.MatchFor(Screen.Width, Screen.Height);
        AudioMgr.Inst.DefaultAudioListener?.Node.Position = battle.ChaseCamera.Node.Position;
        AudioMgr.Inst.DefaultAudioListener?.Node.Rotation = battle.ChaseCamera.Node.Rotation;
        battle.OnFrameUpdate((int)(Clock.Delta * MicrosecondsASecond));
        _effects.Update();
        // What was shown for a while is over; the field itself stays until the scene goes.
        if (_isRunning && !battle.IsRunning) _effects.Clear();
        _isRunning = battle.IsRunning;
    }
}
