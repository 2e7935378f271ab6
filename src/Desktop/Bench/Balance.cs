/*
 * Shares the battles among the worker threads, files each fight as 1 or 0 under its kind and hero,
 * and prints the percentage won.
 */
using Valley.Battle;

namespace Valley.Desktop;

/// <summary>Prints how many of its battles each hero wins.</summary>
internal static class Balance
{
    public const string Name = "balance";

    public static int Run(Options options)
    {
        int battles = options.Battles ?? BalanceBench.BattlesOfAPair;
        ILookup<string, int> fights = Workers.Run((part, parts) =>
            BalanceBench.Play(battles, part, parts).Select(static fight => ($"{fight.Kind}.{fight.Hero}", fight.HasWon ? 1 : 0)));
        // Whole-number division drops the fraction: 2 wins in 3 fights print as 66 %.
        foreach (IGrouping<string, int> hero in fights.OrderBy(hero => hero.Key, StringComparer.Ordinal))
            Console.WriteLine($"{Name}.{hero.Key} {100 * hero.Sum() / hero.Count()} %");
        return 0;
    }
}
