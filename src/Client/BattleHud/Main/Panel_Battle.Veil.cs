using Valley.Engine;

namespace Valley.Client;

/// <summary>The fallen can use neither stick nor buttons, and don't see them.</summary>
public sealed partial class Panel_Battle
{
    private const float VeilSeconds = 0.2f;

    private CanvasGroup _skillGroup = null!, _stickGroup = null!, _propGroup = null!;

    private void UpdateVeil()
    {
        float goal = _hero is { IsDie: true } ? 0 : 1;
        Fade(_propGroup, goal);
        Fade(_stickGroup, goal);
        Fade(_skillGroup, goal);
    }

    private static void Fade(CanvasGroup group, float goal)
    {
        if (group.Alpha == goal) return;
        float step = Clock.Delta / VeilSeconds;
        group.Alpha = Math.Clamp(goal, group.Alpha - step, group.Alpha + step);
    }
}
