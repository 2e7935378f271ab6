/*
 * Keeps the player's profile and the three sets of things he can choose from: portraits, frames
 * and kill banners. Enter replaces the whole profile, while the win push updates it in place and
 * the other push unlocks a single piece. Pages read personalDateInfo directly and learn of changes
 * through the signals; LooksChanged is raised by the picker pages, not here.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's profile: how his battles went, and what others see of him.</summary>
public sealed class PersonalDateMgr : LobbyManager
{
    /// <summary>
    /// Has to count as over from the start, or the first renaming would be turned away.
    /// </summary>
    private PendingRequest _renaming = PendingRequest.None;

    public PersonalDateMgr()
    {
        // The functions look up personalDateInfo at each call, so the three choices go on working
        // after Enter has put a new profile in its place. The ids of the table, in contrast, are
        // copied once, here.
        Head = new Choice(1, "PersonalDate/head/head", () => personalDateInfo.unlockHead, () => Settings.newhead,
            SqliteHelper.DB.GetTable<Portrait>().Select(row => row.Id), id => personalDateInfo.headAt = id);
        Frame = new Choice(2, "PersonalDate/head/manifestation", () => personalDateInfo.unlockFrame, () => Settings.newframe,
            SqliteHelper.DB.GetTable<Portraitframe>().Select(row => row.Id), id => personalDateInfo.frameAt = id);
        Broadcast = new Choice(3, "PersonalDate/manifestation", () => personalDateInfo.unlockBroadcast, () => Settings.newbroadcast,
            SqliteHelper.DB.GetTable<Ingameperformance>().Select(row => row.Id), id => personalDateInfo.broadcastAt = id);
        killBroadcastMgr.ChosenStyle = () => personalDateInfo.broadcastAt;
    }

    /// <summary>His portrait, its frame, or how his kills are told.</summary>
    public LobbySignal LooksChanged { get; } = new();

    public LobbySignal NameChanged { get; } = new();

    public LobbySignal<s2c_onWinInfo> TrophiesChanged { get; } = new();

    public PersonalDateInfo personalDateInfo { get; private set; } = new();

    public Choice Head { get; }

    public Choice Frame { get; }

    public Choice Broadcast { get; }

    private static LocalSettingData Settings => GameDataManager.Inst.LocalSetting.DataObj;

    /// <param name="done">After a success.</param>
    public void SendMsg_ChangedName(string name, Action done)
    {
        // Enter asks as well as a button, and what follows the first name must not begin twice.
        if (!_renaming.IsOver) return;
        _renaming = Gateway.Request<s2c_info_role_changeNickname>(new c2s_info_role_changeNickname { Nickname = name }, reply =>
        {
            // After a refusal the name stays as it was and done is not called.
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            // Comes before done, because done redraws the name from here.
            Hub.mUserInfo.Nickname = name;
            done();
            NameChanged.Dispatch();
        });
    }

    public override void Enter(s2c_connector_main_enter entry)
    {
        roleInfo role = entry.Role;
        personalDateInfo = new PersonalDateInfo
        {
            accounts = role.UidCode,
            unlockHead = [.. role.HeadIdArr],
            unlockFrame = [.. role.FrameIdArr],
            unlockBroadcast = [.. role.ShowIdArr],
            headAt = role.HeadInfo?.HeadId ?? 0,
            frameAt = role.HeadInfo?.FrameId ?? 0,
            broadcastAt = role.HeadInfo?.ShowId ?? 0,
        };
        // Comes after the new profile is in place, as it fills in the scores and battle figures of
        // that object. A missing WinInfo sets the battle figures to 0.
        personalDateInfo.Take(role.Score, role.MaxScore, role.WinInfo);
        // Drops the marks of pieces that this profile does not have. IsUnlocked reads the new
        // lists, so this has to come last.
        foreach (Choice choice in (Choice[])[Head, Frame, Broadcast]) choice.New.Forget(id => !choice.IsUnlocked(id));
    }

    [Push("网络消息:")]
    private void OnWinInfo(s2c_onWinInfo push)
    {
        // Stored before the signal goes out, so listeners find the new figures in the profile.
        personalDateInfo.Take(push.Score, push.MaxScore, push.WinInfo);
        TrophiesChanged.Dispatch(push);
    }

    [Push("网络消息:")]
    private void OnGetHeadInfoRes(s2c_onGetHeadInfoRes push)
    {
        Choice[] choices = [Head, Frame, Broadcast];
        // Here Type is a place in the array: 0 is a portrait, 1 a frame, 2 a banner. The cast
        // turns -1 into 4294967295, so one comparison rejects negative and too large types alike.
        if ((uint)push.Type < (uint)choices.Length) choices[(int)push.Type].Unlock(push.Id);
    }
}

public sealed partial class UserNetData
{
    public PersonalDateMgr personalDateMgr => Get<PersonalDateMgr>();
}
