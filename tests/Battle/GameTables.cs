using Valley.Tests.Battle;

[assembly: AssemblyFixture(typeof(GameTables))]

namespace Valley.Tests.Battle;

/// <summary>Every test of the battle fights with the numbers of the real tables.</summary>
public sealed class GameTables
{
    public GameTables() => BuiltContent.OpenTables();
}
