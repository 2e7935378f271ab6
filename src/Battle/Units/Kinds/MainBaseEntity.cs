namespace Valley.Battle;

/// <summary>A camp's main base. It can be hurt only after the first of the camp's towers has fallen.</summary>
public sealed class MainBaseEntity : BaseEntity
{
    private bool _bIsRegister;
    private int _mAX_DEFTOWER_COUNT;
    private int _nDefTowerCount;

    public MainBaseEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward)
    {
        AddState(new MainBaseIdleFsmState());
        AddState(new SkillFsmState());
        AddState(new DieFsmState());
    }

    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        Radius = 2000;
        ChangeState(EFsmStateType.Idle, true);
    }

    public override void OnLogicFrame()
    {
        UpdateAtkRange();
        CountTowers();
        base.OnLogicFrame();
    }

    public override bool CanBeMove() => false;

    public override bool CanBeHurt(DamageInfo info) => !IsDie && _nDefTowerCount < _mAX_DEFTOWER_COUNT;

    private void CountTowers()
    {
        if (_bIsRegister) return;

        _bIsRegister = true;
        List<TowerEntity> towers = BattleScene.instance.GetBattleCamp(Camp)!.TowerEntities;
        _mAX_DEFTOWER_COUNT = towers.Count;
        _nDefTowerCount = towers.Count;
        foreach (TowerEntity tower in towers) tower.SignalSet.OnDeath2Signal.AddListener(OnDefTowerDeath);
    }

    private void OnDefTowerDeath(BaseEntity tower, BaseEntity? killer)
    {
        tower.SignalSet.OnDeath2Signal.RemoveListener(OnDefTowerDeath);
        _nDefTowerCount--;
    }
}
