using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Begin and end of a battle's world.</summary>
public sealed partial class BattleScene
{
    /// <summary>Builds the world. The natural unit comes first and takes unit id 1.</summary>
    public void Init(string configPath)
    {
        MonsterLevels.Clear();
        NaturalEntity.Get();
        CObjectPool<DamageInfo>.instance.Init(20);
        CObjectPool<PreAttr>.instance.Init(20);
        CObjectPool<ActiveSkillData>.instance.Init(15);
        BuffManager.Inst.Init();
        BulletManager.instance.Init();

        MapData mapData = MapReader.Read(configPath);
        BattleMap = new Map();
        BattleMap.LoadMapFile(mapData);
        PathFinding = new PathFinding(BattleMap);
        FrameSyncSys.instance.OnFrameSyncUpdate += OnFrameSyncUpdate;

        AllEntitys = [];
        AllProps = [];
        _dicBattleCamp.Add(ECamp.ERed, new BattleCamp(ECamp.ERed));
        _dicBattleCamp.Add(ECamp.EBlue, new BattleCamp(ECamp.EBlue));
        SignalSet = new BattleSceneSignalSet();
        InitWorld(mapData);
    }

    public void Clear()
    {
        FrameSyncSys.instance.OnFrameSyncUpdate -= OnFrameSyncUpdate;

        // Bullets tell their end, which reaches units.
        BulletManager.instance.Clear();
        foreach (BaseEntity entity in AllEntitys) entity.Clear();
        foreach (BaseArea area in _lstArea) area.Clear();
        GetBattleCamp(ECamp.ERed)?.Clear();
        GetBattleCamp(ECamp.EBlue)?.Clear();
        foreach (BattleProp prop in AllProps) prop.Clear();

        AllHeroEntities.Clear();
        _dicBattleCamp.Clear();
        _lstArea.Clear();
        SignalSet.Clear();
        BattleMap.Clear();
        AllProps = null!;
        BattleMap = null!;
        PathFinding = null!;
        AllEntitys = null!;
        SignalSet = null!;

        BuffManager.Inst.Clear();
        CObjectPool<DamageInfo>.instance.Clear();
        CObjectPool<PreAttr>.instance.Clear();
        CObjectPool<ActiveSkillData>.instance.Clear();
        NaturalEntity.Clear();
    }
}
