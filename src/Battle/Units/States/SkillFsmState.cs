/*
 * Breaks the skill off on leaving; without force, only InControl gets past a skill that
 * CanBreakSkill won't release.
 */
namespace Valley.Battle;

public sealed class SkillFsmState : BaseFsmState
{
    public override EFsmStateType StateType => EFsmStateType.Skill;

    public override void OnExit() => Master.UnitSkill.BreakSkill();

    public override bool CanExit(BaseFsmState nextFsmState) =>
        nextFsmState.StateType == EFsmStateType.InControl || Master.UnitSkill.CanBreakSkill();
}
