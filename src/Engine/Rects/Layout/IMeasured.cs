using System.Numerics;

namespace Valley.Engine;

/// <summary>A component that knows how large its rectangle had best be.</summary>
public interface IMeasured
{
    Vector2 PreferredSize { get; }
}
