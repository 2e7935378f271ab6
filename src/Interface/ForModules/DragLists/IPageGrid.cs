using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>On the content of a <see cref="SelectPageList"/>: how its items lie.</summary>
public sealed class IPageGrid : Component
{
    /// <summary>Rows and columns that are in view.</summary>
    public Vector2 Page { get; set; } = Vector2.One;

    public Vector2 CellGap { get; set; }
}
