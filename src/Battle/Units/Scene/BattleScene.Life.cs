namespace Valley.Battle;

/// <summary>Begin and end of a battle's world.</summary>
public sealed partial class BattleScene
{
    /// <summary>Builds the world. The natural unit comes first and takes unit id 1.</summary>
    public void Init(string configPath)
    {
        NaturalEntity.Get();
        BuffManager.Inst.Init();

        MapData mapData = MapReader.Read(configPath);
        BattleMap = new Map();
        BattleMap.LoadMapFile(mapData);
        PathFinding = new PathFinding(BattleMap);
        FrameSyncSys.instance.OnFrameSyncUpdate += OnFrameSyncUpdate;

        _camps.Add(ECamp.ERed, new BattleCamp(ECamp.ERed));
        _camps.Add(ECamp.EBlue, new BattleCamp(ECamp.EBlue));
        InitWorld(mapData);
    }

    /// <summary>The pictures let go of their units; the rest goes with the battle.</summary>
    public void Clear()
    {
        foreach (BaseArea area in _areas) MobaGameSys.Try(area.Clear);
        foreach (BaseEntity entity in AllEntitys) entity.ClearView();
    }
}
