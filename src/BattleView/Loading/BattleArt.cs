/*
 * Loads the map and the players' models ahead of a battle and hands them out as views are made.
 * BeginLoad starts the loads through BattleResTool; each one that ends lowers _waitsFor, and Keep
 * queues its hidden node by resource id. CreateView and CreatePetView go through Take, which picks
 * a node of the map, a queued node or a fresh copy. Keep and Take must arrive at the same resource
 * id for a skin, or the queued node is not found.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.BattleView;

/// <summary>
/// Gives the battle its map text and every unit its picture. All models of the players are there before the first unit
/// is made; what is missing costs a picture, never a unit.
/// </summary>
public sealed class BattleArt : IBattleArt
{
    /// <summary>
    /// One queue for each resource id, since players with the same model each need a node of their
    /// own.
    /// </summary>
    private readonly Dictionary<int, Queue<Node>> _ready = [];
    private int _asked, _waitsFor;

    public bool IsLoaded => _waitsFor == 0;

    /// <summary>
    /// In thousandths, rounded down: with 19 loads asked for and 4 done, 1000 * 4 / 19 gives 210.
    /// BeginLoad must come first, as it sets the divisor.
    /// </summary>
    public int Loaded => 1000 * (_asked - _waitsFor) / _asked;

    public void BeginLoad(MobaGameLoadData data)
    {
        _ready.Clear();
        BattleUIObjectPool.instance.Init();
        BattleObjectPool.instance.Init();
        // One map and three models a player, so 6 players make 19. Set before the first load
        // starts, because a missing table row calls back at once.
        _asked = _waitsFor = 1 + 3 * data.PlayerInfos.Count;
        BattleResTool.AsyncLoadBattleModel(data.ScenePfbPath, () => _waitsFor--);
        foreach (PlayerInfo player in data.PlayerInfos)
        {
            BattleResTool.AsyncLoadArtificialGunModel(player.TowerSkinId, model => Keep(BattleUnits.TowerModel(player.TowerSkinId), model));
            BattleResTool.AsyncLoadPetModel(player.PetSkinId, model => Keep(PetModel(player.PetSkinId), model));
            BattleResTool.AsyncLoadHeroModel(player.HeroSkinId, model => Keep(BattleUnits.HeroModel(player.HeroSkinId), model));
        }
    }

    public string? ReadText(string path) => BResources.Load<TextAsset>(path)?.Text;

    public IEntityView CreateView(EUnitType type, UnitModel model) => type switch
    {
        EUnitType.EHero => new HeroEntityView(Take(model)),
        EUnitType.EWild or EUnitType.EGuard or EUnitType.EScarecrow => new GuardEntityView(Take(model)),
        EUnitType.ETower => new TowerEntityView(Take(model)),
        EUnitType.EBase => new MainBaseEntityView(Take(model)),
        EUnitType.EArtificialGun or EUnitType.ESummon1 => new ArtificialGunEntityView(Take(model)),
        EUnitType.EAtkTower => new AtkTowerEntityView(Take(model)),
        EUnitType.ENatual => new NatualEntityView(),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "错误的单位类型, 不应出现"),
    };

    public IPetView CreatePetView(int petSkinId) => new PetView(Take(PetModel(petSkinId)));

    private static UnitModel PetModel(int skinId) => new(TableBattleTool.GetPetSkinDataById(skinId)?.LowPolygonModel ?? 0);

    private void Keep(UnitModel model, Node? node)
    {
        // Counted even when no node came, so that a failed model cannot hold IsLoaded back.
        _waitsFor--;
        if (node is null) return;
        if (!_ready.TryGetValue(model.ResourceId, out Queue<Node>? queue)) _ready[model.ResourceId] = queue = new Queue<Node>();
        queue.Enqueue(node);
    }

    /// <summary>Monsters come later and more than once: their models are copied when they are born.</summary>
    private Node? Take(UnitModel model)
    {
        if (model.IsNone) return null;
        if (model.InMap) return MobaGameSys.instance.MapRoot.Find(model.Path!);
        Node? node = _ready.TryGetValue(model.ResourceId, out Queue<Node>? queue) && queue.Count > 0 ? queue.Dequeue() : Copy(model);
        // Queued nodes were switched off when they were loaded.
        node?.Active = true;
        return node;
    }

    private static Node? Copy(UnitModel model)
    {
        string? path = model.Path ?? AnalysisInTranslate.GetResourcePath(model.ResourceId);
        Node? node = BResources.Load<Template>(path)?.Copy();
        node?.PutInto(MobaGameSys.instance.ModelRoot);
        return node;
    }
}
