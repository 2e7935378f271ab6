namespace Valley.Battle;

/// <summary>How a skill aims, turns its unit, and fires.</summary>
public partial class BaseSkillCtrl
{
    /// <summary>The direction of an aim angle, of length 1000: measured from the facing with which the unit was born.</summary>
    public SVector3 AimDirection(int angle) => TurnedForward(angle).normalizedXz;

    /// <summary>As the rotation leaves it: some skills measure their places along this one.</summary>
    protected SVector3 TurnedForward(int angle) => SQuaternion.AngleAxis(angle, SVector3.up) * Master.BornForward;

    /// <summary>The place of an aim: a share of the cast distance along the direction.</summary>
    protected SVector3 AimPoint(SVector3 direction, int range) =>
        Master.LogicPos + direction * SkillDistance / 1000 * range / 1000;

    /// <summary>The place at the full cast distance along the direction.</summary>
    protected SVector3 FarPoint(SVector3 direction) => Master.LogicPos + direction * SkillDistance / 1000;

    /// <summary>Turns the unit to the aim of the running cast and answers that direction.</summary>
    protected SVector3 FaceAim(bool immediately = false)
    {
        SVector3 aim = AimDirection(Angle);
        Master.SetForward(aim, immediately);
        return aim;
    }

    protected void FaceUnit(BaseEntity target, bool immediately) =>
        Master.SetForward((target.LogicPos - Master.LogicPos).normalizedXz, immediately);

    /// <summary>A shot from the attack point straight to a place.</summary>
    protected void FireAt(SVector3 place, SVector3 forward, Action<BaseBulletObjEntity, List<BaseEntity>> onHit,
        Action<BaseBulletObjEntity>? onEnd = null)
    {
        if (Fire(EBulletObjType.EBulletForward, GetRealAtkPos(), forward, onHit, onEnd) is BulletForwardObj bullet)
            bullet.SetTargetPos(place);
    }

    /// <summary>A shot from the attack point that follows a unit.</summary>
    protected void FireAt(BaseEntity? target, Action<BaseBulletObjEntity, List<BaseEntity>> onHit)
    {
        if (Fire(EBulletObjType.EBulletTarget, GetRealAtkPos(), Master.LogicForward, onHit) is BulletTargetObj bullet)
            bullet.SetTarget(target);
    }

    /// <summary>The same, but it leaves the caster toward the unit, wherever the caster looks.</summary>
    protected void FireToward(BaseEntity target, Action<BaseBulletObjEntity, List<BaseEntity>> onHit)
    {
        SVector3 way = (target.LogicPos - Master.LogicPos).normalizedXz;
        if (Fire(EBulletObjType.EBulletTarget, GetRealAtkPos(), way, onHit) is BulletTargetObj bullet) bullet.SetTarget(target);
    }

    /// <summary>Without a handler of its own for the end, the bullet is let go when it ends.</summary>
    protected BaseBulletObjEntity? Fire(EBulletObjType kind, SVector3 from, SVector3 forward,
        Action<BaseBulletObjEntity, List<BaseEntity>>? onHit, Action<BaseBulletObjEntity>? onEnd = null)
    {
        BaseBulletObjEntity? bullet = BulletManager.instance.Create(kind, this, from, forward);
        if (bullet is null) return null;
        if (onHit is not null) bullet.SignalSet.HitTargetsSignal.AddListener(onHit);
        bullet.SignalSet.BulletEndSignal.AddListener(onEnd ?? DropBullet);
        return bullet;
    }

    /// <summary>Hears nothing more of the bullet, not even of whom it touches in the frame of its end.</summary>
    protected static void DropBullet(BaseBulletObjEntity bullet)
    {
        bullet.SignalSet.Clear();
        BulletManager.instance.DestroyBullet(bullet);
    }

    /// <summary>Hurts whom the bullet hits first, and ends it there.</summary>
    protected void HurtAndEnd(BaseBulletObjEntity bullet, List<BaseEntity> targets)
    {
        if (targets.Count == 0) return;
        OnHurtTarget(targets);
        bullet.End();
    }
}
