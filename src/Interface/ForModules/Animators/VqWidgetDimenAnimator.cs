/*
 * Blends between two sizes by two curve values and writes the result to the target's image.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Changes the size of an image in whole units.</summary>
public sealed class VqWidgetDimenAnimator() : VqAnimator(2)
{
    public Vector2 InitDimension { get; set; }
    public Vector2 TargetDimension { get; set; } = Vector2.One;
    public Vector2 StaticDimension { get; set; } = Vector2.One;

    public override void ResetToStaticState()
    {
        // Resets all images that GetAll finds, while Interpolate resizes just the one that Get
        // returns.
        foreach (Image image in Target.GetAll<Image>()) Resize(image, StaticDimension);
    }

    protected override void Interpolate(float[] args)
    {
        if (Target.Get<Image>() is { } image) Resize(image, Vector2X.Lerp(InitDimension, TargetDimension, args));
        else Log.Error("Not found UIWidget.");
    }

    /// <summary>
    /// The cast cuts the fraction off instead of rounding: 99.9 becomes 99.
    /// </summary>
    private static void Resize(Image image, Vector2 size) => image.Rect.SetSize(new Vector2((int)size.X, (int)size.Y));
}
