/*
 * Gathers what BattleScene.AddEntity and AddArea hand over for one side, in the order of joining.
 * Nothing here removes a fallen unit, so readers such as MainBaseEntity.IsOpen check IsDie
 * themselves. The death of the main base is passed on as a signal of the camp.
 */
namespace Valley.Battle;

/// <summary>One side of a battle: its buildings, heroes and born area.</summary>
public sealed class BattleCamp(ECamp camp)
{
    public ECamp eCamp { get; set; } = camp;

    public MainBaseEntity? MainTowerEntity { get; set; }

    public List<TowerEntity> TowerEntities { get; set; } = [];

    public List<HeroEntity> HeroEntities { get; set; } = [];

    public AreaBorn? BornArea { get; set; }

    public List<AtkTowerEntity> AtkTowerEntities { get; set; } = [];

    public BattleCampSignalSet SignalSet { get; set; } = new();

    public void SetMainBaseEntity(MainBaseEntity mainBase)
    {
        MainTowerEntity = mainBase;
        mainBase.SignalSet.OnDeathSignal.AddListener(OnMainBaseEntityDeath);
    }

    public void AddTowerEntity(TowerEntity tower) => TowerEntities.Add(tower);

    public void AddHeroEntity(HeroEntity hero) => HeroEntities.Add(hero);

    public void AddAtkTowerEntity(AtkTowerEntity tower) => AtkTowerEntities.Add(tower);

    public void SetBornArea(AreaBorn area) => BornArea = area;

    /// <summary>
    /// Listeners learn which camp lost; the killer is not passed on.
    /// </summary>
    public void OnMainBaseEntityDeath(BaseEntity? killer) => SignalSet.OnMainBaseEntityDieSignal.Dispatch(eCamp);
}
