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
        foreach (CanvasGroup group in (ReadOnlySpan<CanvasGroup>)[_propGroup, _stickGroup, _skillGroup])
            group.Alpha = Clock.Approach(group.Alpha, goal, VeilSeconds);
    }
}
