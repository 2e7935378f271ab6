using System.Globalization;

namespace Valley.Client;

/// <summary>The numbers of <see cref="ChooseHeroMgr.GetCurHeroAttr"/> as players read them.</summary>
public static class HeroAttributes
{
    private const int PhysicalDefence = 2, MagicDefence = 3, Speed = 4;
    private const decimal Thousandths = 1000, PerPercent = 10;

    /// <summary>Defences are percentages. Speeds are metres a second, and heroes differ by parts of one.</summary>
    public static string Words(int attribute, int value) => Write(attribute, Shown(attribute, value));

    /// <summary>What lies between two numbers as they are shown, so that they add up; empty when nothing does.</summary>
    public static string Gain(int attribute, int before, int after) =>
        Shown(attribute, after) - Shown(attribute, before) is > 0 and var gain ? "+" + Write(attribute, gain) : "";

    private static decimal Shown(int attribute, int value) => attribute switch
    {
        PhysicalDefence or MagicDefence => value / PerPercent,
        Speed => decimal.Round(value / Thousandths, 2),
        _ => decimal.Truncate(value / Thousandths),
    };

    private static string Write(int attribute, decimal shown) =>
        shown.ToString("0.##", CultureInfo.InvariantCulture) + (attribute is PhysicalDefence or MagicDefence ? "%" : "");
}
