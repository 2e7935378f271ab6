namespace Valley.Battle;

/// <summary>A camp's main base. It can be hurt only after the first of the camp's towers has fallen.</summary>
public sealed class MainBaseEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new MainBaseIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    private bool _isRegistered;
    private int _mostTowers;
    private int _towerCount;

    public bool IsOpen => _towerCount < _mostTowers;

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

    public override bool CanBeHurt(DamageInfo info) => !IsDie && IsOpen;

    private void CountTowers()
    {
        if (_isRegistered) return;

        _isRegistered = true;
        List<TowerEntity> towers = BattleScene.instance.GetBattleCamp(Camp)!.TowerEntities;
        _mostTowers = towers.Count;
        _towerCount = towers.Count;
        foreach (TowerEntity tower in towers) tower.SignalSet.OnDeath2Signal.AddListener(OnDefTowerDeath);
    }

    private void OnDefTowerDeath(BaseEntity tower, BaseEntity? killer)
    {
        tower.SignalSet.OnDeath2Signal.RemoveListener(OnDefTowerDeath);
        _towerCount--;
    }
}
