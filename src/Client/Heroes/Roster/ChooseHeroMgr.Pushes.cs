/*
 * Brings the roster in line with what the server pushes about heroes, skins, emotes, voices and
 * trials. Handlers that send a signal change the roster first, so a listener that asks the roster
 * sees the new state. Where a push names only a thing, its hero is looked up by that thing's id.
 * For a hero missing from m_HeroInfoDic, GetHeroInfoByID returns a record that nobody keeps, so a
 * change written to it is lost.
 */
using CsMsg;
using static CsMsg.s2c_onAddTimeLimitItem.Types;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    /// <summary>
    /// The one kind of timed item that m_TimeLimitItem holds. Its keys are bare skin ids, so the
    /// handlers below and Enter filter by this kind.
    /// </summary>
    private const E_timeLimitItem HeroSkin = E_timeLimitItem.HeroSkin;

    [Push("//?OnGetHero ")]
    private void OnGetHero(s2c_onGetHero push)
    {
        int id = push.Hero.HeroId;
        // Must come before the sort, which puts unlocked heroes first and reads m_HeroInfoDic to
        // find them.
        SetHeroInfo(push.Hero);
        KeepSelection(SortShowIDList);
        MarkHero(id);
        HeroGained.Dispatch(id);
    }

    [Push("//?OnGetHeroSkin ")]
    private void OnGetHeroSkin(s2c_onGetHeroSkin push)
    {
        // The owner is the hero whose table row lists the skin, or -1 when none does.
        int skin = push.HeroSkinId, hero = GetHeroIDByHeroSkinID(skin);
        Add(GetHeroInfoByID(hero).skinList, skin);
        New(HeroSkinNew, hero).Add(skin);
        SkinGained.Dispatch((hero, skin));
    }

    /// <summary>The push tells how many there are now.</summary>
    [Push("//?OnGetHeroFragment ")]
    private void OnGetHeroFragment(s2c_onGetHeroPiece push)
    {
        GetHeroInfoByID(push.HeroId).frg = push.Num;
        FragmentsGained.Dispatch((push.HeroId, push.Num));
        SetRemind(push.HeroId);
    }

    /// <summary>
    /// Overwrites the total and sends no signal; GetProficiencyLevel works the grade out of it at
    /// each call.
    /// </summary>
    [Push("//?OnGetHeroExp ")]
    private void OnGetHeroExp(s2c_onGetHeroExp push) => GetHeroInfoByID(push.HeroId).proficiency = push.Exp;

    [Push("//?OnGetFace ")]
    private void OnGetFace(s2c_onGetFace push)
    {
        int face = push.FaceId;
        // Public emotes are kept once for all heroes; others go to their hero's record and are
        // also noted in HeroPhizNew.
        if (GetTotalPublicPhizIDList().Contains(face)) Add(m_PublicPhizList, face);
        else
        {
            int hero = GetHeroIDByPhizID(face);
            Add(GetHeroInfoByID(hero).phizList, face);
            New(HeroPhizNew, hero).Add(face);
        }
        EmoteGained.Dispatch(face);
    }

    [Push("//?OnGetVoice ")]
    private void OnGetVoice(s2c_onGetVoice push)
    {
        int voice = push.VoiceId;
        if (GetTotalPublicVoiceIDList().Contains(voice)) Add(m_PublicVoiceList, voice);
        else
        {
            int hero = GetHeroIDByVoiceID(voice);
            Add(GetHeroInfoByID(hero).voiceList, voice);
            New(HeroVoiceNew, hero).Add(voice);
        }
        VoiceGained.Dispatch(voice);
    }

    [Push("//?OnGetTowerSkin ")]
    private void OnGetTowerSkin(s2c_onGetTowerSkin push)
    {
        int skin = push.TowerSkinId, hero = GetHeroIDByTowerSkinID(skin);
        // A skin that the tower tables don't know fails this pattern too and lands in the public
        // list.
        if (GetTowerSkinInfo(skin) is { heroID: not TowerSkinInfo.Everybody })
        {
            Add(GetHeroInfoByID(hero).towerSkinList, skin);
            New(HeroTowerNew, hero).Add(skin);
        }
        else Add(m_PublicTowerSkinList, skin);
        TowerSkinGained.Dispatch((hero, skin));
    }

    /// <summary>The server has taken a hero away whose trial is over, and proposes another.</summary>
    [Push]
    private void OnHeroChoosed(s2c_onHeroChoosed push) => ReqSelectHero(push.HeroId);

    [Push]
    private void OnHeroSkinChoosed(s2c_onHeroSkinChoosed push)
    {
        GetHeroInfoByID(push.HeroId).curSkinID = push.SkinId;
        // Whoever shows the hero of the next battle looks at his skin again.
        HeroChosen.Dispatch(m_HeroID);
    }

    [Push("//?OnDelHeroSkin ")]
    private void OnDelHeroSkin(s2c_onDelHeroSkin push)
    {
        // Only the skin goes here; its end time leaves m_TimeLimitItem through OnDelTimeLimitItem.
        GetHeroInfoByID(push.HeroId).skinList.Remove(push.SkinId);
        SkinTrialChanged.Dispatch(push.SkinId);
    }

    [Push("//?OnHeroTimeLimitChanged ")]
    private void OnHeroTimeLimitChanged(s2c_onHeroTimeLimitChanged push)
    {
        GetHeroInfoByID(push.HeroId).timeLimit = push.TimeLimit;
        HeroTrialChanged.Dispatch(push.HeroId);
    }

    /// <summary>The skin itself comes next.</summary>
    [Push("//?OnAddTimeLimitItem ")]
    private void OnAddTimeLimitItem(s2c_onAddTimeLimitItem push)
    {
        // Sends no signal, because SkinGained follows with the skin. The time has to be there
        // first: IsHeroSkinUnlock takes a skin without an entry as having no end.
        if (push.T == HeroSkin) m_TimeLimitItem[push.Id] = push.Time;
    }

    [Push("//?OnUpdateTimeLimitItem ")]
    private void OnUpdateTimeLimitItem(s2c_onUpdateTimeLimitItem push)
    {
        if (push.T != HeroSkin) return;
        m_TimeLimitItem[push.Id] = push.Time;
        SkinTrialChanged.Dispatch(push.Id);
    }

    [Push("//?OnDelTimeLimitItem ")]
    private void OnDelTimeLimitItem(s2c_onDelTimeLimitItem push)
    {
        if (push.T != HeroSkin) return;
        m_TimeLimitItem.Remove(push.Id);
        SkinTrialChanged.Dispatch(push.Id);
    }

    /// <summary>The hero window goes on showing the same hero.</summary>
    private void KeepSelection(Action sort)
    {
        // selectIndex is a position, so the id is read before the sort and found again after it.
        // With heroes 1, 2, 3, none owned, and selectIndex 1, gaining hero 3 gives 3, 1, 2 and
        // selectIndex 2. Needs a valid selectIndex, or selectID throws.
        int shown = selectID;
        sort();
        selectIndex = showIDList.IndexOf(shown);
    }

    private static void Add(List<int> list, int id)
    {
        // Keeps a repeated push from listing the same id twice.
        if (!list.Contains(id)) list.Add(id);
    }
}
