namespace Valley.BattleView;

/// <summary>The map itself has no body.</summary>
public sealed class NatualEntityView() : BaseEntityView(null);
