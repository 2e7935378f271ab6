using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Where the cell of a row lies, from the upper left corner of the content, and the cell while it is in view.</summary>
public record struct CellInfo(Vector3 pos, Node? obj = null);
