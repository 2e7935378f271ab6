namespace Valley.Engine;

/// <summary>
/// The scale for which a text's letters are drawn, beside that of its canvas. Letters have as many pixels as they need,
/// so enlarged ones are blurred: they are drawn anew where they come to rest, but not at each step of a movement.
/// </summary>
internal struct RestingScale
{
    private const int PicturesAtRest = 10;

    /// <summary>How far a scale may drift and still rest: less than something that breathes does at its turning points.</summary>
    private const float Drift = 2e-4f;

    /// <summary>Below this no letter is a pixel larger or smaller.</summary>
    private const float Visible = 0.01f;

    private const float Smallest = 0.25f, Largest = 4;

    private float _drawn, _seen;
    private int _pictures;

    /// <summary>Is told the scale of each picture and tells for which one the letters are to be drawn.</summary>
    public float Follow(float scale)
    {
        scale = Math.Clamp(scale, Smallest, Largest);
        // What opens small grows to its full size at once.
        if (_drawn == 0) _drawn = Rounded(Math.Max(1, scale));
        if (MathF.Abs(scale - _seen) > Drift) (_seen, _pictures) = (scale, 0);
        else if (_pictures < PicturesAtRest && ++_pictures == PicturesAtRest) _drawn = Rounded(scale);
        return _drawn;
    }

    private static float Rounded(float scale) => MathF.Abs(scale - 1) < Visible ? 1 : scale;
}
