/*
 * Keeps one UIObjectPool for each template path; the path is both the key and the place the
 * template is loaded from. Init fills the pools known beforehand, and GetObj makes a missing one
 * on first use. RecycleObj needs the path the node was taken with, so that it returns to its own
 * kind.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.BattleView;

/// <summary>Numbers, emotes and marks that come and go over the battle, by template path.</summary>
public sealed class BattleUIObjectPool
{
    public const string TEMPLATE_DAMGE = "MobaBattle/Windows/Damage";
    public const string RECOVER_DAMGE = "MobaBattle/Windows/Recover";
    public const string FACE_TEMPLATE = "MobaBattle/Windows/Face";
    public const string JINENG_FUZHU_001 = "Effect/BattleEffect/Scene/jineng_fuzhu_001";
    public const string JINENG_GONGJI_001 = "Effect/BattleEffect/Scene/jineng_gongji_001";
    public const string JINENG_FANGYU_001 = "Effect/BattleEffect/Scene/jineng_fangyu_001";

    private readonly Dictionary<string, UIObjectPool> _pools = [];

    /// <summary>Of the battle under way.</summary>
    public static BattleUIObjectPool instance => MobaGameSys.instance.Part<BattleUIObjectPool>();

    public void Init()
    {
        // The numbers are copies made up front, 35 in all, and no upper limit: an empty pool makes
        // further copies.
        InitPool(TEMPLATE_DAMGE, 10);
        InitPool(RECOVER_DAMGE, 10);
        InitPool(FACE_TEMPLATE, 6);
        InitPool(JINENG_FUZHU_001, 3);
        InitPool(JINENG_GONGJI_001, 3);
        InitPool(JINENG_FANGYU_001, 3);
    }

    public void InitPool(string path, int capacity)
    {
        if (BResources.Load<Template>(path) is not { } template)
        {
            BDebug.LogError($"[程序]: {nameof(BattleUIObjectPool)}池子初始化失败, 预制模板路径:{path}", LogType.UI);
            return;
        }
        UIObjectPool pool = new();
        pool.Init(template.Root, capacity);
        _pools.Add(path, pool);
    }

    public Node? GetObj(string path)
    {
        // A template that fails to load leaves no entry, so the caller gets null and the next call
        // loads again.
        if (!_pools.ContainsKey(path)) InitPool(path, 1);
        return _pools.TryGetValue(path, out UIObjectPool? pool) ? pool.GetObject() : null;
    }

    public void RecycleObj(string path, Node? obj)
    {
        if (obj is not null && _pools.TryGetValue(path, out UIObjectPool? pool)) pool.RecycleObject(obj);
    }
}
