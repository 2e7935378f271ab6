/*
 * The grenade flies to the place aimed at when the cast began. A touch merely ends the bullet; the
 * burst itself is in OnBulletEnd, so a touch and an untouched arrival share one path.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A grenade: it bursts at whom it touches, or at the aimed place.</summary>
[Skill((int)ESkillType.E114)]
public sealed class Skill_Role_114(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private SVector3 _forward;
    private SVector3 _center;

    public override void Init()
    {
        ReadColumns(1);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        _forward = FaceAim(true);
        _center = AimPoint(_forward, Range);
    }

    public override void CastOutSkill()
    {
        FireAt(_center, _forward, OnHitTargets, OnBulletEnd);
        base.CastOutSkill();
    }

    private static void OnHitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        // A report without units leaves the grenade flying.
        if (units.Count > 0) bullet.End();
    }

    private void OnBulletEnd(BaseBulletObjEntity bullet)
    {
        SVector3 middle = bullet.CurPos;
        List<BaseEntity> targets = TakeTargetsAround(middle);
        if (buffInfo1 is { } row)
        {
            List<BaseEntity> near = ListPool<BaseEntity>.Get();
            near.AddRange(targets);
            // The buff has its own radius, so a pooled copy is narrowed and the full list stays
            // for the damage.
            near.RemoveAll(unit => !unit.Overlaps(middle, row.HaloRadius));
            GiveBuff(near, row);
            ListPool<BaseEntity>.Recycle(near);
        }
        OnHurtTarget(targets);
        // Dropped last, after its position has been read and the burst is done.
        DropBullet(bullet);
    }
}
