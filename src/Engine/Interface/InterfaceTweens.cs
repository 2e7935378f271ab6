/*
 * Each method passes a getter and a setter to Tweens.To, which returns the tween.
 */
namespace Valley.Engine;

/// <summary>Tweens of what is seen on a canvas.</summary>
public static class InterfaceTweens
{
    public static Tween FadeTo(this CanvasGroup group, float goal, float duration) =>
        Tweens.To(group, () => group.Alpha, value => group.Alpha = value, goal, duration);

    /// <summary>
    /// Sets alpha on the colour the graphic has at that moment, so red, green and blue may change
    /// meanwhile.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float goal, float duration) =>
        Tweens.To(graphic, () => graphic.Color.A, value => graphic.Color = graphic.Color.WithAlpha(value), goal, duration);

    public static Tween ColorTo(this Graphic graphic, Color goal, float duration) =>
        Tweens.To(graphic, () => graphic.Color, value => graphic.Color = value, goal, duration);
}
