namespace Valley.Battle;

/// <summary>How somebody plays who isn't the machine.</summary>
/// <param name="Talent">Null for one who does nothing at all.</param>
/// <param name="Nerve">
/// He has plans of his own, and drops them to go home when less than so many thousandths of his life are left. Without it he
/// does what the machine would.
/// </param>
internal sealed record Person(string Name, int Trophies, ScriptedTalent? Talent, int? Nerve = null)
{
    public static readonly IReadOnlyList<Person> All =
    [
        new("newcomer", 0, ScriptedTalent.Newcomer),
        new("middling", 300, new ScriptedTalent(9, IsExperienced: false, Misses: 35), Nerve: 200),
        new("clumsy", 0, new ScriptedTalent(28, IsExperienced: false, Misses: 70), Nerve: 0),
        new("absent", 0, null),
    ];

    public ScriptedHero? CreateScript(int uid, int seed) => Talent is null
        ? null
        : new ScriptedHero(uid, seed, Nerve is { } nerve ? new PersonsPlans(new SeededRandom(seed), nerve).Choose : null, Talent);
}
