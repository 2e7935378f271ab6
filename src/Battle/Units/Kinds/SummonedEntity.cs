namespace Valley.Battle;

/// <summary>A unit that a hero puts on the map. It fights for him, and its kills are his.</summary>
public abstract class SummonedEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward, params BaseFsmState[] states)
    : BaseEntity(entityId, unitType, camp, pos, forward, states)
{
    public HeroEntity? HeroMaster { get; private set; }

    public void SetHeroMaster(HeroEntity? heroMaster) => HeroMaster = heroMaster;

    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        SignalSet.OnKillSignal.AddListener(OnKillOne);
    }

    public override void OnLogicFrame()
    {
        UpdateAtkRange();
        base.OnLogicFrame();
    }

    public override void OnDie(DamageInfo? info)
    {
        SetAtkTargetEntity(null);
        base.OnDie(info);
    }

    private void OnKillOne(DamageInfo damageInfo) => HeroMaster?.SignalSet.OnKillSignal.Dispatch(damageInfo);
}
