/*
 * Asks the server for the rewards of activities and applies its answers. A request's reply is
 * dropped if its code is an error or the activity is no longer there. Otherwise the local activity
 * is changed first, what was won goes to obtainMgr, and Finish renews the reminder and runs the
 * callback. So a callback runs only after success. A change of the investment score can also come
 * unasked, through OnInvestScoreAdd.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Sign-in, daily luck and investment.</summary>
public sealed partial class ActivityMgr
{
    private const int NothingToTake = 91500115;

    /// <param name="index">The pieces from 1, then the boxes.</param>
    public void ReqGetSignSevenAward(int activityID, int index, Action? callback = null)
    {
        // An activity that isn't there gives null, which also differs from true, so nothing is
        // asked for.
        if (Get<ClientSignSevenInfo>(activityID)?.CanTake(index) != true) return;
        Gateway.Request<s2c_info_activity_sign7GetAward>(new c2s_info_activity_sign7GetAward { Id = activityID, PicIndex = index }, reply =>
        {
            // The activity is looked up again, since it may have gone or been replaced while the
            // answer was on its way.
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientSignSevenInfo>(reply.Id) is not { } sign) return;
            sign.Take(reply.PicIndex);
            // The index counts from 1 and the list from 0: index 1 takes awardList[0].
            Obtain(sign.awardList[reply.PicIndex - 1]);
            Finish(sign, callback);
        });
    }

    /// <summary>
    /// Nothing is checked before asking; the server decides whether there is a draw.
    /// </summary>
    public void ReqDailyLuckAward(int activityID, Action? callback = null) => Gateway.Request<s2c_info_activity_dailyLuckGetAward>(
        new c2s_info_activity_dailyLuckGetAward { Id = activityID }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientDailyLuck>(reply.Id) is not { } luck) return;
            luck.Draw();
            // Either item may be missing from the reply. When both are there, they are handed over
            // one after the other, not as one gain.
            if (reply.NormalItem is { } normal) Obtain(normal);
            if (reply.BigItem is { } big) Obtain(big);
            Finish(luck, callback);
        });

    public void ReqActivityInvest(int activityID, Action? callback = null) => Gateway.Request<s2c_info_activity_invest>(
        new c2s_info_activity_invest { Id = activityID }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientDeposit>(reply.Id) is not { } deposit) return;
            // The reply holds the whole score, so it replaces the old one and isn't added to it.
            deposit.myScore = reply.Score;
            Finish(deposit, callback);
        });

    public void ReqGetInvestDiamond(int activityID, int index, Action? callback = null) => Gateway.Request<s2c_info_activity_getInvestDiamond>(
        new c2s_info_activity_getInvestDiamond { Id = activityID, Index = index }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientDeposit>(reply.Id) is not { } deposit) return;
            deposit.Take(reply.Index);
            // Unlike the sign-in index, this one counts from 0 and is used as it is.
            ObtainDiamonds(deposit.Returns[reply.Index].Diamonds);
            Finish(deposit, callback);
        });

    public void ReqGetInvestAllDiamond(int activityID, Action? callback = null)
    {
        if (Get<ClientDeposit>(activityID) is not { } fund) return;
        // With nothing to take, the player is told at once; the server isn't asked and the
        // callback doesn't run.
        if (!fund.CanGetReward())
        {
            Popups.Toast(NothingToTake);
            return;
        }
        Gateway.Request<s2c_info_activity_getInvestAllDiamond>(new c2s_info_activity_getInvestAllDiamond { Id = activityID }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientDeposit>(activityID) is not { } deposit) return;
            // The reply names what was taken and the sum of diamonds, so neither is worked out
            // here.
            deposit.TakeAll(reply.Get);
            ObtainDiamonds(reply.GetDiamond);
            Finish(deposit, callback);
        });
    }

    private static void ObtainDiamonds(int count)
    {
        // A count of 0 or less would otherwise announce a gain of nothing.
        if (count > 0) Obtain(new Ibag { Id = Goods.Diamonds, Num = count });
    }

    private static void Obtain(params IEnumerable<Ibag> items)
    {
        ObtainInfo obtained = new();
        foreach (Ibag item in items) obtained.Add(item.Id, item.Num);
        Hub.obtainMgr.AddObtainItem(obtained, false);
    }

    /// <summary>
    /// Call it after the activity has been changed, so that the reminder is set from its new state
    /// and the callback finds that state too.
    /// </summary>
    private void Finish(ClientActivity activity, Action? callback)
    {
        SetRemind(activity);
        callback?.Invoke();
    }

    private void OnInvestScoreAdd(s2c_onInvestScoreAdd added)
    {
        if (Get<ClientDeposit>(added.Id) is not { } deposit) return;
        // This too is the new total: a push with score 30 makes it 30, whatever it was before.
        deposit.myScore = added.Score;
        SetRemind(deposit);
    }
}
