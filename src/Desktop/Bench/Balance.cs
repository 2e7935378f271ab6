using Valley.Battle;

namespace Valley.Desktop;

/// <summary>Prints how many of its battles each hero wins.</summary>
internal static class Balance
{
    public const string Name = "balance";

    public static int Run(Options options)
    {
        int battles = options.Battles ?? BalanceBench.BattlesOfAPair;
        if (options.Share?.Split('/') is not [var part, var parts]) return Lead(battles);
        BareBattle.Prepare();
        foreach ((string kind, string hero, bool hasWon) in BalanceBench.Play(battles, int.Parse(part), int.Parse(parts)))
            Console.WriteLine($"{kind}.{hero} {(hasWon ? 1 : 0)}");
        return 0;
    }

    private static int Lead(int battles)
    {
        if (Workers.Run(Name, battles) is not { } fights) return 1;
        foreach (IGrouping<string, int> hero in fights.OrderBy(hero => hero.Key, StringComparer.Ordinal))
            Console.WriteLine($"{Name}.{hero.Key} {100 * hero.Sum() / hero.Count()} %");
        return 0;
    }
}
