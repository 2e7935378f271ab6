using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The world of one battle. It owns the units, areas, camps and props, runs them once a logic frame in the order in
/// which they were made, and lets their pictures follow once a rendered frame.
/// </summary>
public sealed partial class BattleScene
{
    public const string BATTLE_SCENE_NAME = "BattleScene";

    private readonly List<BaseArea> _areas = [];
    private readonly OrderedMap<ECamp, BattleCamp> _camps = new();

    public static BattleScene instance => MobaGameSys.instance.Scene;

    public NaturalEntity? NaturalEntity { get; set; }

    public FieldViewGameCore? Sight { get; set; }

    public Map BattleMap { get; private set; } = null!;

    public PathFinding PathFinding { get; private set; } = null!;

    public BattleSceneSignalSet SignalSet { get; } = new();

    /// <summary>Every unit in the order in which it joined, dead ones too.</summary>
    public List<BaseEntity> AllEntitys { get; } = [];

    public List<HeroEntity> AllHeroEntities { get; } = [];

    /// <summary>The props that lie on the ground.</summary>
    public List<BattleProp> AllProps { get; } = [];

    public void AddEntity(BaseEntity? entity)
    {
        if (entity is null) return;

        BattleCamp? camp = GetBattleCamp(entity.Camp);
        switch (entity)
        {
            case HeroEntity hero:
                camp!.AddHeroEntity(hero);
                AllHeroEntities.Add(hero);
                break;
            case TowerEntity tower:
                camp!.AddTowerEntity(tower);
                break;
            case MainBaseEntity mainBase:
                camp!.SetMainBaseEntity(mainBase);
                break;
            case AtkTowerEntity tower:
                camp!.AddAtkTowerEntity(tower);
                break;
        }

        SignalSet.AddEntitySignal.Dispatch(entity);
        AllEntitys.Add(entity);
    }

    public void AddArea(BaseArea area)
    {
        _areas.Add(area);
        if (area is AreaBorn born) GetBattleCamp(born.Camp)?.SetBornArea(born);
    }

    public void AddProp(BattleProp prop) => AllProps.Add(prop);

    public void RemoveProp(BattleProp prop) => AllProps.Remove(prop);

    /// <summary>The tick of the world: units, areas, bullets. A unit that joins on the way ticks from the next frame on.</summary>
    public void OnFrameSyncUpdate()
    {
        if (FrameSyncSys.instance.CurFrame == 1) SignalSet.OnGameStartSignal.Dispatch();

        int count = AllEntitys.Count;
        for (int i = 0; i < count; i++) Tick(AllEntitys[i]);

        count = _areas.Count;
        for (int i = 0; i < count; i++) Tick(_areas[i]);

        BulletManager.instance.OnLogicFrame();
    }

    /// <summary>Once a rendered frame: the pictures follow, the battle stays as it is.</summary>
    public void OnFrameUpdate()
    {
        for (int i = 0; i < AllEntitys.Count; i++) AllEntitys[i].EntityView.Update();
    }

    /// <summary>A fault in one unit or area must not cost the others their frame.</summary>
    private static void Tick(ILogicFrame member)
    {
        try
        {
            member.OnLogicFrame();
        }
        catch (Exception fault)
        {
            Log.Error($"{member.GetType().Name} lost its frame", fault);
        }
    }
}
