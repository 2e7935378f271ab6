using CsMsg;
using Valley.Foundation;
using static Valley.Client.AntiAddictionConst;

namespace Valley.Client;

/// <summary>
/// How long the player may play. The server decides; here a guest's time is shown, his name is registered, and play
/// ends when he is told so.
/// </summary>
public sealed class AntiAddictionMgr : LobbyManager
{
    private const int SecondsPerMinute = 60;

    public AntiAddictionMgr() => PlayBegun.AddListener(() => remainStamp = Hub.mUserInfo.GetStampServerTime() + leftMin * SecondsPerMinute);

    /// <summary>The player is in, and a guest's time runs.</summary>
    public LobbySignal PlayBegun { get; } = new();

    public LobbySignal PlayEnded { get; } = new();

    /// <summary>The player has registered his name.</summary>
    public bool isAuthentication { get; set; }

    /// <summary>What a guest has left when he comes in.</summary>
    public int leftMin { get; set; }

    /// <summary>When a guest's time ends, by the server's clock.</summary>
    public int remainStamp { get; private set; }

    /// <summary>There is no more play before the next login.</summary>
    public bool notPlay { get; private set; }

    public override void ResetData() => isAuthentication = notPlay = false;

    /// <param name="needCancelMatch">Also takes the player out of his team and its search for a battle.</param>
    public void SetPlayerNotPlay(bool needCancelMatch)
    {
        notPlay = true;
        PlayEnded.Dispatch();
        if (!needCancelMatch) return;
        if (Hub.netManager.GameNowState == GameState.InMatch) Hub.battleMatchingMgr.SendMsg_CancelMatch();
        Hub.MainSceneMgr.SendMsg_OutTeam();
    }

    public void ReqRoleIDCardSet(string name, string idcard, Action? registered) => Gateway.Request<s2c_info_role_idcardSet>(
        new c2s_info_role_idcardSet { Name = name, Idcard = idcard }, reply =>
        {
            if (!TakeAnswer(reply.Code)) return;
            registered?.Invoke();
            if (reply.Code != 0) EndPlay(reply.Code);
        });

    /// <returns>Whether the name is registered now; it may still be no time to play.</returns>
    public bool TakeAnswer(int code)
    {
        if (code == NameRefused)
        {
            Popups.Say(code);
            return false;
        }
        if (code is not (0 or TimeToRest or DayUsedUp)) return ErrCodeMgr.CodeIsTrue(code);
        isAuthentication = true;
        Popups.Toast(word_11);
        return true;
    }

    /// <summary>Only a registered name lets a guest go on. The clock of the main scene and the server may both find it out.</summary>
    public void EndGuestTime(bool needCancelMatch)
    {
        if (notPlay) return;
        SetPlayerNotPlay(needCancelMatch);
        Hub.MainSceneMgr.GuestTimeOver.Dispatch();
        Popups.Ask(GuestTimeUsedUp, () => AskForName(LogOut), LogOut);
    }

    public void AskForName(Action? refused = null) => new AntiAddictionInfo(
        form => ReqRoleIDCardSet(form.InputName, form.InputID, () =>
        {
            form.Hide();
            Hub.MainSceneMgr.NameRegistered.Dispatch();
        }),
        _ => refused?.Invoke()).Show();

    [Push]
    private void OnPlayTimeLimit(s2c_onPlayTimeLimit push)
    {
        switch (push.Code)
        {
            case TimeToRest or DayUsedUp or NotAllowedNow:
                EndPlay(push.Code);
                break;
            case GuestTimeUsedUp:
                EndGuestTime(needCancelMatch: false);
                break;
            default:
                ErrCodeMgr.CodeIsTrue(push.Code);
                break;
        }
    }

    private void EndPlay(int reason)
    {
        SetPlayerNotPlay(false);
        Popups.Say(reason, LogOut);
    }

    private static void LogOut() => Hub.netManager.LogOut2Chanel();
}

public sealed partial class UserNetData
{
    public AntiAddictionMgr AntiAddictionMgr => Get<AntiAddictionMgr>();
}
