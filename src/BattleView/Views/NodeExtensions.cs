using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

public static class NodeExtensions
{
    /// <summary>Hangs the node there without any place, turn or scale of its own.</summary>
    public static void PutInto(this Node node, Node parent, Vector3 place = default)
    {
        node.SetParent(parent);
        node.LocalScale = Vector3.One;
        node.LocalRotation = Quaternion.Identity;
        node.LocalPosition = place;
    }
}
