using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    /// <summary>For a hero whom the player doesn't own a fresh record, which nobody keeps.</summary>
    public HeroClientInfo GetHeroInfoByID(int id) => m_HeroInfoDic.GetValueOrDefault(id) ?? new HeroClientInfo(id, GetHeroCommonSkinID(id));

    /// <summary>Those whom the player can choose, in the order of the list.</summary>
    public IEnumerable<int> OwnHeroes => showIDList.Where(IsHeroUnlock);

    public bool IsHeroUnlock(int heroID) => m_HeroInfoDic.TryGetValue(heroID, out HeroClientInfo? hero) && (hero.timeLimit == 0 || IsRunning(hero.timeLimit));

    public bool IsHeroSkinUnlock(int heroID, int skinID) => IsHeroUnlock(heroID) && m_HeroInfoDic[heroID].skinList.Contains(skinID)
        && (!m_TimeLimitItem.TryGetValue(skinID, out int end) || IsRunning(end));

    public bool IsPublicTowerSkinUnlock(int skinID) => m_PublicTowerSkinList.Contains(skinID);

    /// <summary>Whether the player has a skin that only this hero's tower can wear.</summary>
    public bool IsTowerSkinUnlock(int heroID, int skinID) => IsHeroUnlock(heroID) && m_HeroInfoDic[heroID].towerSkinList.Contains(skinID);

    /// <param name="heroID">0 asks for nobody in particular.</param>
    public bool IsHeroTowerSkinUnlock(int skinID, int heroID) =>
        IsPublicTowerSkinUnlock(skinID) ? heroID == 0 || IsHeroUnlock(heroID) : IsTowerSkinUnlock(heroID, skinID);

    public int GetCurHeroSkinID(int heroID) => GetHeroInfoByID(heroID).curSkinID;

    public int GetCurTowerSkinID(int heroID) => GetHeroInfoByID(heroID).curTowerSkinID;

    /// <summary>The text of the worn skin's name.</summary>
    public int GetCurHeroName(int id) => GetSkinNameID(GetCurHeroSkinID(id));

    /// <summary>The fragments that the next level takes, or -1.</summary>
    public int GetMaxFragment(int id) => NextLevel(id)?.Debris ?? -1;

    /// <summary>The gold that the next level takes, or -1.</summary>
    public int GetConsumeGold(int heroID) => NextLevel(heroID) is { } level ? Prices.Of(level) : -1;

    public bool CanUpgradeHero(int heroID) => CanUpgradeHero(heroID, out _, out _, out _, out _);

    /// <param name="lvEnough">There is a next level.</param>
    public bool CanUpgradeHero(int heroID, out bool frgEnough, out bool goldEnough, out bool isUnlock, out bool lvEnough)
    {
        Herodebrisup? cost = NextLevel(heroID);
        isUnlock = IsHeroUnlock(heroID);
        frgEnough = GetHeroInfoByID(heroID).frg >= (cost?.Debris ?? -1);
        goldEnough = cost is null || Hub.mUserInfo.Gold >= Prices.Of(cost);
        lvEnough = cost is not null && cost.NextLevel != TopLevel;
        return lvEnough && frgEnough && goldEnough && isUnlock;
    }

    /// <summary>Attack, hit points, physical and magic defence and speed.</summary>
    /// <param name="level">0 for the hero's own.</param>
    public List<int> GetCurHeroAttr(int id, int level)
    {
        if (GetHeroConfigByID(id) is not { } hero) return [];
        int steps = Math.Max(0, (level > 0 ? level : GetHeroInfoByID(id).level) - 1);
        return
        [
            hero.Attack + steps * hero.AttackUpgrade, hero.Hp + steps * hero.HpUpgrade,
            hero.PhysicalDefense + steps * hero.PhysicalDefUpgrade, hero.MagicDefense + steps * hero.MagicDefUpgrade, hero.Speed,
        ];
    }

    /// <summary>Up to and with its last second.</summary>
    private static bool IsRunning(int end) => end >= Hub.mUserInfo.GetStampServerTime();

    private Herodebrisup? NextLevel(int heroID) =>
        SqliteHelper.DB.GetTableRuntime().Where("Level={0}", GetHeroInfoByID(heroID).level).ToSearch<Herodebrisup>().FirstOrDefault();
}
