using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every hero has badges: one for a level that can be had now, the others for new things not looked at yet.</summary>
public sealed partial class ChooseHeroMgr
{
    public const string Upgrade = "Upgrade", HeroNew = "HeroNew", HeroSkinNew = "HeroSkinNew", HeroTowerNew = "HeroTowerNew",
        HeroVoiceNew = "HeroVoiceNew", HeroPhizNew = "HeroPhizNew";

    private static LocalSetting Settings => GameDataManager.Inst.LocalSetting;

    /// <summary>The place of a hero's badge below the hero window.</summary>
    public static string BadgeOf(int heroID, string leaf) => $"{heroID}/{leaf}";

    /// <summary>The new things of one kind, by hero.</summary>
    public static Dictionary<string, List<int>> MarksOf(string leaf) => leaf switch
    {
        HeroSkinNew => Settings.DataObj.HeroSkinNewDic,
        HeroTowerNew => Settings.DataObj.HeroTowerNewDic,
        HeroVoiceNew => Settings.DataObj.HeroVoiceNewDic,
        HeroPhizNew => Settings.DataObj.HeroPhizNewDic,
        _ => throw new ArgumentOutOfRangeException(nameof(leaf), leaf, null),
    };

    public static bool IsNew(string leaf, int heroID, int id) => MarksOf(leaf).GetValueOrDefault(heroID.ToString())?.Contains(id) == true;

    /// <summary>The player has seen these things.</summary>
    public void ClearMarks(string leaf, int heroID, IReadOnlyCollection<int> seen)
    {
        if (seen.Count == 0 || !MarksOf(leaf).TryGetValue(heroID.ToString(), out List<int>? marks)) return;
        marks.RemoveAll(seen.Contains);
        if (marks.Count == 0) MarksOf(leaf).Remove(heroID.ToString());
        Settings.Save();
        Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, leaf), marks.Count);
    }

    public void ClearHeroMark(int heroID)
    {
        if (!Settings.DataObj.HeroNewList.Remove(heroID)) return;
        Settings.Save();
        Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, HeroNew), false);
    }

    private void AddRedEvent()
    {
        foreach (int hero in showIDList)
            foreach (string leaf in (string[])[Upgrade, HeroNew, HeroSkinNew, HeroTowerNew, HeroVoiceNew, HeroPhizNew])
                Hub.redPointMgr.RegisterRedPoint(Windows.ChooseHero, BadgeOf(hero, leaf));
    }

    /// <summary>Marks may be older than this login: what the player no longer has is not new to him.</summary>
    private void CountMarks()
    {
        foreach (int hero in showIDList)
        {
            SetRemind(hero);
            bool isNew = IsHeroUnlock(hero) && Settings.DataObj.HeroNewList.Contains(hero);
            Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(hero, HeroNew), isNew);
            KeepMarks(hero, HeroSkinNew, skin => IsHeroSkinUnlock(hero, skin));
            KeepMarks(hero, HeroTowerNew, skin => IsHeroTowerSkinUnlock(skin, hero));
            KeepMarks(hero, HeroVoiceNew, GetHeroInfoByID(hero).voiceList.Contains);
            KeepMarks(hero, HeroPhizNew, GetHeroInfoByID(hero).phizList.Contains);
        }
        Settings.Save();
    }

    private static void KeepMarks(int heroID, string leaf, Func<int, bool> isOwned)
    {
        List<int>? marks = MarksOf(leaf).GetValueOrDefault(heroID.ToString());
        marks?.RemoveAll(id => !isOwned(id));
        Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, leaf), marks?.Count ?? 0);
    }

    private static void MarkHero(int heroID)
    {
        if (Settings.DataObj.HeroNewList.Contains(heroID)) return;
        Settings.DataObj.HeroNewList.Add(heroID);
        Settings.Save();
        Hub.redPointMgr.RegisterRedPoint(Windows.ChooseHero, BadgeOf(heroID, HeroNew));
        Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, HeroNew), true);
    }

    private static void AddMark(string leaf, int heroID, int id)
    {
        if (IsNew(leaf, heroID, id)) return;
        if (!MarksOf(leaf).TryGetValue(heroID.ToString(), out List<int>? marks)) MarksOf(leaf)[heroID.ToString()] = marks = [];
        marks.Add(id);
        Settings.Save();
        // Things that belong to no known hero have no badge yet.
        Hub.redPointMgr.RegisterRedPoint(Windows.ChooseHero, BadgeOf(heroID, leaf));
        Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, leaf), marks.Count);
    }

    private void SetRemind(int heroID)
    {
        if (showIDList.Contains(heroID)) Hub.redPointMgr.SetRedPointNum(Windows.ChooseHero, BadgeOf(heroID, Upgrade), CanUpgradeHero(heroID));
    }

    private void MoneyChanged()
    {
        foreach (int hero in m_HeroInfoDic.Keys) SetRemind(hero);
    }
}
