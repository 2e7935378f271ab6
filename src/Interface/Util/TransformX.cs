/*
 * Places a node within its parent or in the world. Without includeZ its present Z stays: (1, 2, 9)
 * at Z 5 gives (1, 2, 5).
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface.Util;

/// <summary>Changes single parts of a node's place.</summary>
public static partial class TransformX
{
    public static void SetLocalPosition(this Node node, Vector3 position, bool includeZ) =>
        node.LocalPosition = includeZ ? position : position with { Z = node.LocalPosition.Z };

    public static void SetPosition(this Node node, Vector3 position, bool includeZ) =>
        node.Position = includeZ ? position : position with { Z = node.Position.Z };
}
