using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A wall of light across the way, which nobody passes while it stands.</summary>
public sealed class LightWall : EffectRenderer
{
    private const uint Light = 0x9ff0ff;

    /// <summary>Across the direction in which its node looks, in metres.</summary>
    public float Length { get; set; } = 4;

    protected override void Paint(EffectBrush brush)
    {
        float grown = MathF.Min(Age / 0.4f, 1), half = Length / 2 * grown;
        Vector3 left = new(-half, 0, 0), right = new(half, 0, 0);
        brush.Strip(left, right, 0.8f, Light, 0.9f, Age * 0.5f);
        for (int bar = 0; bar < 4; bar++)
        {
            Vector3 height = new(0, 0.5f + bar * 0.45f, 0);
            brush.Streak(left + height, right + height, 0.3f, Light, 0.5f + 0.2f * MathF.Sin(Age * 3 + bar));
        }
    }
}
