using System.Globalization;
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The `ItemType` of an item.</summary>
internal enum ItemKind
{
    Skin = 1,
    Hero = 2,
    Money = 3,
    Fragments = 4,
    UnitTrial = 5,
    SkinTrial = 6,
    GoldCard = 7,
    Face = 8,
    Portrait = 10,
    Chest = 12,
    Frame = 13,
    Voice = 14,
    TurretSkin = 15,
    Pet = 16,
}

/// <summary>How cells that name items are to be read.</summary>
internal static class Goods
{
    public const int Gold = 30100107, Diamonds = 30200108;
    public const int ForHero = 1, ForPet = 2;

    private const int UsedAtOnce = 1, UsedInBag = 2;
    private const string UntilDate = "2", HoursInBag = "3", Duration = "4";

    public static ItemKind Kind(this Item item) => (ItemKind)item.ItemType;

    public static bool IsUsedAtOnce(this Item item) => item.AutoItem == UsedAtOnce;

    public static bool IsUsedInBag(this Item item) => item.AutoItem == UsedInBag;

    /// <summary>What the item is about: the last value but for fragments, whose last value is an amount.</summary>
    public static int Subject(this Item item) => item.ItemTypeValue[item.ItemTypeValue.Count == 1 ? 0 : 1];

    public static bool IsForHero(this Item item) => item.ItemTypeValue[0] == ForHero;

    /// <summary>How long a trial lasts.</summary>
    public static int TrialSeconds(this Item item) =>
        item.Indate.Split('#') is [Duration, var hours] ? int.Parse(hours, CultureInfo.InvariantCulture) * Seconds.PerHour : Seconds.PerDay;

    public static bool IsExpired(this Item item, int obtained, int now) => item.Indate.Split('#') switch
    {
        [HoursInBag, var hours] => obtained + int.Parse(hours, CultureInfo.InvariantCulture) * Seconds.PerHour < now,
        [UntilDate, var date] => new DateTimeOffset(DateTime.Parse(date, CultureInfo.InvariantCulture)).ToUnixTimeSeconds() <= now,
        _ => false,
    };

    /// <summary>What stands in two cells: the goods and how many of each.</summary>
    public static IEnumerable<Ibag> Things(List<int> goods, List<int> counts) => goods.Zip(counts, (id, count) => new Ibag { Id = id, Num = count });
}
