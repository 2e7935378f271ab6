using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A field in the sky: one sees more of it than of others, and what lies around it.</summary>
public sealed class SkyView : Behaviour
{
    /// <summary>Metres, as the camera sees them.</summary>
    public float HalfHeight { get; set; } = 6.6f;

    public Color Sky { get; set; } = Color.White;

    protected override void OnEnabled()
    {
        ChaseCamera? rig = MobaGameSys.instance.ChaseCamera;
        rig?.SetView(HalfHeight);
        rig?.mainCamera?.ClearColor = Sky;
    }
}
