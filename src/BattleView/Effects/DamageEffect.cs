using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>What blows have done to a building that still stands: it smokes, later it burns and its crystal fades.</summary>
public sealed class DamageEffect : EffectRenderer
{
    /// <summary>Shares of its life below which it begins to smoke and to burn, and within which either grows to its full strength.</summary>
    private const float Smokes = 0.67f, Burns = 0.34f, Growth = 0.15f;

    /// <summary>Dimmer, a side's colour couldn't be told from the other's any more.</summary>
    private const float DimmestCrystal = 0.65f;

    /// <summary>On the ledge between the pillars; the first two face the camera.</summary>
    private static readonly Vector3[] _fires = [new(1, 1.7f, -1.7f), new(-1.1f, 1.7f, -1.6f), new(1.9f, 1.7f, 0), new(-0.9f, 1.7f, 1.7f)];

    private ModelRenderer? _model;

    /// <summary>The share of its life that is left.</summary>
    public float Life { get; set; } = 1;

    protected override void Paint(EffectBrush brush)
    {
        float smoke = Below(Smokes), fire = Below(Burns);
        _model ??= Node.GetInParents<ModelRenderer>();
        _model?.SideBrightness = 1 - (1 - DimmestCrystal) * fire;
        if (smoke <= 0) return;
        for (int i = 0; i < _fires.Length; i++)
        {
            Fire.PaintFlames(brush, _fires[i], i, Age, fire);
            // Until it burns, only its front smokes: more would hide those who fight there.
            Fire.PaintSmoke(brush, _fires[i], i, Age, i < 2 ? 1.5f * smoke : 0.6f * fire);
        }
    }

    private float Below(float share) => Math.Clamp((share - Life) / Growth, 0, 1);
}
