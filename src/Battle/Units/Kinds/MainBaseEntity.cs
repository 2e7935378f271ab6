namespace Valley.Battle;

/// <summary>A camp's main base. It can be hurt only after the first of the camp's towers has fallen.</summary>
public sealed class MainBaseEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new MainBaseIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public bool IsOpen => BattleScene.instance.GetBattleCamp(Camp)!.TowerEntities.Exists(static tower => tower.IsDie);

    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        Radius = 2000;
        ChangeState(EFsmStateType.Idle, true);
    }

    public override void OnLogicFrame()
    {
        UpdateAtkRange();
        base.OnLogicFrame();
    }

    public override bool CanBeMove() => false;

    public override bool CanBeHurt(DamageInfo info) => !IsDie && IsOpen;
}
