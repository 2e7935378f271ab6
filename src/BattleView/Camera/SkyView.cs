using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A field on which one sees more than usual.</summary>
public sealed class WiderView : Behaviour
{
    /// <summary>Metres, as the camera sees them.</summary>
    public float HalfHeight { get; set; } = 6.6f;

    protected override void OnEnabled() => MobaGameSys.instance.ChaseCamera?.SetView(HalfHeight);
}
