using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

public enum SkillEffectKind
{
    /// <summary>An arrow with a trail; it flies ahead.</summary>
    Shot,

    /// <summary>One homing ball of light.</summary>
    Volley,

    /// <summary>A ring that runs outwards, with splinters.</summary>
    Burst,

    /// <summary>An area that stays dangerous, or good.</summary>
    Zone,

    /// <summary>Wind and dust behind somebody who darts ahead.</summary>
    Dash,

    /// <summary>A bubble around somebody.</summary>
    Shield,

    /// <summary>A grapnel on a chain; the chain hangs where it was thrown.</summary>
    Hook,

    /// <summary>Falls onto its place.</summary>
    Meteor,

    /// <summary>One blade that circles its owner.</summary>
    Blade,

    /// <summary>A flash at a muzzle, or on somebody who was hit.</summary>
    Spark,

    /// <summary>A small light that flies home to the caster.</summary>
    Firefly,

    /// <summary>A burning lane ahead.</summary>
    Strip,
}

/// <summary>The effects of battle skills: one for each family, in any colour and size.</summary>
public sealed partial class SkillEffect : EffectRenderer
{
    private const float FallTime = 0.8f, BurstTime = 0.55f, SparkTime = 0.24f;

    private uint _color;
    private Vector3 _start;

    public SkillEffectKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Radius, or length, in metres.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Of a strip.</summary>
    public float Width { get; set; } = 1;

    /// <summary>The solid thing in the middle of the effect, and a lesser one that comes in numbers.</summary>
    public Model? Part { get; set; }
    public Model? SecondPart { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _start = Vector3.Zero;
    }

    protected override void Paint(EffectBrush brush)
    {
        _color = Color.ToRgb();
        switch (Kind)
        {
            case SkillEffectKind.Shot: PaintShot(brush); break;
            case SkillEffectKind.Volley: PaintVolley(brush); break;
            case SkillEffectKind.Burst: PaintBurst(brush); break;
            case SkillEffectKind.Zone: PaintZone(brush); break;
            case SkillEffectKind.Dash: PaintDash(brush); break;
            case SkillEffectKind.Shield: PaintShield(brush); break;
            case SkillEffectKind.Hook: PaintHook(brush); break;
            case SkillEffectKind.Meteor: PaintMeteor(brush); break;
            case SkillEffectKind.Blade: PaintBlade(brush); break;
            case SkillEffectKind.Spark: PaintSpark(brush); break;
            case SkillEffectKind.Firefly: PaintFirefly(brush); break;
            case SkillEffectKind.Strip: PaintStrip(brush); break;
        }
    }

    private static void Solid(EffectBrush brush, Model? model, Vector3 at, Vector3 turn = default, float size = 1)
    {
        if (model is not null) brush.Solid(model.Mesh, at, turn, size);
    }
}
