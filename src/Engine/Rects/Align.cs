using System.Numerics;

namespace Valley.Engine;

/// <summary>Where something stands in the room it has.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class AlignExtensions
{
    /// <summary>The share of the free room to its left and above it.</summary>
    public static Vector2 ToShare(this Align align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}
