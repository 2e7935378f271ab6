using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Owns the bullets of a battle. They move in the order in which they were made.</summary>
public sealed class BulletManager : Singleton<BulletManager>, ILogicFrame
{
    private readonly List<BaseBulletObjEntity> _bulletObjEntitys = [];
    private readonly List<BaseBulletObjEntity> _removeBullets = [];
    private readonly Dictionary<EBulletObjType, Queue<BaseBulletObjEntity>> _dicPool = [];

    /// <summary>The bullets in flight, for whoever checks the battle against another one.</summary>
    public IReadOnlyList<BaseBulletObjEntity> Bullets => _bulletObjEntitys;

    public void Init()
    {
        _bulletObjEntitys.Clear();
        _removeBullets.Clear();
    }

    /// <summary>A bullet of this kind, or null when there is no such kind. Its own set-up call comes next.</summary>
    public BaseBulletObjEntity? Create(EBulletObjType eBulletObjType, BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        var bullet = GetBulletObj(eBulletObjType);
        if (bullet == null) return null;
        bullet.Init(baseSkillCtrl, sPos, sForward);
        _bulletObjEntitys.Add(bullet);
        return bullet;
    }

    public void DestroyBullet(BaseBulletObjEntity bullet)
    {
        if (bullet.IsDestroy) return;
        bullet.DestroyBullet();
        _removeBullets.Add(bullet);
    }

    public void OnLogicFrame()
    {
        var count = _bulletObjEntitys.Count;
        for (var i = 0; i < count; i++) Update(_bulletObjEntitys[i]);
        foreach (var bullet in _removeBullets)
        {
            _bulletObjEntitys.Remove(bullet);
            RecycleBullet(bullet);
        }
        _removeBullets.Clear();
    }

    /// <summary>The end of a battle: every bullet tells its end once more.</summary>
    public void Clear()
    {
        for (var i = 0; i < _bulletObjEntitys.Count; i++) _bulletObjEntitys[i].End();
        _bulletObjEntitys.Clear();
        _removeBullets.Clear();
        _dicPool.Clear();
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
        if (_dicPool.TryGetValue(bulletType, out var pool) && pool.TryDequeue(out var idle)) return idle;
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
        if (!_dicPool.TryGetValue(bullet.EBulletObjType, out var pool))
            _dicPool[bullet.EBulletObjType] = pool = new Queue<BaseBulletObjEntity>();
        pool.Enqueue(bullet);
    }
}
