/*
 * Sends the player's choices about heroes to the server and enters the outcome in the roster. The
 * requests for hero, level and skins change nothing until the reply comes; a failed code ends the
 * handler there, and after success the values are taken from the reply, not from the arguments.
 * Emotes and voices go the other way: their slots are written before the request leaves.
 */
using CsMsg;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    private const int LevelUpSound = 40002;

    /// <param name="callback">Only after success.</param>
    public void ReqSelectHero(int id, Action? callback = null) =>
        Gateway.Request<s2c_info_role_heroChoose>(new c2s_info_role_heroChoose { HeroId = id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            // Set before the signal and the callback, so both find the new hero in m_HeroID.
            m_HeroID = reply.HeroId;
            HeroChosen.Dispatch(m_HeroID);
            callback?.Invoke();
        });

    /// <summary>Fragments and gold are taken by pushes of their own.</summary>
    public void ReqUpgradeHero(int id) =>
        Gateway.Request<s2c_info_role_heroLvUp>(new c2s_info_role_heroLvUp { HeroId = id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            GetHeroInfoByID(reply.HeroId).level = reply.Lv;
            UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.HeroLevelUp)?.Show(new[] { reply.HeroId, reply.Lv });
            LevelRaised.Dispatch((reply.HeroId, reply.Lv));
            // Comes after the new level is stored, since NextLevel finds the cost by the level in
            // the record.
            SetRemind(reply.HeroId);
            InterfaceSound.Play(LevelUpSound);
        });

    public void ReqEquipHeroSkin(int heroId, int skinId) => Gateway.Request<s2c_info_role_heroSkinChoose>(
        new c2s_info_role_heroSkinChoose { HeroId = heroId, SkinId = skinId }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            InterfaceSound.Play(InterfaceSound.Worn);
            GetHeroInfoByID(reply.HeroId).curSkinID = reply.SkinId;
            // OnHeroSkinChoosed writes the same field but sends HeroChosen instead.
            SkinChosen.Dispatch((reply.HeroId, reply.SkinId));
        });

    public void ReqEquipTowerSkin(int heroId, int skinId) => Gateway.Request<s2c_info_role_heroTowerSkinChoose>(
        new c2s_info_role_heroTowerSkinChoose { HeroId = heroId, TowerSkinId = skinId }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            InterfaceSound.Play(InterfaceSound.Worn);
            GetHeroInfoByID(reply.HeroId).curTowerSkinID = reply.TowerSkinId;
            TowerSkinChosen.Dispatch((reply.HeroId, reply.TowerSkinId));
        });

    /// <summary>Sends the changed slots. The roster has them already, unless it has come anew after a lost link.</summary>
    public void ReqPhizeAndVoice(int id, PhizeVoiceCookie cookie)
    {
        c2s_info_role_heroFaceVoiceSet request = new() { HeroId = id };
        foreach (int slot in cookie.operation)
        {
            // Enter replaces the records, so a window may have edited one that the roster has
            // dropped; this writes the slot into the current one. Slots must lie from 0 to 5, or
            // the array throws. Changed slots 1 and 4 give a request with two entries.
            PhizeAndVoice filled = GetHeroInfoByID(id).phizeAndVoiceArray[slot] = cookie.info[slot];
            request.Arr.Add(new roleInfo.Types.IfaceVoice { Index = slot, Face = filled.phizID, Voice = filled.voiceID });
        }
        // Only the code is looked at; the slots stay as written above, whatever it says.
        Gateway.Request<s2c_info_role_heroFaceVoiceSet>(request, reply => ErrCodeMgr.CodeIsTrue(reply.Code));
    }
}
