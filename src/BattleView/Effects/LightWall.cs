using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// A wall of light across the way, which nobody passes while it stands. Where it runs towards the camera an upright
/// curtain would be seen from its edge: lying bands between posts show it from everywhere.
/// </summary>
public sealed class LightWall : EffectRenderer
{
    private const uint Light = 0x7adfff;
    private const float BetweenPosts = 3.5f, BetweenBands = 0.75f;

    /// <summary>Across the direction in which its node looks, in metres.</summary>
    public float Length { get; set; } = 4;

    /// <summary>One band is a fence as high as a knee.</summary>
    public int Bands { get; set; } = 3;

    public Model? Post { get; set; }

    protected override void Paint(EffectBrush brush)
    {
        float grown = MathF.Min(Age / 0.4f, 1), half = Length / 2 * grown;
        for (int band = 0; band < Bands; band++)
        {
            Vector3 height = new(0, band * BetweenBands, 0);
            brush.Strip(new Vector3(-half, 0, 0) + height, new Vector3(half, 0, 0) + height, 1, Light, band == 0 ? 0.8f : 0.55f, Age * 0.4f + band * 0.3f);
        }
        int posts = Post is null ? 0 : Math.Max(1, (int)(Length / BetweenPosts));
        for (int i = 0; i <= posts && posts > 0; i++)
        {
            Vector3 at = new(half * (2f * i / posts - 1), 0, 0);
            brush.Solid(Post!.Mesh, at, default, Bands > 1 ? 1 : 0.5f);
            brush.Sprite(EffectShape.Glow, at + new Vector3(0, Bands > 1 ? 2 : 1, 0), 0.7f, Light, 0.8f);
        }
    }
}
