using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Tells all shaders where its node is: the grass makes room for the player's hero.</summary>
public sealed class SetPos : Behaviour
{
    protected override void OnUpdate() => Material.Common[Material.PlayerPos] = new Vector4(Node.Position, 0);

    protected override void OnDisabled() => Material.Common.Remove(Material.PlayerPos);
}
