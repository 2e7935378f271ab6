using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Parked things of the world keep their place.</summary>
public sealed class SceneObjectPool() : NodePool("EffectPool")
{
    protected override void Reset(Node it)
    {
        it.Active = false;
        it.SetParent(Root, keepWorld: true);
    }
}
