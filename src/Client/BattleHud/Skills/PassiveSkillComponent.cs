namespace Valley.Client;

/// <summary>A passive skill that is offered.</summary>
public sealed class PassiveSkillComponent : SkillOption;
