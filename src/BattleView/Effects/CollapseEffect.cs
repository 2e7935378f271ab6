using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

/// <summary>
/// The end of a building: blasts run around it, it comes down in a ring of dust, and smoke stands over the ruin until its embers are
/// cold. The stones that it throws stay where they land.
/// </summary>
public sealed class CollapseEffect : EffectRenderer
{
    /// <summary>Seconds until the walls give way, and until the smoke has gone.</summary>
    private const float Fall = 0.75f, LastSmoke = 16;

    private const int Blasts = 6, DustBalls = 26;

    private static readonly Vector3[] _fires = [new(-1.5f, 0.5f, 0.9f), new(1.7f, 0.4f, -0.5f), new(0.2f, 0.6f, -1.9f)];

    private ModelRenderer? _model;

    public Model? Splinter { get; set; }
    public Model? Stone { get; set; }
    public Model? Dust { get; set; }

    /// <summary>How many it throws.</summary>
    public int Stones { get; set; } = 22;

    protected override void Paint(EffectBrush brush)
    {
        uint side = SideLight.Above(Node, ref _model);
        for (int i = 0; i < Blasts; i++) PaintBlast(brush, Around(i * 0.382f, 2.2f, 0.6f + i % 3 * 0.7f), 2, Age - i * 0.12f, 0xff8a2e);
        PaintBlast(brush, new Vector3(0, 1.6f, 0), 4.5f, Age - Fall, side);
        ThrowStones(brush, Age - Fall * 0.8f);
        RollDust(brush, Age - Fall);
        for (int i = 0; i < _fires.Length; i++) Burn(brush, _fires[i], i, Age - Fall);
    }

    private void PaintBlast(EffectBrush brush, Vector3 at, float size, float age, uint color)
    {
        float t = age / 0.9f;
        if (t is <= 0 or >= 1) return;
        brush.Strength = 1 - t * t;
        brush.Sprite(EffectShape.Burst, at, size * (0.6f + t * 0.8f), 0xffe0a0, 1.2f, t);
        brush.Sprite(EffectShape.Glow, at, size * (0.8f + t * 0.5f), color, 1.1f);
        brush.Flat(EffectShape.Wave, at with { Y = 0 }, size * 1.4f, color, 1, 0.2f + t * 0.78f);
        for (int i = 0; Splinter is not null && i < 8; i++)
            brush.Solid(Splinter.Mesh, at + Around(i / 8f + size, size * (0.2f + t), size * (t - t * t * 1.2f)), new Vector3(t * 400, i * 45, 0), 1.6f * (1 - t));
        brush.Strength = 1;
    }

    /// <summary>Each flies its own arc, turns over and lies still.</summary>
    private void ThrowStones(EffectBrush brush, float age)
    {
        if (Stone is null || age <= 0) return;
        for (int i = 0; i < Stones; i++)
        {
            float flight = 0.6f + 0.5f * Share(i, 0.618f), t = MathF.Min(age / flight, 1), size = 0.3f + 0.65f * Share(i, 0.381f) * Share(i, 0.71f);
            float radius = 1.6f + t * (1.8f + 4 * Share(i, 0.473f)), height = 1.5f * (1 - t) + 5 * flight * t * (1 - t) + size * 0.2f;
            brush.Solid(Stone.Mesh, Around(i * 0.618f + 0.1f * Share(i, 0.29f), radius, height), new Vector3(t * 500 + i * 40, i * 77, t * 200), size);
        }
    }

    /// <summary>Solid clouds burst out of the walls while these sink; what is soft rolls on and settles.</summary>
    private void RollDust(EffectBrush brush, float age)
    {
        const float seconds = 4.5f;
        if (age <= 0 || age > seconds) return;
        float t = age / seconds, far = 1 - MathF.Pow(1 - t, 3.4f), solid = 1 - age / 1.5f;
        for (int i = 0; i < DustBalls; i++)
        {
            float own = Share(i, 0.618f), size = (0.45f + 2.1f * own * own) * MathF.Min(1, age * 5);
            Vector3 at = Around((i + own * 0.7f) / DustBalls, 2.2f + far * (4.6f + 2 * own), 0.3f + size * 0.3f);
            uint color = i % 3 == 0 ? 0xb09c7cu : 0xcdbb98u;
            brush.Sprite(EffectShape.Smoke, at, size * (1.2f + t), color, 0.2f * (1 - t) * (1 - t), i * 1.3f + age * 0.4f);
            if (Dust is null || solid <= 0) continue;
            // A veil before each clod takes the hard edge from it.
            brush.Sprite(EffectShape.Smoke, at + new Vector3(0, size * 0.6f, 0), size * 1.1f, color, 0.5f * solid, i * 2.1f);
            brush.Solid(Dust.Mesh, at, new Vector3(age * 90, i * 50, i * 31), size * MathF.Sqrt(MathF.Max(0, solid * 1.5f - 0.5f)));
            if (i % 2 != 0) continue;
            float thick = (1.1f + 2.2f * Share(i, 0.37f)) * MathF.Min(1, age * 6) * MathF.Sqrt(solid);
            Vector3 above = Around(i * 0.382f, 0.5f + i % 4 * 0.75f, 0.4f + (1.2f + 4 * own) * far);
            brush.Solid(Dust.Mesh, above, new Vector3(i * 23, i * 70, i * 47), thick);
            brush.Sprite(EffectShape.Smoke, above + new Vector3(0, thick * 0.5f, 0), thick, color, 0.55f * solid, i * 1.7f);
        }
    }

    /// <summary>It burns down until its smoke has gone.</summary>
    private static void Burn(EffectBrush brush, Vector3 at, int number, float age)
    {
        if (age <= 0 || age > LastSmoke) return;
        float left = 1 - age / LastSmoke, begun = MathF.Min(1, age);
        Fire.PaintFlames(brush, at, number, age, left * begun);
        Fire.PaintSmoke(brush, at, number, age, MathF.Sqrt(left) * begun);
    }

    private static float Share(int i, float step) => Part01(i * step + 0.13f);
}
