using System.Text.Json;
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>
/// A battle of a few units on open ground, made from the real tables and run frame by frame. A line in the error log
/// fails the test, unless the test reads the lines itself.
/// </summary>
internal sealed class SmallBattle : IDisposable
{
    private readonly LogCatcher _log = new();
    private readonly bool _expectsErrors;
    private int _lastUid;

    /// <summary>Skills, buffs and areas are made by their tags.</summary>
    static SmallBattle()
    {
        Foundation.OwnCode.Add(typeof(BattleScene).Assembly);
        Foundation.Managers.Fill();
    }

    public SmallBattle(IEnumerable<ElementItemData>? elements = null, IEnumerable<CellData>? blocked = null, bool expectsErrors = false)
    {
        _expectsErrors = expectsErrors;
        MapData map = new()
        {
            CellSize = 1,
            RowCount = 80,
            ColumnCount = 80,
            CellList = [.. blocked ?? []],
            ElementsDataList = [.. elements ?? []],
        };
        Stage.Art = new OneMap(JsonSerializer.Serialize(map, new JsonSerializerOptions { IncludeFields = true }));

        BattleStart start = new() { RandomSeed = 7, PlayerInfos = [], UserId = 0 };
        MobaGameSys.Open().LoadSteps(true, EBattleMode.ESever3v3, start);
        PvpTool.InitRandom(start.RandomSeed);
        Scene.Init("the only map");
        FrameSyncSys.instance.Init();
        FrameSyncSys.instance.OnFrameSyncUpdate += TimerFrameSys.instance.OnLogicFrame;
    }

    public static BattleScene Scene => BattleScene.instance;

    public IReadOnlyList<string> Errors => _log.Errors;

    public static ElementItemData Element(ETileType tile, int id, int logicId, int x = 0, int z = 0, ECamp camp = ECamp.ENeutral) => new()
    {
        UId = id,
        LogicID = logicId,
        Camp = camp,
        ElementTileType = tile,
        CellList = [],
        SpositionInfo = [new() { ScenterPosX = x, ScenterPosZ = z }, new() { ScenterPosX = x, ScenterPosZ = z, Swidth = 4000, Sheight = 4000 }],
    };

    /// <summary>A hero of the first level as his tables describe him.</summary>
    public HeroEntity AddHero(ECamp camp, int x, int z, int heroId = 1001)
    {
        Foundation.Hero row = TableBattleTool.GetHeroDataById(heroId)!;
        return (HeroEntity)Add(EUnitType.EHero, camp, x, z, new AttrData
        {
            TemplateId = heroId,
            ServerId = ++_lastUid,
            Hp = row.Hp,
            MoveSpeed = row.Speed,
            SkillId1 = row.AttackId,
            SkillId2 = row.SkillId,
            RebornTime = 5000,
        });
    }

    /// <summary>A building, guard or monster as its row describes it.</summary>
    public BaseEntity AddMonster(EUnitType type, ECamp camp, int x, int z, int rowId)
    {
        AttrData data = AttrData.Of(TableBattleTool.GetMonsterAttributeById(rowId)!);
        data.MoveSpeed = type == EUnitType.EWild ? 3000 : 0;
        return Add(type, camp, x, z, data);
    }

    public BaseEntity Add(EUnitType type, ECamp camp, int x, int z, AttrData data) => EntityFactory.CreateEntity(
        PvpTool.GenerateUnitId(), new UnitModel(1), type, camp, new SVector3(x, 0, z), SVector3.forward, data);

    /// <summary>Runs frames until so many milliseconds are over.</summary>
    public void Run(int milliseconds)
    {
        for (int time = 0; time < milliseconds; time += FrameSyncSys.LOGIC_FRAME_DELTA)
            FrameSyncSys.instance.RunOneFrame(new s2c_onFrame { FrameId = FrameSyncSys.instance.CurFrame });
        if (!_expectsErrors) Assert.Empty(_log.Errors);
    }

    /// <summary>Runs frames until it holds; the answer is the time it took.</summary>
    public int RunUntil(Func<bool> holds, int atMost = 60000)
    {
        int begin = FrameSyncSys.time;
        while (!holds())
        {
            Assert.True(FrameSyncSys.time - begin < atMost, $"It did not happen within {atMost} ms");
            Run(FrameSyncSys.LOGIC_FRAME_DELTA);
        }

        return FrameSyncSys.time - begin;
    }

    /// <summary>Damage that no defence keeps off.</summary>
    public static void Hurt(BaseEntity attacker, BaseEntity victim, int damage)
    {
        DamageInfo info = Foundation.CObjectPool<DamageInfo>.instance.GetObject();
        info.Attacker = attacker;
        info.Defenser = victim;
        info.DamageType = EDamageType.EReal;
        info.DamageValue = -damage;
        UnitAttrMediator.DamageHandle(info);
    }

    public void Dispose()
    {
        MobaGameSys.instance.UnLoadGame();
        Stage.Clear();
        _log.Dispose();
    }
}
