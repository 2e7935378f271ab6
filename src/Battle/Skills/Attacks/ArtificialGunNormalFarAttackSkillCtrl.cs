/*
 * Chooses whom a hero's turret shoots at: the inherited search fills LstTargets, unseen units drop
 * out, and the rest are sorted, because the inherited cast takes the first entry.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The shot of a hero's turret.</summary>
[Skill((int)ESkillType.EArtificialGunNormalFarAttackSkill)]
public sealed class ArtificialGunNormalFarAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData)
    : MainBaseEntityFarAttackSkillCtrl(entity, skillInfoData)
{
    /// <summary>
    /// TargetType is built from this list too, so a type left out can't be targeted.
    /// </summary>
    private static readonly List<int> _order =
    [
        (int)EUnitType.EHero, (int)EUnitType.EArtificialGun, (int)EUnitType.ETower, (int)EUnitType.EBase,
        (int)EUnitType.EGuard, (int)EUnitType.EAtkTower, (int)EUnitType.EWild,
    ];

    protected override List<int> TargetOrder => _order;

    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        base.FindTargets(angle, range);
        KeepSeenTargets();
        SortTargets();
        return LstTargets;
    }

    protected override void TurnTo(BaseEntity target) => FaceUnit(target, true);
}
