using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Owns the bullets of a battle. They move in the order in which they were made.</summary>
public sealed class BulletManager : Singleton<BulletManager>, ILogicFrame
{
    private readonly List<BaseBulletObjEntity> m_bulletObjEntitys = [];
    private readonly List<BaseBulletObjEntity> removeBullets = [];
    private readonly Dictionary<EBulletObjType, Queue<BaseBulletObjEntity>> m_dicPool = [];

    /// <summary>The bullets in flight, for whoever checks the battle against another one.</summary>
    public IReadOnlyList<BaseBulletObjEntity> Bullets => m_bulletObjEntitys;

    public void Init()
    {
        m_bulletObjEntitys.Clear();
        removeBullets.Clear();
    }

    /// <summary>A bullet of this kind, or null when there is no such kind. Its own set-up call comes next.</summary>
    public BaseBulletObjEntity? Create(EBulletObjType eBulletObjType, BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        var bullet = GetBulletObj(eBulletObjType);
        if (bullet == null) return null;
        bullet.Init(baseSkillCtrl, sPos, sForward);
        m_bulletObjEntitys.Add(bullet);
        return bullet;
    }

    public void DestroyBullet(BaseBulletObjEntity bullet)
    {
        if (bullet.IsDestroy) return;
        bullet.DestroyBullet();
        removeBullets.Add(bullet);
    }

    public void OnLogicFrame()
    {
        var count = m_bulletObjEntitys.Count;
        for (var i = 0; i < count; i++) Update(m_bulletObjEntitys[i]);
        foreach (var bullet in removeBullets)
        {
            m_bulletObjEntitys.Remove(bullet);
            RecycleBullet(bullet);
        }
        removeBullets.Clear();
    }

    /// <summary>The end of a battle: every bullet tells its end once more.</summary>
    public void Clear()
    {
        for (var i = 0; i < m_bulletObjEntitys.Count; i++) m_bulletObjEntitys[i].End();
        m_bulletObjEntitys.Clear();
        removeBullets.Clear();
        m_dicPool.Clear();
    }

    private static void Update(BaseBulletObjEntity bullet)
    {
        try
        {
            bullet.OnLogicFrame();
        }
        catch (Exception fault)
        {
            Log.Error($"A bullet of kind {bullet.EBulletObjType} failed", fault);
        }
    }

    private BaseBulletObjEntity? GetBulletObj(EBulletObjType bulletType)
    {
        if (m_dicPool.TryGetValue(bulletType, out var pool) && pool.TryDequeue(out var idle)) return idle;
        return bulletType switch
        {
            EBulletObjType.EBulletTarget => new BulletTargetObj(),
            EBulletObjType.EBulletForward => new BulletForwardObj(),
            EBulletObjType.EBulletCircleAoe => new BulletCircleAoeObj(),
            EBulletObjType.EBulletSurround => new BulletSurroundObj(),
            EBulletObjType.EBulletRectangleAoe => new BulletRectangleAoeObj(),
            _ => null,
        };
    }

    private void RecycleBullet(BaseBulletObjEntity bullet)
    {
        bullet.Reset();
        if (!m_dicPool.TryGetValue(bullet.EBulletObjType, out var pool))
            m_dicPool[bullet.EBulletObjType] = pool = new Queue<BaseBulletObjEntity>();
        pool.Enqueue(bullet);
    }
}
