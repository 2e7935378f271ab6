using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The gifts for those who top up.</summary>
public sealed class RechargeMgr : LobbyManager
{
    private readonly List<RechargeInfo> _rechargeInfos = [.. SqliteHelper.DB.GetTable<Firstrecharge>().Select(row => new RechargeInfo(row))];

    public RechargeMgr() => Hub.redPointMgr.RegisterRedPoint(Windows.Recharge);

    public LobbySignal<List<RechargeInfo>> GiftsChanged { get; } = new();

    /// <summary>Those that the player has not taken yet. One bit of his record stands for each.</summary>
    public List<RechargeInfo> usableList => _rechargeInfos.FindAll(gift => (Hub.mUserInfo.Guide & 1 << gift.id) == 0);

    /// <summary>How many the activities show a tab for. The operator keeps it closed; who has a claim still gets his gift.</summary>
    public int InfoCount() => 0;

    public void Confirm(int id, Action? callback = null) => Gateway.Request<s2c_info_role_getFirstChargeAward>(
        new c2s_info_role_getFirstChargeAward { Id = id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code) || _rechargeInfos.Find(gift => gift.id == id) is not { } taken) return;
            Hub.mUserInfo.Guide |= 1 << id;
            callback?.Invoke();
            Hub.obtainMgr.AddObtainItem(taken.awards, taken.num);
            GiftsChanged.Dispatch(usableList);
        });

    public override void Enter(s2c_connector_main_enter entry)
    {
        Hub.mUserInfo.Charge = entry.Role.Charge;
        GiftsChanged.Dispatch(usableList);
    }
}

public sealed partial class UserNetData
{
    public RechargeMgr rechargeMgr => Get<RechargeMgr>();
}
