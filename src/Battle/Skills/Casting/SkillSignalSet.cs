namespace Valley.Battle;

/// <summary>What one skill announces. The skill buttons follow its cool-down, state and indicator.</summary>
public sealed class SkillSignalSet
{
    public readonly Signal OnSkillCastOutSignal = new();
    public readonly Signal OnSkillEndSignal = new();
    public readonly Signal OnSkillBreakSignal = new();
    public readonly Signal OnEnterSkillCdSignal = new();
    public readonly Signal OnLeaveSkillCdSignal = new();
    public readonly Signal<int> OnUpdateSkillCdSignal = new();
    public readonly Signal<int> OnChangeSkillStateSignal = new();
    public readonly Signal<ESkillIndicatorType> OnChangeSkillIndicatorTypeSignal = new();
}
