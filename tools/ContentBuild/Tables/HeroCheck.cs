using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The lobby reads how strong a hero begins from one table, the battle from another.</summary>
internal static class HeroCheck
{
    public static IEnumerable<Fault> Run(TableSet tables)
    {
        Dictionary<int, Heroattribute> inBattle = tables.Rows<Heroattribute>().Where(row => row.Level == 1).ToDictionary(row => row.HeroId);
        foreach (TableRow row in tables.Rows(typeof(Hero)))
        {
            Hero hero = (Hero)row.Record;
            if (!inBattle.TryGetValue(hero.Id, out Heroattribute? first)) continue;
            if (hero.Hp != first.Hp) yield return row.Fault(nameof(hero.Hp), $"{nameof(Heroattribute)} begins with {first.Hp}");
            if (hero.Attack != first.Attack) yield return row.Fault(nameof(hero.Attack), $"{nameof(Heroattribute)} begins with {first.Attack}");
        }
    }
}
