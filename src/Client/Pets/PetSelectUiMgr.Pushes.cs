/*
 * Applies what the server sends unasked to the state that the manager keeps in allPet,
 * experienceSkil and m_PetID. The handlers change that state first and then call TellRoster or
 * TellSkins, which recount the badges and dispatch a signal, so listeners read finished data.
 * OnAddTimeLimitItem alone stays silent and leaves the signal to the skin push.
 */
using CsMsg;
using static CsMsg.s2c_onAddTimeLimitItem.Types;

namespace Valley.Client;

public sealed partial class PetSelectUiMgr
{
    private const E_timeLimitItem PetSkin = E_timeLimitItem.PetSkin;

    [Push("网络消息:获得宠物:")]
    private void OnGetPet(s2c_onGetPet push)
    {
        int pet = push.Pet.PetId;
        // Asked before the record is replaced, since Unlock would then find the new one. A pet
        // whose trial ran out counts as new again.
        bool isNew = !Unlock(pet);
        allPet[pet] = new PetDate(push.Pet);
        if (isNew) NewPets.Add(pet);
        TellRoster();
    }

    [Push("网络消息:获得宠物皮肤:")]
    private void OnGetPetSkin(s2c_onGetPetSkin push)
    {
        List<int> owned = Info(push.PetId).skinList;
        if (owned.Contains(push.PetSkinId) || !GetHeroInfoDic(push.PetId).Contains(push.PetSkinId)) return;
        owned.Add(push.PetSkinId);
        NewSkins[push.PetId].Add(push.PetSkinId);
        TellSkins();
    }

    /// <summary>The push tells how many there are now.</summary>
    [Push("网络消息:获得宠物碎片:")]
    private void OnGetPetPiece(s2c_onGetPetPiece push)
    {
        Info(push.PetId).lvAt = push.Num;
        TellRoster();
    }

    [Push("宠物体验时间更新")]
    private void OnPetTimeLimitChanged(s2c_onPetTimeLimitChanged push)
    {
        Info(push.PetId).timeLimit = push.TimeLimit;
        TellRoster();
    }

    /// <summary>The skin itself comes next.</summary>
    [Push]
    private void OnAddTimeLimitItem(s2c_onAddTimeLimitItem push)
    {
        if (push.T == PetSkin) experienceSkil[push.Id] = push.Time;
    }

    [Push]
    private void OnUpdateTimeLimitItem(s2c_onUpdateTimeLimitItem push)
    {
        if (push.T != PetSkin) return;
        experienceSkil[push.Id] = push.Time;
        TellSkins();
    }

    /// <summary>The skin is the player's for good now.</summary>
    [Push]
    private void OnDelTimeLimitItem(s2c_onDelTimeLimitItem push)
    {
        if (push.T != PetSkin) return;
        // HasSkin takes a skin without an end here as unlimited, so dropping the entry is enough
        // and skinList stays untouched.
        experienceSkil.Remove(push.Id);
        TellSkins();
    }

    /// <summary>The server has taken a pet away whose trial is over, and gives another.</summary>
    [Push("当前宠物选择,体验到期")]
    private void OnPetChoosed(s2c_onPetChoosed push)
    {
        m_PetID = push.PetId;
        TellRoster();
    }

    [Push]
    private void OnDelPetSkin(s2c_onDelPetSkin push)
    {
        experienceSkil.Remove(push.SkinId);
        Info(push.PetId).skinList.Remove(push.SkinId);
        TellSkins();
    }

    [Push]
    private void OnPetSkinChoosed(s2c_onPetSkinChoosed push)
    {
        Info(push.PetId).SelectSkin = push.SkinId;
        TellSkins();
    }

    private void TellRoster()
    {
        // Ownership may have changed, so Allpet is sorted before listeners of PetsChanged read it.
        SortShowIdList();
        SetRemind();
        PetsChanged.Dispatch();
    }

    private void TellSkins()
    {
        SetRemind();
        SkinsChanged.Dispatch();
    }
}
