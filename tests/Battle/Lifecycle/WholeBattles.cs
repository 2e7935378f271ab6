namespace Valley.Tests.Battle;

/// <summary>All who look at the whole battle share one: it takes longest.</summary>
[CollectionDefinition]
public sealed class WholeBattles : ICollectionFixture<WholeBattle>;
