/*
 * Wraps Tweens.To for common properties of rects and nodes. Each tween has its rect or node as
 * target, so Tweens.Kill and Tweens.IsTweening find it by that object. It is already started when
 * returned, but the value it sets out from is read only when it begins, after any delay.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>The tweens that most windows and views use.</summary>
public static class NodeTweens
{
    public static Tween MoveAnchoredTo(this Rect rect, Vector2 goal, float duration) =>
        Tweens.To(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, goal, duration);

    /// <summary>
    /// The setter reads the position afresh and replaces X alone, so a tween of X and one of Y can
    /// run on the same rect.
    /// </summary>
    public static Tween MoveAnchoredXTo(this Rect rect, float goal, float duration) =>
        Tweens.To(rect, () => rect.AnchoredPosition.X, x => rect.AnchoredPosition = rect.AnchoredPosition with { X = x }, goal, duration);

    public static Tween MoveAnchoredYTo(this Rect rect, float goal, float duration) =>
        Tweens.To(rect, () => rect.AnchoredPosition.Y, y => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y }, goal, duration);

    public static Tween SizeTo(this Rect rect, Vector2 goal, float duration) =>
        Tweens.To(rect, () => rect.SizeDelta, value => rect.SizeDelta = value, goal, duration);

    public static Tween MoveTo(this Node node, Vector3 goal, float duration) =>
        Tweens.To(node, () => node.Position, value => node.Position = value, goal, duration);

    public static Tween ScaleTo(this Node node, Vector3 goal, float duration) =>
        Tweens.To(node, () => node.LocalScale, value => node.LocalScale = value, goal, duration);

    public static Tween ScaleTo(this Node node, float goal, float duration) => node.ScaleTo(new Vector3(goal), duration);
}
