/*
 * Keeps the badges of the heroes in step with the saved settings and with what the player owns.
 * AddRedEvent registers the badges, CountMarks sets them and drops outdated marks, and the other
 * methods update single ones after a change. The mark of a new hero lives in HeroNewList, those of
 * his things in the lists behind _new, while the upgrade badge is worked out from CanUpgradeHero
 * and not stored.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every hero has badges: one for a level that can be had now, the others for new things not looked at yet.</summary>
public sealed partial class ChooseHeroMgr
{
    /// <summary>
    /// Upgrade and HeroNew are just badges. The other four are also keys of _new, so New throws for
    /// the first two.
    /// </summary>
    public const string Upgrade = "Upgrade", HeroNew = "HeroNew", HeroSkinNew = "HeroSkinNew", HeroTowerNew = "HeroTowerNew",
        HeroVoiceNew = "HeroVoiceNew", HeroPhizNew = "HeroPhizNew";

    /// <summary>By the kind of the things.</summary>
    private readonly Dictionary<string, OwnedMarks> _new = new()
    {
        [HeroSkinNew] = new(hero => BadgeOf(hero, HeroSkinNew), () => Settings.DataObj.HeroSkinNewDic),
        [HeroTowerNew] = new(hero => BadgeOf(hero, HeroTowerNew), () => Settings.DataObj.HeroTowerNewDic),
        [HeroVoiceNew] = new(hero => BadgeOf(hero, HeroVoiceNew), () => Settings.DataObj.HeroVoiceNewDic),
        [HeroPhizNew] = new(hero => BadgeOf(hero, HeroPhizNew), () => Settings.DataObj.HeroPhizNewDic),
    };

    private static LocalSetting Settings => GameDataManager.Inst.LocalSetting;

    /// <summary>
    /// Hero 7 and HeroNew give "7/HeroNew" below the hero window.
    /// </summary>
    public static BadgePath BadgeOf(int heroID, string leaf) => (Windows.ChooseHero, $"{heroID}/{leaf}");

    /// <summary>The new things of one kind that belong to a hero.</summary>
    public NewMarks New(string leaf, int heroID) => _new[leaf][heroID];

    public void ClearHeroMark(int heroID)
    {
        // Without a mark there is nothing to save or redraw.
        if (!Settings.DataObj.HeroNewList.Remove(heroID)) return;
        Settings.Save();
        ShowHeroMark(heroID);
    }

    private void AddRedEvent()
    {
        foreach (int hero in showIDList)
            foreach (string leaf in (string[])[Upgrade, HeroNew, .. _new.Keys]) Hub.redPointMgr.RegisterRedPoint(BadgeOf(hero, leaf));
    }

    private void CountMarks()
    {
        foreach (int hero in showIDList)
        {
            SetRemind(hero);
            ShowHeroMark(hero);
            // Forget drops what its test accepts, so the marks that stay are those of things the
            // hero has.
            New(HeroSkinNew, hero).Forget(skin => !IsHeroSkinUnlock(hero, skin));
            New(HeroTowerNew, hero).Forget(skin => !IsHeroTowerSkinUnlock(skin, hero));
            New(HeroVoiceNew, hero).Forget(voice => !GetHeroInfoByID(hero).voiceList.Contains(voice));
            New(HeroPhizNew, hero).Forget(face => !GetHeroInfoByID(hero).phizList.Contains(face));
        }
    }

    private void MarkHero(int heroID)
    {
        if (Settings.DataObj.HeroNewList.Contains(heroID)) return;
        Settings.DataObj.HeroNewList.Add(heroID);
        Settings.Save();
        // AddRedEvent covers the heroes of showIDList, so the badge is registered here for a hero
        // outside it too.
        Hub.redPointMgr.RegisterRedPoint(BadgeOf(heroID, HeroNew));
        ShowHeroMark(heroID);
    }

    /// <summary>
    /// Needs both the saved mark and the hero himself: a mark for a hero who isn't unlocked stays
    /// in the list but shows nothing.
    /// </summary>
    private void ShowHeroMark(int heroID) =>
        Hub.redPointMgr.SetRedPointNum(BadgeOf(heroID, HeroNew), IsHeroUnlock(heroID) && Settings.DataObj.HeroNewList.Contains(heroID));

    private void SetRemind(int heroID)
    {
        // Heroes outside showIDList have no upgrade badge registered and are passed over.
        // MoneyChanged relies on this, as it goes through m_HeroInfoDic instead.
        if (showIDList.Contains(heroID)) Hub.redPointMgr.SetRedPointNum(BadgeOf(heroID, Upgrade), CanUpgradeHero(heroID));
    }

    private void MoneyChanged()
    {
        foreach (int hero in m_HeroInfoDic.Keys) SetRemind(hero);
    }
}
