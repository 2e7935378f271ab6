/*
 * Runs the turret on three states, idle, skill and die, and passes its kills on to the hero given
 * to SetHeroMaster. InitAttr adds the kill listener and Clear removes it, so the two calls belong
 * together.
 */
namespace Valley.Battle;

/// <summary>The turret that a hero builds; its kills are its hero's.</summary>
public sealed class ArtificialGunEntity : BaseEntity
{
    public ArtificialGunEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward)
    {
        AddState(new ArtificialIdleFsmState());
        AddState(new SkillFsmState());
        AddState(new DieFsmState());
    }

    public HeroEntity? HeroMaster { get; private set; }

    public void SetHeroMaster(HeroEntity heroMaster) => HeroMaster = heroMaster;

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
        EntityView.SetAtkRange(0, false);
        SetAtkTargetEntity(null);
        base.OnDie(info);
    }

    public override void Clear()
    {
        SignalSet.OnKillSignal.RemoveListener(OnKillOne);
        base.Clear();
    }

    /// <summary>
    /// The master is read at the moment of the kill, so he may be set after InitAttr; without one
    /// the kill goes no further.
    /// </summary>
    private void OnKillOne(DamageInfo damageInfo) => HeroMaster?.SignalSet.OnKillSignal.Dispatch(damageInfo);
}
