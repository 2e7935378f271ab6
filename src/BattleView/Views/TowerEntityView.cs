using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A defence tower: its light goes out when it falls.</summary>
public sealed class TowerEntityView(Node? model) : BuildingView(model)
{
    private readonly Node? _ownEffect = model?.Find("Tower/TowerEffect");

    public override void SetAnimation(string state)
    {
        if (state == Motions.Die) HideSelfEffect();
        base.SetAnimation(state);
    }

    private void HideSelfEffect() => _ownEffect?.Active = false;
}
