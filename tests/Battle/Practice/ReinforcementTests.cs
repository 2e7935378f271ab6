/*
 * Compares a skill's scene with and without one reinforcement and puts the difference into words.
 * Each case plays the plain scene; for reinforcements 1 to 5 it plays the scene again in a fresh
 * PracticeField, and Difference sets the two sets of totals against each other. Reinforcement 0
 * lists the events of the plain scene instead. The expected text is compared as a whole, so a side
 * effect that nobody listed fails the case too.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>
/// In a row for reinforcement 1 to 5, a bare name is new, "no" marks one that is gone, and "more"
/// or "less" a total that rose or fell. What stayed equal is left out: 10006 with reinforcement 1
/// says only "no caster dies", so "caster hurt" kept its total.
/// </summary>
public class ReinforcementTests
{
    /// <summary>What a skill does by itself (0), and what each reinforcement adds to that, changes or takes away.</summary>
    [Theory]
    [InlineData(10001, 0, "first B1, first hurt")]
    [InlineData(10001, 1, "second B1, second hurt")]
    [InlineData(10001, 2, "more first B1")]
    [InlineData(10001, 3, "first R3, more first hurt")]
    [InlineData(10001, 4, "caster R4")]
    [InlineData(10001, 5, "first R5, more first hurt")]
    [InlineData(10002, 0, "enemy hurt")]
    [InlineData(10002, 1, "more enemy hurt")]
    [InlineData(10002, 2, "less enemy hurt")]
    [InlineData(10002, 3, "enemy R3")]
    [InlineData(10002, 4, "less cool-down")]
    [InlineData(10002, 5, "caster R5, more enemy hurt")]
    [InlineData(10003, 0, "enemy hurt")]
    [InlineData(10003, 1, "caster R1")]
    [InlineData(10003, 2, "enemy R2")]
    [InlineData(10003, 3, "more enemy hurt")]
    [InlineData(10003, 4, "caster R4, caster healed")]
    [InlineData(10003, 5, "enemy R5, more enemy hurt")]
    [InlineData(10004, 0, "enemy hurt, weak dies, weak hurt, weak returns")]
    [InlineData(10004, 1, "less other cool-down")]
    [InlineData(10004, 2, "enemy R2, weak R2")]
    [InlineData(10004, 3, "enemy R3, more enemy hurt, weak R3, more weak hurt")]
    [InlineData(10004, 4, "caster R4, more enemy hurt, more weak hurt")]
    [InlineData(10004, 5, "caster R5")]
    [InlineData(10005, 0, "enemy hurt")]
    [InlineData(10005, 1, "more enemy hurt")]
    [InlineData(10005, 2, "caster R2, caster healed")]
    [InlineData(10005, 3, "more enemy hurt")]
    [InlineData(10005, 4, "enemy R4")]
    [InlineData(10005, 5, "more enemy hurt")]
    [InlineData(10006, 0, "caster dies, caster hurt")]
    [InlineData(10006, 1, "no caster dies")]
    [InlineData(10006, 2, "caster R2, caster healed, more caster hurt")]
    [InlineData(10006, 3, "caster R3")]
    [InlineData(10006, 4, "caster R4")]
    [InlineData(10006, 5, "enemy R5")]
    [InlineData(10007, 0, "enemy hurt")]
    [InlineData(10007, 1, "more enemy hurt")]
    [InlineData(10007, 2, "enemy R2, more enemy hurt")]
    [InlineData(10007, 3, "enemy R3")]
    [InlineData(10007, 4, "caster R4, less cool-down")]
    [InlineData(10007, 5, "enemy R5")]
    [InlineData(20001, 0, "caster dies, caster hurt, caster returns, enemy dies, enemy hurt")]
    [InlineData(20001, 1, "more caster hurt, more health limit after nine, more health limit after the return")]
    [InlineData(20001, 2, "more health limit after the return")]
    [InlineData(20001, 3, "more health limit after one")]
    [InlineData(20001, 4, "friend R4")]
    [InlineData(20001, 5, "more attack")]
    [InlineData(20002, 0, "first B1, first hurt")]
    [InlineData(20002, 1, "caster R1, more first hurt")]
    [InlineData(20002, 2, "caster R2, friend R2")]
    [InlineData(20002, 3, "beside B1, beside hurt")]
    [InlineData(20002, 4, "first R4, more first hurt")]
    [InlineData(20002, 5, "caster R5")]
    [InlineData(20003, 0, "")]
    [InlineData(20003, 1, "caster healed")]
    [InlineData(20003, 2, "caster R2")]
    [InlineData(20003, 3, "more health limit")]
    [InlineData(20003, 4, "caster R4")]
    [InlineData(20003, 5, "more magic defence")]
    [InlineData(20004, 0, "caster R1, caster R3, caster hurt")]
    [InlineData(20004, 1, "no caster R1")]
    [InlineData(20004, 2, "caster R2")]
    [InlineData(20004, 3, "no caster R3")]
    [InlineData(20004, 4, "enemy R4")]
    [InlineData(20004, 5, "caster healed, more health")]
    [InlineData(20005, 0, "caster B1, caster hurt")]
    [InlineData(20005, 1, "more caster B1")]
    [InlineData(20005, 2, "more speed")]
    [InlineData(20005, 3, "caster R3")]
    [InlineData(20005, 4, "caster R4, caster healed")]
    [InlineData(20005, 5, "caster R5")]
    [InlineData(20006, 0, "caster buff 8000003, caster hurt, enemy hurt")]
    [InlineData(20006, 1, "enemy R1")]
    [InlineData(20006, 2, "less caster hurt")]
    [InlineData(20006, 3, "caster R3")]
    [InlineData(20006, 4, "enemy R4")]
    [InlineData(20006, 5, "less caster buff 8000003")]
    [InlineData(20007, 0, "caster B1, caster B2, caster healed, friend B1, friend B2, friend healed")]
    [InlineData(20007, 1, "caster R1, friend R1")]
    [InlineData(20007, 2, "caster R2")]
    [InlineData(20007, 3, "caster R3, friend R3")]
    [InlineData(20007, 4, "more caster B1, more caster B2, more caster healed, more friend B1, more friend B2, more friend healed")]
    [InlineData(20007, 5, "caster R5, friend R5")]
    public void EachReinforcementChangesWhatItSays(int tag, int reinforcement, string expected)
    {
        (string[] events, Dictionary<string, long> plain) = Play(tag, []);
        // Case 0 shows only what the field saw. Values that a scene measured, such as "cool-down",
        // take part in the comparison alone, which is why they turn up in no row for 0.
        string actual = reinforcement == 0 ? string.Join(", ", events) : Difference(plain, Play(tag, [reinforcement]).All);
        Assert.Equal(expected, actual);
    }

    /// <summary>
    /// Both results are copied out before the field is disposed, so the second scene cannot alter
    /// the first one's numbers.
    /// </summary>
    private static (string[] Events, Dictionary<string, long> All) Play(int tag, int[] reinforcements)
    {
        using PracticeField field = new(tag, reinforcements, null, SmallBattle.Element(ETileType.EBorn, 12, 1, -30000, 0, ECamp.EBlue));
        // The field holds only the caster at this point; the scene of this tag has to place the
        // others, learn the skill and cast it.
        BattleSkillScenes.Play(field, tag);
        // ToDictionary throws on a duplicate key, so a scene may not measure under a name that the
        // field notes itself, such as "enemy hurt".
        return ([.. field.Seen.Keys], field.Seen.Concat(field.Measured).ToDictionary());
    }

    /// <summary>
    /// Sorts by the bare name before the prefix is added, with capitals before small letters. From
    /// "enemy hurt" 100 to "enemy R3" 50 and "enemy hurt" 120 comes "enemy R3, more enemy hurt".
    /// Totals are sums, so "more" may mean harder hits or more of them. A name that is new counts
    /// even with the value 0.
    /// </summary>
    private static string Difference(Dictionary<string, long> plain, Dictionary<string, long> reinforced) =>
        string.Join(", ", plain.Keys.Union(reinforced.Keys).Order(StringComparer.Ordinal).Select(key =>
            (plain.TryGetValue(key, out long before), reinforced.TryGetValue(key, out long after)) switch
            {
                (false, _) => key,
                (_, false) => "no " + key,
                _ => after > before ? "more " + key : after < before ? "less " + key : "",
            }).Where(change => change.Length > 0));
}
