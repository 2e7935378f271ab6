/*
 * Blends two colours by the four curve values and paints the images and texts of the target.
 * Interpolate and ResetToStaticState both go through Paint, which gathers the graphics at each
 * call, so that a changed target or new children are taken in.
 */
using Valley.Engine;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Colours the pictures and words of its target.</summary>
public sealed class VqUGUIColorAnimator() : VqAnimator(4)
{
    private readonly List<Graphic> _graphics = [];

    /// <summary>Also those below it, as far as they are active.</summary>
    public bool IncludeChild { get; set; } = true;
    public Color InitialColor { get; set; } = Color.White;
    public Color TargetColor { get; set; } = Color.White;
    public Color StaticColor { get; set; } = Color.White;

    public override void ResetToStaticState() => Paint(StaticColor);

    protected override void Interpolate(float[] args) => Paint(ColorX.Lerp(InitialColor, TargetColor, args));

    private void Paint(Color color)
    {
        // One list serves all calls, so graphics of an earlier call must not remain in it.
        _graphics.Clear();
        Target.Collect(_graphics);
        foreach (Graphic graphic in _graphics)
            if (graphic is Image or Text && (IncludeChild || graphic.Node == Target)) graphic.Color = color;
    }
}
