namespace Valley.Client;

/// <summary>The map itself has no body.</summary>
public sealed class NatualEntityView() : BaseEntityView(null);
