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
            if (!inBattle.TryAdd((level.HeroId, level.Level), level)) yield return row.Fault(nameof(level.Level), $"level {level.Level} of hero {level.HeroId} stands twice");
        }
        foreach (TableRow row in tables.Rows(typeof(Hero)))
        {
            Hero hero = (Hero)row.Record;
            Heroattribute? first = inBattle.GetValueOrDefault((hero.Id, 1));
            if (first is null) yield return row.Fault(nameof(hero.Id), $"{nameof(Heroattribute)} has no level 1 of this hero");
            else if (hero.Hp != first.Hp) yield return row.Fault(nameof(hero.Hp), $"{nameof(Heroattribute)} begins with {first.Hp}");
            else if (hero.Attack != first.Attack) yield return row.Fault(nameof(hero.Attack), $"{nameof(Heroattribute)} begins with {first.Attack}");
        }
    }
}
