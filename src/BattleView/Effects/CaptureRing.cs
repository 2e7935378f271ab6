using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Around the ground on which the capture point is taken: the plaza is much larger, and nothing happens on the rest of it.</summary>
public sealed class CaptureRing : EffectRenderer
{
    private const uint Light = 0xffe27a;
    private const float Height = 0.16f, Faintest = 0.7f, PulsesASecond = 0.7f, Slender = 1;

    /// <summary>Where the ring's formula has its outer edge: whoever stands on the line counts.</summary>
    private const float Edge = 0.97f;

    /// <summary>In metres.</summary>
    public float Radius { get; set; }

    protected override void Paint(EffectBrush brush)
    {
        float pulse = (1 + MathF.Sin(Age * PulsesASecond * MathF.Tau)) / 2;
        brush.Flat(EffectShape.Ring, Vector3.Zero, Radius / Edge, Light, float.Lerp(Faintest, 1, pulse), Slender, Height);
    }
}
