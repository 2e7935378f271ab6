using CsMsg;

namespace Valley.Client;

/// <summary>Lucky wheel and market.</summary>
public sealed partial class ActivityMgr
{
    /// <summary>One turn of the wheel at a time, whichever button asks for it.</summary>
    private PendingRequest _turn = PendingRequest.None;

    /// <param name="callback">Gets the places on which the wheel stops. It also announces the prizes.</param>
    public PendingRequest ReqTurnTable(int id, bool isTen, Action<IReadOnlyList<int>> callback)
    {
        if (!_turn.IsOver) return _turn;
        return _turn = Gateway.Request<s2c_info_activity_turnTableGetAward>(new c2s_info_activity_turnTableGetAward { Id = id, Is10 = isTen }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientLuckyWheel>(id) is not { } wheel) return;
            wheel.Turn(reply.IndexArr);
            SetRemind(wheel);
            callback(reply.IndexArr);
        });
    }

    /// <summary>What it costs leaves the bag with a push.</summary>
    public void ReqExchange(int activityID, int exchangeID, Action? callback = null) => Gateway.Request<s2c_info_activity_exchangeActivity>(
        new c2s_info_activity_exchangeActivity { Id = activityID, IdIndex = exchangeID }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientExchange>(activityID) is not { } market) return;
            // The list may have come anew since the request.
            if (market.Offers.FirstOrDefault(known => known.exchangeID == exchangeID) is not { } offer) return;
            offer.time++;
            Obtain(offer.getList);
            Finish(market, callback);
        });

    public void ReqExchangeTask(int activityID, int taskID, Action? callback = null) => Gateway.Request<s2c_info_activity_exchangeTaskGetAward>(
        new c2s_info_activity_exchangeTaskGetAward { Id = activityID, IdIndex = taskID }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || Get<ClientExchange>(activityID) is not { } market) return;
            if (market.Tasks.FirstOrDefault(known => known.id == taskID) is not { } task) return;
            task.Claim();
            Obtain(task.awardList);
            Finish(market, callback);
        });

    [Push("//?OnExchangeTaskChanged ")]
    private void OnExchangeTaskChanged(s2c_onExchangeTaskChanged push)
    {
        if (Get<ClientExchange>(push.Id) is not { } market) return;
        foreach (Ibag progress in push.List) market.Tasks.FirstOrDefault(task => task.id == progress.Id)?.Advance(progress.Num);
        SetRemind(market);
        MarketTasksChanged.Dispatch();
    }
}
