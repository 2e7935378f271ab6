using Valley.Engine;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Tints all that is drawn with the material of its target. The four parts go into the colour as they are.</summary>
public sealed class VqHSVAnimator() : VqAnimator(4)
{
    public float initH { get; set; } = 1;
    public float initS { get; set; } = 1;
    public float initV { get; set; } = 1;
    public float initA { get; set; } = 1;
    public float targetH { get; set; }
    public float targetS { get; set; }
    public float targetV { get; set; }
    public float targetA { get; set; }

    [NotSaved]
    public Color mColor { get; private set; }

    protected override void Interpolate(float[] args)
    {
        mColor = ColorX.Lerp(new Color(initH, initS, initV, initA), new Color(targetH, targetS, targetV, targetA), args);
        Target.Get<Renderer>()?.SharedMaterial.SetColor("_Color", mColor);
    }
}
