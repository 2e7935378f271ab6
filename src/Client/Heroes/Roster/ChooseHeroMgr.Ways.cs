using Valley.Foundation;

namespace Valley.Client;

/// <summary>How the player can come by what he lacks: numbers that <see cref="WaysToGet"/> knows.</summary>
public sealed partial class ChooseHeroMgr
{
    private const int HeroCard = (int)ItemType.RoleExperienceCard, SkinCard = (int)ItemType.SkinExperienceCard;

    public List<int> WayGetHero(int skinid)
    {
        List<int> ways = [.. SqliteHelper.DB.FindRow<Heroskin>(skinid)?.Access ?? []];
        if (TrialCard(skinid) > 0) ways.Add(WaysToGet.Trial);
        return ways;
    }

    /// <summary>A tower's look that has no way of its own comes with the hero.</summary>
    public List<int> WayGetTower(int towerSkin, int heroID) =>
        (SqliteHelper.DB.FindRow<Personpagodaskin>(towerSkin)?.Access ?? SqliteHelper.DB.FindRow<Publicpagodaskin>(towerSkin)?.Access) is { Count: > 0 } ways
            ? ways
            : WayGetHero(GetHeroCommonSkinID(heroID));

    /// <summary>The card in the player's bag that lends him this skin, or -1. A hero is lent with his default skin.</summary>
    public int TrialCard(int skin)
    {
        const int heroes = (int)ItemOwner.Hero;
        return MRskin(skin) == skin
            ? Hub.BagMgr.ExperienceCard(HeroCard, GetHeroIDByHeroSkinID(skin), heroes)
            : Hub.BagMgr.ExperienceCard(SkinCard, skin, heroes);
    }
}
