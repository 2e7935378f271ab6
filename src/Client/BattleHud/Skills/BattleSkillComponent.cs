namespace Valley.Client;

/// <summary>A battle skill, or a reinforcement of it, that is offered.</summary>
public sealed class BattleSkillComponent : SkillOption;
