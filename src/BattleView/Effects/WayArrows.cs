using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Arrows that run ahead over the ground and show the way. They are solid: light alone drowns in a bright road.</summary>
public sealed class WayArrows : EffectRenderer
{
    private const float Apart = 2.6f, Speed = 1.8f;

    /// <summary>In metres.</summary>
    public float Length { get; set; } = 4;

    public Model? Arrow { get; set; }

    /// <summary>They grow at the beginning and shrink at the end.</summary>
    protected override void Paint(EffectBrush brush)
    {
        for (float at = Age * Speed % Apart; at < Length && Arrow is not null; at += Apart)
            brush.Solid(Arrow.Mesh, new Vector3(0, 0, at - Length / 2), size: MathF.Min(1, MathF.Min(at, Length - at)));
    }
}
