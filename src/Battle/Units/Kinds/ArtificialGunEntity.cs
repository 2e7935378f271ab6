namespace Valley.Battle;

/// <summary>The turret that a hero builds.</summary>
public sealed class ArtificialGunEntity : SummonedEntity
{
    public ArtificialGunEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward)
    {
        AddState(new ArtificialIdleFsmState());
        AddState(new SkillFsmState());
        AddState(new DieFsmState());
    }

    public override void OnDie(DamageInfo? info)
    {
        EntityView.SetAtkRange(0, false);
        base.OnDie(info);
    }
}
