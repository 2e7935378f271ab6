namespace Valley.Battle;

/// <summary>Where a scripted hero wants to be, how near, and what he means to strike there. Whoever hurries fights nobody on the way.</summary>
public readonly record struct ScriptedGoal(SVector3 Place, int Near, BaseEntity? Target = null, bool IsHurried = false);
