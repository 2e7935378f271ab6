using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A turret that a hero builds, or a totem. Its wreck goes soon, or a siege would be full of them.</summary>
public sealed class ArtificialGunEntityView(Node? model) : BuildingView(model)
{
    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        transform?.GetOrAdd<StepBack>().Wanted = () => unit.IsDie ? 0 : 1;
    }
}
