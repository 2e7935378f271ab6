using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The hub of the lobby: makes every manager once, in a fixed order, and leads the gateway's messages to them. It lives
/// through logouts; the managers then forget their player.
/// </summary>
public sealed partial class UserNetData
{
    private static readonly string[] _keys =
    [
        "UserInfo", "OnNewEquip", "OnNewMail", "OnChat", "OnRankingNet", "OnFriendChange", "OnBattleGameStartTCP", "OnAutoFightFinish",
        "OnUpdateCardRoles", "OnUpdateItems", "OnFragmentChange", "BattleEnd", "NetStateChange", "MoneyChanged", "OnGameOver",
        "OnInvestScoreAdd", "Broadcast", "Push", "onNewMap", "onDelMap", "onMapChanged", "OnKicked",
    ];

    private readonly Dictionary<Type, object> _managers = [];
    private readonly PushRoutes _pushes = new();

    public ADataListener Data { get; } = new();

    public UserInfo mUserInfo { get; } = new();

    public RedPointMgr redPointMgr => Get<RedPointMgr>();

    /// <summary>For tests and tools that play the gateway.</summary>
    public PushRoutes Pushes => _pushes;

    public void Load()
    {
        foreach (string key in _keys) Data.AddData(key);
        _pushes.Add(this);
        foreach (Type type in ManagersInOrder()) Make(type);
    }

    /// <summary>A manager by its class. Features give theirs a name of its own as an extension of this class.</summary>
    public T Get<T>() where T : class => (T)Get(typeof(T));

    public object Get(Type manager) => _managers[manager];

    public void RegisterRoute() => _pushes.Bind();

    public void RemoveListener() => _pushes.Unbind();

    /// <summary>The player leaves.</summary>
    public void ResetData()
    {
        foreach (IForgetsPlayer manager in _managers.Values.OfType<IForgetsPlayer>().OrderBy(manager => manager.ResetOrder)) manager.ResetData();
        mUserInfo.StopSyncing();
        RemoveListener();
    }

    private static IEnumerable<Type> ManagersInOrder() => OwnCode.Types
        .Select(type => (Type: type, Mark: type.GetCustomAttribute<LobbyManagerAttribute>()))
        .Where(found => found.Mark is not null)
        .OrderBy(found => found.Mark!.Order)
        .Select(found => found.Type);

    private void Make(Type type)
    {
        object manager = OwnCode.Create(type);
        _managers[type] = manager;
        _pushes.Add(manager);
    }
}
