namespace Valley.Battle;

/// <summary>A tower looks for enemies, keeps the one it has, and turns on heroes who hurt its own.</summary>
public class TowerIdleFsmState : BaseFsmState
{
    private const int ScanPause = 500;

    private BaseEntity? mainTargetEntity;
    private List<HeroEntity>? lstHeroEntities;
    private BaseSkillCtrl? normalSkill;
    private int scanInterval;

    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void OnEnter() => Master.EntityView.SetAnimation("idle");

    public override void OnExit()
    {
    }

    public override void OnFrame()
    {
        if (FrameSyncSys.instance.CurFrame == 1) Begin();
        if (normalSkill is null) return;

        if (scanInterval > 0)
        {
            scanInterval -= FrameSyncSys.LOGIC_FRAME_DELTA;
            return;
        }

        mainTargetEntity = TargetChoice.KeepOrChange(normalSkill, mainTargetEntity);
        Master.SetAtkTargetEntity(mainTargetEntity);
        if (mainTargetEntity is null) scanInterval = ScanPause;
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0)) Master.UnitSkill.CastSkill(0, 0, 0);
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;

    public override void Clear()
    {
        lstHeroEntities = null;
        base.Clear();
    }

    private void Begin()
    {
        lstHeroEntities = BattleScene.instance.GetBattleCamp(Master.Camp)!.HeroEntities;
        foreach (HeroEntity hero in lstHeroEntities) hero.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        normalSkill = Master.UnitSkill.GetSkill(0);
    }

    private void OnBeHurt(DamageInfo damageInfo)
    {
        if (damageInfo.Attacker is { UnitType: EUnitType.EHero } hero) mainTargetEntity = hero;
    }
}
