using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What a hero meets on the way: map areas and things to pick up.</summary>
public sealed partial class HeroEntity
{
    /// <summary>How far a hero reaches for a prop beyond his own radius, mm.</summary>
    private const int PickUpReach = 1500;

    private readonly List<BaseArea> _areas = [];

    public BattleProp? PlayerProp { get; private set; }

    public bool CanUseProp() => PlayerProp is not null;

    public void PickUpProp(BattleProp prop)
    {
        PlayerProp?.Clear();
        BattleScene.instance.RemoveProp(prop);
        PlayerProp = prop;
        prop.BePickUp();
        SignalSet.OnUpdatePropUISignal.Dispatch();
    }

    public void DropProp()
    {
        if (PlayerProp is { } prop)
        {
            prop.SetPos(LogicPos);
            prop.BeDrop();
            BattleScene.instance.AddProp(prop);
            PlayerProp = null;
        }

        SignalSet.OnUpdatePropUISignal.Dispatch();
    }

    public void UseProp()
    {
        // The button is closed meanwhile, but the operation may have been on its way.
        if (PlayerProp is not { } prop || !UnitState.GetState(EUnitState.EUsePropAbility)) return;

        BuffManager.Inst.AddBuff(this, this, prop.BuffId);
        prop.Use();
        prop.Clear();
        PlayerProp = null;
        SignalSet.OnUpdatePropUISignal.Dispatch();
    }

    private void OnPositionChange(SVector3 pos)
    {
        CheckArea();
        CheckProp();
    }

    private void CheckArea()
    {
        if (IsDie) return;

        // An area may put the hero somewhere else at once, so each check has lists of its own.
        List<BaseArea> now = BattleScene.instance.GetAreaByRange(LogicPos, Radius);
        List<BaseArea> left = Except(_areas, now);
        List<BaseArea> entered = Except(now, _areas);
        foreach (BaseArea area in left)
        {
            area.UnitLeave(this);
            SignalSet.OnLeaveAreaSignal.Dispatch(area);
            _areas.Remove(area);
        }

        foreach (BaseArea area in entered)
        {
            area.UnitEnter(this);
            SignalSet.OnEnterAreaSignal.Dispatch(area);
            _areas.Add(area);
        }

        ListPool<BaseArea>.Recycle(left);
        ListPool<BaseArea>.Recycle(entered);
    }

    private static List<BaseArea> Except(List<BaseArea> areas, List<BaseArea> others)
    {
        List<BaseArea> rest = ListPool<BaseArea>.Get();
        foreach (BaseArea area in areas)
        {
            if (!others.Contains(area)) rest.Add(area);
        }

        return rest;
    }

    private void CheckProp()
    {
        if (IsDie) return;

        long reach = Radius + PickUpReach;
        List<BattleProp> props = BattleScene.instance.AllProps;
        for (int i = 0; i < props.Count; i++)
        {
            BattleProp prop = props[i];
            if (prop.IsUsed || prop.IsHasMaster || (prop.LogicPos - LogicPos).sqrMagnitudeXz > reach * reach) continue;

            PickUpProp(prop);
            return;
        }
    }
}
