using CsMsg;

namespace Valley.Client;

/// <summary>What the player asks of the server for his pets. The actions come only after a success.</summary>
public sealed partial class PetSelectUiMgr
{
    public void SendMsg_ChangePetId(int petid, Action? action = null) =>
        Gateway.Request<s2c_info_role_petChoose>(new c2s_info_role_petChoose { PetId = petid }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            m_PetID = petid;
            PetsChanged.Dispatch();
            action?.Invoke();
        });

    public void SendMsg_ChangedSkin(int petid, int skinid, Action? action = null) => Gateway.Request<s2c_info_role_petSkinChoose>(
        new c2s_info_role_petSkinChoose { PetId = petid, SkinId = skinid }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            InterfaceSound.Play(InterfaceSound.Worn);
            Info(petid).SelectSkin = skinid;
            TellSkins();
            action?.Invoke();
        });

    /// <summary>Fragments and gold are taken by pushes of their own.</summary>
    /// <param name="action">Told the pet and its new level.</param>
    public void SendMsg_ChangeLv(int petid, Action<int, int>? action = null) =>
        Gateway.Request<s2c_info_role_petLvUp>(new c2s_info_role_petLvUp { PetId = petid }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            Info(reply.PetId).Lv = reply.Lv;
            TellRoster();
            action?.Invoke(reply.PetId, reply.Lv);
        });
}
