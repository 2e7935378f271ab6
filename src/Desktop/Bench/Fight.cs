/*
 * Plays battles on the worker threads, which return whole numbers filed under the names of
 * figures, and prints a summary of each figure. Most are means, first over all battles and then
 * for each person, whose figures carry the person's name as a prefix.
 */
using System.Globalization;
using Valley.Battle;

namespace Valley.Desktop;

/// <summary>Prints whether there is a fight in the battles of three against three.</summary>
internal static class Fight
{
    public const string Name = "fight";

    /// <summary>
    /// Divisors from the stored whole numbers to the printed unit. Times are in milliseconds, so
    /// 754000 prints as 12.6 min; shares and counts are in thousandths, so 437 prints as 43.7 % and
    /// 2500 as 2.5 a battle.
    /// </summary>
    private const double Minute = 60000, Second = 1000, Percent = 10, Piece = 1000;

    public static int Run(Options options)
    {
        int battles = options.Battles ?? FightBench.Battles;
        ILookup<string, int> figures = Workers.Run((part, parts) => FightBench.Play(battles, part, parts));
        // Sorted for the median and the longest below. An even count takes the upper of the two
        // middle values, and without any battle the indexing throws.
        int[] lengths = [.. figures["length"].Order()];
        Print("length", lengths[lengths.Length / 2] / Minute, "min");
        Print("longest", lengths[^1] / Minute, "min");
        PrintMean("captures", Piece, "a battle");
        PrintMean("first-capture", Percent, "%");
        PrintMean("contact", Percent, "%");
        PrintMean("alone", Second, "s");
        PrintMean("first-tower", Minute, "min");
        PrintMean("first-blow", Minute, "min on a base");
        PrintMean("undefended", Piece, "a battle");
        PrintMean("sieges", Piece, "until a base falls");
        PrintMean("siege", Second, "s together");
        PrintMean("last-siege", Second, "s from its first blow to the fall");
        PrintMean("defended", Percent, "% of them");
        PrintMean("first-meeting", Second, "s");
        PrintMean("heap", Percent, "%");
        foreach (string person in FightBench.People)
        {
            PrintMean($"{person}.wins", Percent, "%");
            PrintMean($"{person}.length", Minute, "min");
            PrintMost($"{person}.length", Minute, "min");
            foreach (string share in (string[])["way", "fighting", "dead", "company"]) PrintMean($"{person}.{share}", Percent, "%");
            PrintMean($"{person}.deaths", Piece, "a battle");
            PrintMean($"{person}.others-deaths", Piece, "a battle");
            PrintMean($"{person}.idle", Second, "s");
            PrintMost($"{person}.idle", Second, "s");
        }

        return 0;

        // A figure that never occurred has no values and prints as 0.
        void PrintMean(string figure, double unit, string name) => Print(figure, figures[figure].DefaultIfEmpty().Average() / unit, name);

        // Unlike the mean, this throws when the figure has no values.
        void PrintMost(string figure, double unit, string name) => Print($"{figure}.most", figures[figure].Max() / unit, name);
    }

    private static void Print(string figure, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Name}.{figure} {value:0.#} {unit}"));
}
