using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    /// <summary>The pose that the skin strikes when it is shown.</summary>
    public int GetMovement(int skinID) => SqliteHelper.DB.FindRow<Heroskin>(skinID) is { } skin
        ? SqliteHelper.DB.FindRow<Heroanimation>(skin.Animation)?.Show ?? 0
        : 0;

    public int GetHeroCamp(int id) => GetHeroConfigByID(id)?.Camp ?? -1;
}

public sealed partial class HeroClientInfo
{
    /// <summary>The points within the current grade.</summary>
    public int GetCurProficiency()
    {
        int points = proficiency;
        foreach (int step in Steps())
        {
            if (points < step) break;
            points -= step;
        }
        return points;
    }
}
