using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Hands the engine's frames to the battle, and holds what a person who tests has set for a battle scene that is
/// started on its own.
/// </summary>
[FrameOrder(-70, late: -70)]
public sealed class MobaGameLauncher : Behaviour
{
    public delegate void FrameUpdateHandler();

    public delegate void ApplicationFocusHandler(bool hasFocus);

    public event FrameUpdateHandler? OnFrameUpdate;

    /// <summary>After all calls of the frame.</summary>
    public event FrameUpdateHandler? OnLateFrameUpdate;

    public event ApplicationFocusHandler? OnFocusChanged;

    public bool IsLocal { get; set; } = true;

    public MobaGameMode GameMode { get; set; }

    public SandboxSettings Sandbox { get; set; } = new();

    protected override void OnUpdate()
    {
        if (Sandbox.BuffId != 0 && Input.WasReleased(Key.Space)) (MobaGameSys.instance.GameSystem as Local3v3GameSystem)?.GiveTestBuff();
        OnFrameUpdate?.Invoke();
    }

    protected override void OnLateUpdate() => OnLateFrameUpdate?.Invoke();

    protected override void OnFocus(bool hasFocus) => OnFocusChanged?.Invoke(hasFocus);
}
