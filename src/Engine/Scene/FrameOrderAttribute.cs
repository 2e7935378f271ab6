namespace Valley.Engine;

/// <summary>
/// Places the calls of a class before (negative) or after (positive) those of all others,
/// which run in the order in which the components were created.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int perFrame, int late = 0) : Attribute
{
    public int PerFrame { get; } = perFrame;
    public int Late { get; } = late;
}
