using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The events of the lobby. The server decides which there are; the manager keeps one record for each.</summary>
public sealed partial class ActivityMgr : LobbyManager
{
    public const int word_11 = 91500127;

    private readonly Dictionary<int, ClientActivity> _activities = [];

    public ActivityMgr()
    {
        Hub.InvestScoreAdded.AddListener(OnInvestScoreAdd);
        Hub.BagMgr.BagChanged.AddListener(() => SetRemind(_activities.Values.OfType<ClientExchange>()));
        Hub.MoneyChanged.AddListener(() => SetRemind(_activities.Values.OfType<ClientDeposit>()));
        Hub.MainSceneMgr.MainSceneOpened.AddListener(() => ReqActivityGetList());
    }

    /// <summary>The player has come further in a task of the market.</summary>
    public LobbySignal MarketTasksChanged { get; } = new();

    /// <summary>The event on which the window is or will open; nothing for the first one.</summary>
    public int? m_CurActivity { get; set; }

    public override void ResetData() => _activities.Keys.ToList().ForEach(Remove);

    public void OpenUI()
    {
        m_CurActivity = null;
        UIManager.Inst.ShowWindow(Windows.CommonActivity);
    }

    /// <returns>False, with a word to the player, when it isn't open now.</returns>
    public bool OpenUIByActivityID(int activityID)
    {
        if (!GetActivityList().Exists(activity => activity.id == activityID))
        {
            Popups.Toast(word_11);
            return false;
        }
        m_CurActivity = activityID;
        UIManager.Inst.ShowWindow(Windows.CommonActivity);
        return true;
    }

    /// <summary>What is open now, the newest first.</summary>
    public List<ClientActivity> GetActivityList() =>
        [.. _activities.Values.Where(activity => activity.IsOpen).OrderByDescending(activity => activity.id)];

    public T? Get<T>(int id) where T : ClientActivity
    {
        if (_activities.GetValueOrDefault(id) is T activity) return activity;
        BDebug.Log($"未找到对应活动 id:{id} type:{typeof(T).Name}", LogType.UI);
        return null;
    }

    /// <summary>Asks only for what is new.</summary>
    /// <param name="callback">Runs when something was.</param>
    public void ReqActivityGetList(Action? callback = null)
    {
        c2s_info_activity_getList request = new();
        request.List.Add(_activities.Values.Select(
            activity => new c2s_info_activity_getList.Types.I_activityOne { Id = activity.id, Time = activity.signTime }));
        Gateway.Request<s2c_info_activity_getList>(request, reply =>
        {
            foreach (int id in reply.DelIds) Remove(id);
            if (reply.Changed is { } changed)
            {
                foreach (ClientActivity activity in RecordsOf(changed)) Add(activity);
                callback?.Invoke();
            }
            SetRemind(_activities.Values);
        });
    }

    /// <summary>Shows or hides the badges of these events.</summary>
    public void SetRemind(params IEnumerable<ClientActivity> activities)
    {
        // A page that closes at a logout still holds one that is gone.
        foreach (ClientActivity activity in activities.Where(activity => _activities.ContainsKey(activity.id)))
            foreach ((string name, int count) in activity.Waiting) Hub.redPointMgr.SetRedPointNum(BadgeOf(activity, name), activity.IsOpen ? count : 0);
    }

    private static BadgePath BadgeOf(ClientActivity activity, string name) =>
        (activity.BadgeWindow, name.Length == 0 ? $"{activity.id}" : $"{activity.id}/{name}");

    private static IEnumerable<ClientActivity> RecordsOf(s2c_info_activity_getList.Types.I_activityObj changed) =>
    [
        .. changed.Sign7.Select(info => new ClientSignSevenInfo(info)), .. changed.DailyLuck.Select(info => new ClientDailyLuck(info)),
        .. changed.InvestDiamond.Select(info => new ClientDeposit(info)), .. changed.TurnTable.Select(info => new ClientLuckyWheel(info)),
        .. changed.Exchange.Select(info => new ClientExchange(info)),
    ];

    private void Add(ClientActivity activity)
    {
        _activities[activity.id] = activity;
        foreach ((string name, _) in activity.Waiting) Hub.redPointMgr.RegisterRedPoint(BadgeOf(activity, name));
    }

    /// <summary>With its badge: nothing waits in an event that is gone.</summary>
    private void Remove(int id)
    {
        if (_activities.Remove(id, out ClientActivity? activity)) Hub.redPointMgr.RemoveRedPoint(BadgeOf(activity, ""));
    }
}

public sealed partial class UserNetData
{
    public ActivityMgr activityMgr => Get<ActivityMgr>();
}
