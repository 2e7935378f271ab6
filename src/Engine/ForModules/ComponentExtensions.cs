namespace Valley.Engine;

public static class ComponentExtensions
{
    /// <summary>Nothing for a component that is no part of the interface.</summary>
    public static Rect? rectTransform(this Component cp) => cp.Get<Rect>();

    /// <summary>The place in the second range that the value has in the first, also beyond its ends.</summary>
    public static float Remap(this float value, float from1, float to1, float from2, float to2) =>
        (value - from1) / (to1 - from1) * (to2 - from2) + from2;
}
