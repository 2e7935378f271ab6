using Valley.Foundation;

namespace Valley.Client;

/// <summary>How the player can come by what he lacks: numbers that <see cref="WaysToGet"/> knows.</summary>
public sealed partial class ChooseHeroMgr
{
    public List<int> WayGetHero(int skinid) => SqliteHelper.DB.FindRow<Heroskin>(skinid)?.Access ?? [];

    /// <summary>A tower's look that has no way of its own comes with the hero.</summary>
    public List<int> WayGetTower(int towerSkin, int heroID) =>
        (SqliteHelper.DB.FindRow<Personpagodaskin>(towerSkin)?.Access ?? SqliteHelper.DB.FindRow<Publicpagodaskin>(towerSkin)?.Access) is { Count: > 0 } ways
            ? ways
            : WayGetHero(GetHeroCommonSkinID(heroID));
}
