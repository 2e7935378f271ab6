using System.Globalization;

namespace Valley.Client;

/// <summary>The numbers of <see cref="ChooseHeroMgr.GetCurHeroAttr"/> as players read them.</summary>
public static class HeroAttributes
{
    private const int PhysicalDefence = 2, MagicDefence = 3;
    private const int Thousandths = 1000;
    private const float PerPercent = 10;

    /// <summary>Defences are percentages, with one decimal if there is any.</summary>
    public static string Words(int attribute, int value) =>
        IsPercentage(attribute) ? (value / PerPercent).ToString(CultureInfo.InvariantCulture) + "%" : (value / Thousandths).ToString();

    public static bool IsPercentage(int attribute) => attribute is PhysicalDefence or MagicDefence;
}
