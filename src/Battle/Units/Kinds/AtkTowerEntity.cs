namespace Valley.Battle;

/// <summary>A tower that attacks the enemy's buildings once its camp holds the capture point.</summary>
public sealed class AtkTowerEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new AtkTowerIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        Radius = 1500;
        ChangeState(EFsmStateType.Die, true);
    }

    public override void Revive()
    {
        MonsterLevels.Raise(this);
        base.Revive();
    }

    public override bool CanBeMove() => false;
}
