using System.Globalization;

namespace Valley.Client;

/// <summary>The numbers of <see cref="ChooseHeroMgr.GetCurHeroAttr"/> as players read them.</summary>
public static class HeroAttributes
{
    private const int PhysicalDefence = 2, MagicDefence = 3, Speed = 4;
    private const int Thousandths = 1000;
    private const float PerPercent = 10;

    /// <summary>Defences are percentages. Speeds are metres a second, and heroes differ by parts of one.</summary>
    public static string Words(int attribute, int value) => attribute switch
    {
        PhysicalDefence or MagicDefence => (value / PerPercent).ToString(CultureInfo.InvariantCulture) + "%",
        Speed => (value / (float)Thousandths).ToString("0.##", CultureInfo.InvariantCulture),
        _ => (value / Thousandths).ToString(),
    };
}
