using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Owns the bullets of a battle. They move in the order in which they were made.</summary>
public sealed class BulletManager : ILogicFrame
{
    private readonly List<BaseBulletObjEntity> _bullets = [];
    private readonly List<BaseBulletObjEntity> _removeBullets = [];

    public static BulletManager instance => MobaGameSys.instance.Bullets;

    /// <summary>The bullets in flight, for whoever checks the battle against another one.</summary>
    public IReadOnlyList<BaseBulletObjEntity> Bullets => _bullets;

    /// <summary>A bullet of this kind, or null when there is no such kind. Its own set-up call comes next.</summary>
    public BaseBulletObjEntity? Create(EBulletObjType eBulletObjType, BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        BaseBulletObjEntity? bullet = Construct(eBulletObjType);
        if (bullet is null) return null;
        bullet.Init(baseSkillCtrl, sPos, sForward);
        _bullets.Add(bullet);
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
        int count = _bullets.Count;
        for (int i = 0; i < count; i++) Update(_bullets[i]);
        foreach (BaseBulletObjEntity bullet in _removeBullets) _bullets.Remove(bullet);
        _removeBullets.Clear();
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

    private static BaseBulletObjEntity? Construct(EBulletObjType bulletType) => bulletType switch
    {
        EBulletObjType.EBulletTarget => new BulletTargetObj(),
        EBulletObjType.EBulletForward => new BulletForwardObj(),
        EBulletObjType.EBulletCircleAoe => new BulletCircleAoeObj(),
        EBulletObjType.EBulletSurround => new BulletSurroundObj(),
        EBulletObjType.EBulletRectangleAoe => new BulletRectangleAoeObj(),
        _ => null,
    };
}
