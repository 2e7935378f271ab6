namespace Valley.Battle;

/// <summary>
/// A tower shoots while there are enemies in reach. The target that it keeps, or changes for a hero who hurts its own,
/// says only that there is one: the shot goes where <see cref="MainBaseEntityFarAttackSkillCtrl"/> tells.
/// </summary>
public class TowerIdleFsmState : BaseFsmState
{
    private const int ScanPause = 500;

    private BaseEntity? _mainTargetEntity;
    private BaseSkillCtrl? _normalSkill;
    private int _scanInterval;

    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Idle);

    public override void OnFrame()
    {
        // All heroes are there by now. Towers stand from the start: none is made later.
        if (FrameSyncSys.instance.CurFrame == 1) Begin();
        if (_normalSkill is null) return;

        if (_scanInterval > 0)
        {
            _scanInterval -= FrameSyncSys.LOGIC_FRAME_DELTA;
            return;
        }

        _mainTargetEntity = TargetChoice.KeepOrChange(_normalSkill, _mainTargetEntity);
        Master.SetAtkTargetEntity(_mainTargetEntity);
        if (_mainTargetEntity is null) _scanInterval = ScanPause;
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0)) Master.UnitSkill.CastSkill(0, 0, 0);
    }

    private void Begin()
    {
        foreach (HeroEntity hero in BattleScene.instance.GetBattleCamp(Master.Camp)!.HeroEntities) hero.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
        _normalSkill = Master.UnitSkill.GetSkill(0);
    }

    private void OnBeHurt(DamageInfo damageInfo)
    {
        if (damageInfo.Attacker is { UnitType: EUnitType.EHero } hero) _mainTargetEntity = hero;
    }
}
