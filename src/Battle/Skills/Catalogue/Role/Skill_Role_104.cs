/*
 * The target is chosen at the start of the cast and shot at later. Init reads the container first,
 * because both AddBuffInfo calls use its rows.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that follows the unit whose type stands first in the row.</summary>
[Skill((int)ESkillType.E104)]
public sealed class Skill_Role_104(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private BaseEntity? _target;

    public override void Init()
    {
        ReadContainer();
        AddBuffInfo(buffInfo1);
        AddBuffInfo(buffInfo2);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        List<BaseEntity> found = FindTargets(Angle, Range);
        // Types at positions 0 and 2 give -2, so the first one leads; equals keep the order in
        // which they were found.
        StableSort.Sort(found, (a, b) => TargetPrioritys.IndexOf((int)a.UnitType) - TargetPrioritys.IndexOf((int)b.UnitType));
        _target = found.Count > 0 ? found[0] : null;
        if (_target is null) CastEnd();
        else FaceUnit(_target, false);
    }

    public override void CastOutSkill()
    {
        FireAt(_target, HurtAndEnd);
        base.CastOutSkill();
    }
}
