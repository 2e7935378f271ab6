/*
 * Keeps one SceneObjectPool for each resource id. Init prepares the level-up flash, which has a
 * path instead of a table id; other ids get their pool from InitPool or from the first GetObj. A
 * taken node must go back through RecycleObj under the same key, or it would later be handed out
 * as another effect.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>Effects, shots and things that lie on the map, by resource id.</summary>
public sealed class BattleObjectPool
{
    /// <summary>The flash of a hero who rises a level.</summary>
    public const int EFFECT_UPGRADE_01 = -100;

    private const string UpgradePath = "Effect/BattleEffect/Buff/eft_upgrade_01";

    private readonly Dictionary<int, SceneObjectPool> _pools = [];

    /// <summary>Of the battle under way.</summary>
    public static BattleObjectPool instance => MobaGameSys.instance.Part<BattleObjectPool>();

    public void Init() => InitPool(EFFECT_UPGRADE_01, UpgradePath, 6);

    public void InitPool(int key, string path, int capacity)
    {
        if (BResources.Load<Template>(path) is { } template) Add(key, template, capacity);
        else BDebug.LogError($"[策划]: 初始化对象池预制模板失败, 路径为id为[{path}]", LogType.UI);
    }

    public void InitPool(int key, int capacity)
    {
        if (AnalysisInTranslate.GetResourceObj(key) is Template template) Add(key, template, capacity);
        else BDebug.LogError($"[策划]: 初始化对象池预制模板失败, ResourceTration表id为[{key}]", LogType.UI);
    }

    public Node? GetObj(int key)
    {
        // If the template fails to load, no pool is stored: the result is null, and the next call
        // tries again.
        if (!_pools.ContainsKey(key)) InitPool(key, 1);
        return _pools.TryGetValue(key, out SceneObjectPool? pool) ? pool.GetObject() : null;
    }

    public void RecycleObj(int key, Node? obj)
    {
        if (obj is not null && _pools.TryGetValue(key, out SceneObjectPool? pool)) pool.RecycleObject(obj);
    }

    private void Add(int key, Template template, int capacity)
    {
        SceneObjectPool pool = new();
        pool.Init(template.Root, capacity);
        // Add throws on a key that is already there, so a key can be set up only once.
        _pools.Add(key, pool);
    }
}
