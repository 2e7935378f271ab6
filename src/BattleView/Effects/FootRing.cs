using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Under somebody's feet: a soft shadow, and the ring that tells his side.</summary>
public sealed class FootRing : EffectRenderer
{
    private const uint OwnLight = 0xffd24a;
    private const float OwnScale = 1.3f;

    private ModelRenderer? _model;

    public float Radius { get; set; } = 0.85f;

    /// <summary>The player's own hero stands in gold.</summary>
    public bool IsOwn { get; set; }

    protected override void Paint(EffectBrush brush)
    {
        brush.Flat(EffectShape.Shadow, Vector3.Zero, Radius * 0.9f, 0, height: 0);
        brush.Flat(EffectShape.Ring, Vector3.Zero, Radius, SideLight.Above(Node, ref _model), 0.8f, height: 0);
        if (IsOwn) brush.Flat(EffectShape.Ring, Vector3.Zero, Radius * OwnScale, OwnLight, 1, height: 0);
    }
}
