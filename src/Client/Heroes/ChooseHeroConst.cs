namespace Valley.Client;

/// <summary>The texts of the hero windows.</summary>
public static class ChooseHeroConst
{
    public const int NotOwned = 90500102;

    /// <summary>By occupation, from 1.</summary>
    public static readonly int[] occupationName = [90500125, 90500126, 90500127, 90500128, 90500129];

    /// <summary>In the order of <see cref="ChooseHeroMgr.GetCurHeroAttr"/>.</summary>
    public static readonly int[] attrName = [90500115, 90500116, 90500117, 90500118, 90500119];
}
