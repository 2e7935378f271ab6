/*
 * Changes the local position, scale and rotation of a node. Vectors are value types behind
 * properties, so a change to one part reads the whole vector, alters the copy and assigns it back;
 * altering the property's part directly would not compile. The array setters leave the altering to
 * Vector3X.Set.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface.Util;

public static partial class TransformX
{
    public static void SetLocalX(this Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };
    public static void SetLocalY(this Node node, float y) => node.LocalPosition = node.LocalPosition with { Y = y };
    public static void SetLocalZ(this Node node, float z) => node.LocalPosition = node.LocalPosition with { Z = z };

    public static void AdjustLocalX(this Node node, float dx) => node.LocalPosition += new Vector3(dx, 0, 0);
    public static void AdjustLocalY(this Node node, float dy) => node.LocalPosition += new Vector3(0, dy, 0);
    public static void AdjustLocalZ(this Node node, float dz) => node.LocalPosition += new Vector3(0, 0, dz);

    /// <summary>
    /// The array may be short: [5, 6] sets X and Y and keeps Z. More than three values throw before
    /// anything is assigned to the node.
    /// </summary>
    public static void SetLocalPosition(this Node node, float[] coords)
    {
        Vector3 position = node.LocalPosition;
        Vector3X.Set(ref position, coords);
        node.LocalPosition = position;
    }

    public static void SetLocalScale(this Node node, float[] coords)
    {
        Vector3 scale = node.LocalScale;
        Vector3X.Set(ref scale, coords);
        node.LocalScale = scale;
    }

    /// <summary>
    /// Negates one factor of the scale, so a second call with the same argument undoes the first.
    /// </summary>
    public static void Flip(this Node node, bool isHorizontal) =>
        node.LocalScale *= isHorizontal ? new Vector3(-1, 1, 1) : new Vector3(1, -1, 1);

    public static void CopyFrom(this Node node, Node other)
    {
        node.LocalPosition = other.LocalPosition;
        node.LocalScale = other.LocalScale;
        node.LocalRotation = other.LocalRotation;
    }

    public static void Reset(this Node node)
    {
        node.LocalPosition = Vector3.Zero;
        node.LocalScale = Vector3.One;
        node.LocalRotation = Quaternion.Identity;
    }
}
