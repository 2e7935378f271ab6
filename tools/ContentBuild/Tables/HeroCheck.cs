/*
 * Compares the values a hero starts with in its Hero row with those of its level 1 row in
 * Heroattribute. Run first indexes all levels by hero and level, then walks the heroes against
 * that index, so the first loop must be complete before the second begins.
 */
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The lobby reads how strong a hero begins from one table, the battle from another.</summary>
internal static class HeroCheck
{
    public static IEnumerable<Fault> Run(TableSet tables)
    {
        Dictionary<(int Hero, int Level), Heroattribute> inBattle = [];
        foreach (TableRow row in tables.Rows(typeof(Heroattribute)))
        {
            Heroattribute level = (Heroattribute)row.Record;
            // The first of two equal levels stays in the index and is the one compared below; the
            // later one is only reported.
            if (!inBattle.TryAdd((level.HeroId, level.Level), level)) yield return row.Fault(nameof(level.Level), $"level {level.Level} of hero {level.HeroId} stands twice");
        }
        foreach (TableRow row in tables.Rows(typeof(Hero)))
        {
            Hero hero = (Hero)row.Record;
            Heroattribute? first = inBattle.GetValueOrDefault((hero.Id, 1));
            if (first is null)
            {
                yield return row.Fault(nameof(hero.Id), $"{nameof(Heroattribute)} has no level 1 of this hero");
                // Without a level 1 there is nothing to compare, so the hero gets this one fault.
                continue;
            }
            (string Column, int Here, int InBattle)[] repeated =
            [
                (nameof(hero.Hp), hero.Hp, first.Hp),
                (nameof(hero.Attack), hero.Attack, first.Attack),
                (nameof(hero.AttackSpeed), hero.AttackSpeed, first.AttackSpeed),
                (nameof(hero.Speed), hero.Speed, first.Speed),
                (nameof(hero.PhysicalDefense), hero.PhysicalDefense, first.PhysicalDefense),
                (nameof(hero.MagicDefense), hero.MagicDefense, first.MagicDefense),
            ];
            // Each differing column gets its own fault: Hp 500 here and 520 there is reported at
            // Hp as "begins with 520".
            foreach ((string column, int here, int there) in repeated)
                if (here != there) yield return row.Fault(column, $"{nameof(Heroattribute)} begins with {there}");
        }
    }
}
