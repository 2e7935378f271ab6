/*
 * Paints the glow of a tower's crystal or the sign over a point just taken. Paint gets the side's
 * colour from the model above the node, keeps that model in _model and then runs the painter that
 * Kind names. The sparks are worked out anew from Age in each picture; none is stored.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

public enum BuildingEffectKind
{
    /// <summary>The crystal of a tower that stands.</summary>
    Light,

    /// <summary>A point that somebody has just taken.</summary>
    Taken,
}

/// <summary>What buildings do. The light has the colour of the model that it belongs to.</summary>
public sealed class BuildingEffect : EffectRenderer
{
    private ModelRenderer? _model;

    public BuildingEffectKind Kind { get; set; }

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 1;

    protected override void Paint(EffectBrush brush)
    {
        uint color = SideLight.Above(Node, ref _model);
        switch (Kind)
        {
            case BuildingEffectKind.Light: PaintLight(brush, color); break;
            case BuildingEffectKind.Taken: PaintTaken(brush, color); break;
        }
    }

    private void PaintLight(EffectBrush brush, uint color)
    {
        // DamageEffect lowers SideBrightness as far as 0.65 when a tower burns, and this light
        // dims with it. Paint has looked for the model just before.
        brush.Strength = _model?.SideBrightness ?? 1;
        float beat = 1 + 0.12f * MathF.Sin(Age * 2.2f);
        brush.Sprite(EffectShape.Glow, Vector3.Zero, Radius * beat, color, 0.55f);
        for (int i = 0; i < 5; i++)
        {
            float life = Age * 0.35f + i * 0.2f;
            // Only the fraction counts, so each spark starts over: at Age 2 the fourth has 0.7 +
            // 0.6 = 1.3 and is 0.3 of its way up.
            life -= MathF.Floor(life);
            brush.Sprite(EffectShape.Glow, Around(i * 0.618f + Age * 0.1f, Radius * 0.5f, (life - 0.4f) * Radius), 0.13f * (1 - life),
                color, 1.2f);
        }
    }

    private void PaintTaken(EffectBrush brush, uint color)
    {
        float opening = MathF.Min(Age / 0.5f, 1);
        brush.Flat(EffectShape.Rune, Vector3.Zero, Radius * opening, color, 0.9f, Age * 0.5f);
        // Runs outwards once; after the first second its strength would fall below zero.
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
}
