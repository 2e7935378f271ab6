/*
 * Keeps track of the areas a hero stands in and of the one prop he can hold. A change of position
 * first compares the areas around him with the remembered ones, then looks for a prop in reach. A
 * prop is either in the scene's list or in PlayerProp, and picking up, dropping and using it each
 * tell the UI.
 */
namespace Valley.Battle;

/// <summary>What a hero meets on the way: map areas and things to pick up.</summary>
public sealed partial class HeroEntity
{
    /// <summary>How far a hero reaches for a prop beyond his own radius, mm.</summary>
    private const int PickUpReach = 1500;

    private readonly List<BaseArea> m_lstArea = [];
    private readonly List<BaseArea> list1 = [];
    private readonly List<BaseArea> list2 = [];

    public BattleProp? PlayerProp { get; private set; }

    public bool CanUseProp() => PlayerProp is not null;

    public void PickUpProp(BattleProp prop)
    {
        // A prop already held is cleared and not laid back into the scene, as DropProp would do.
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
        if (PlayerProp is not { } prop) return;

        // The buff comes first, while the prop has not yet been used and cleared.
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

        List<BaseArea> now = BattleScene.instance.GetAreaByRange(LogicPos, Radius);
        // Differences are collected before anything is told, because m_lstArea changes in the
        // loops below. From A and B to B and C, list1 holds A and list2 holds C; A is left before
        // C is entered.
        list1.Clear();
        list2.Clear();
        foreach (BaseArea area in m_lstArea)
        {
            if (!now.Contains(area)) list1.Add(area);
        }

        foreach (BaseArea area in now)
        {
            if (!m_lstArea.Contains(area)) list2.Add(area);
        }

        for (int i = 0; i < list1.Count; i++)
        {
            list1[i].UnitLeave(this);
            SignalSet.OnLeaveAreaSignal.Dispatch(list1[i]);
            m_lstArea.Remove(list1[i]);
        }

        for (int i = 0; i < list2.Count; i++)
        {
            list2[i].UnitEnter(this);
            SignalSet.OnEnterAreaSignal.Dispatch(list2[i]);
            m_lstArea.Add(list2[i]);
        }
    }

    private void CheckProp()
    {
        if (IsDie) return;

        // Distances are compared as squares, in long because a reach above 46,340 would overflow
        // an int when squared.
        long reach = Radius + PickUpReach;
        List<BattleProp> props = BattleScene.instance.AllProps;
        for (int i = 0; i < props.Count; i++)
        {
            BattleProp prop = props[i];
            if (prop.IsUsed || prop.IsHasMaster || (prop.LogicPos - LogicPos).sqrMagnitudeXz > reach * reach) continue;

            PickUpProp(prop);
            // Stops at the first prop in reach: PickUpProp has just taken it out of the scene
            // whose props are being walked.
            return;
        }
    }
}
