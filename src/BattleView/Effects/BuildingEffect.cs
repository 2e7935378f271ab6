using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

public enum BuildingEffectKind
{
    /// <summary>The crystal of a tower that stands.</summary>
    Light,

    /// <summary>A building that goes up.</summary>
    Explosion,

    /// <summary>A point that somebody has just taken.</summary>
    Taken,
}

/// <summary>What buildings do. The light has the colour of the model that it belongs to.</summary>
public sealed class BuildingEffect : EffectRenderer
{
    private const float ExplosionTime = 1.6f;

    private ModelRenderer? _model;

    public BuildingEffectKind Kind { get; set; }

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 1;

    /// <summary>Splinters of an explosion.</summary>
    public Model? Part { get; set; }

    protected override void Paint(EffectBrush brush)
    {
        uint color = SideLight.Above(Node, ref _model);
        switch (Kind)
        {
            case BuildingEffectKind.Light: PaintLight(brush, color); break;
            case BuildingEffectKind.Explosion: PaintExplosion(brush, color); break;
            case BuildingEffectKind.Taken: PaintTaken(brush, color); break;
        }
    }

    private void PaintLight(EffectBrush brush, uint color)
    {
        float beat = 1 + 0.12f * MathF.Sin(Age * 2.2f);
        brush.Sprite(EffectShape.Glow, Vector3.Zero, Radius * beat, color, 0.55f);
        for (int i = 0; i < 5; i++)
        {
            float life = Age * 0.35f + i * 0.2f;
            life -= MathF.Floor(life);
            brush.Sprite(EffectShape.Glow, Around(i * 0.618f + Age * 0.1f, Radius * 0.5f, (life - 0.4f) * Radius), 0.13f * (1 - life),
                color, 1.2f);
        }
    }

    private void PaintTaken(EffectBrush brush, uint color)
    {
        float opening = MathF.Min(Age / 0.5f, 1);
        brush.Flat(EffectShape.Rune, Vector3.Zero, Radius * opening, color, 0.9f, Age * 0.5f);
        if (Age < 1) brush.Flat(EffectShape.Wave, Vector3.Zero, Radius * 2, color, 1 - Age, 0.2f + Age * 0.78f);
        brush.Sprite(EffectShape.Glow, new Vector3(0, 2.4f, 0), Radius * 0.63f * opening, color, 0.7f);
        for (int i = 0; i < 12; i++)
        {
            float life = Age * 0.4f + i * 0.37f;
            life -= MathF.Floor(life);
            brush.Sprite(EffectShape.Glow, Around(i * 0.618f, Radius * (0.35f + i % 3 * 0.2f), 0.2f + life * 3), 0.17f * (1 - life), color,
                1.2f);
        }
    }

    /// <summary>One blast after another around the building, then a large one from its middle.</summary>
    private void PaintExplosion(EffectBrush brush, uint color)
    {
        for (int i = 0; i < 6; i++) PaintBlast(brush, Around(i * 0.382f, Radius * 0.5f, 0.6f + i % 3 * 0.7f), Radius * 0.45f,
            Age - i * 0.12f, 0xff8a2e);
        PaintBlast(brush, new Vector3(0, Radius * 0.35f, 0), Radius, Age - 0.7f, color);
    }

    private void PaintBlast(EffectBrush brush, Vector3 at, float size, float age, uint color)
    {
        float t = age / (ExplosionTime - 0.7f);
        if (t is <= 0 or >= 1) return;
        brush.Strength = 1 - t * t;
        brush.Sprite(EffectShape.Burst, at, size * (0.6f + t * 0.8f), 0xffe0a0, 1.2f, t);
        brush.Sprite(EffectShape.Glow, at, size * (0.8f + t * 0.5f), color, 1.1f);
        brush.Flat(EffectShape.Wave, at with { Y = 0 }, size * 1.4f, color, 1, 0.2f + t * 0.78f);
        for (int i = 0; Part is not null && i < 8; i++)
            brush.Solid(Part.Mesh, at + Around(i / 8f + size, size * (0.2f + t), size * (t - t * t * 1.2f)), new Vector3(t * 400, i * 45,
                0), 1.6f * (1 - t * 0.7f));
        brush.Strength = 1;
    }

    private static Vector3 Around(float turns, float radius, float height)
    {
        (float sin, float cos) = MathF.SinCos(turns * MathF.Tau);
        return new Vector3(sin * radius, height, cos * radius);
    }
}
