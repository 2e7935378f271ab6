namespace Valley.Client;

/// <summary>The texts of the hero windows.</summary>
public static class ChooseHeroConst
{
    public const int OwnedHeroes = 90500101;

    /// <summary>Told to a player who wants to use a hero of somebody else.</summary>
    public const int NotOwned = 90500102;

    public const int Choose = 90500122, Carried = 90500132, LevelUp = 90500123, TopLevel = 90500131, CanLevelUp = 90500133, FragmentsNeeded = 90500134, Mastery = 90500139;

    /// <summary>By occupation, from 1.</summary>
    public static readonly int[] occupationName = [90500125, 90500126, 90500127, 90500128, 90500129];

    /// <summary>In the order of <see cref="ChooseHeroMgr.GetCurHeroAttr"/>.</summary>
    public static readonly int[] attrName = [90500115, 90500116, 90500117, 90500118, 90500119];
}
