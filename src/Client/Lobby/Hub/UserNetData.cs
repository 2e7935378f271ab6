using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>
/// The hub of the lobby: makes every manager once and leads the gateway's messages to them. It lives
/// through logouts; the managers then forget their player.
/// </summary>
public sealed partial class UserNetData
{
    private readonly PushRoutes _pushes = new();
    private readonly Dictionary<Type, LobbyManager> _managers = [];

    public UserInfo mUserInfo { get; } = new();

    /// <summary>For tests and tools that play the gateway.</summary>
    public PushRoutes Pushes => _pushes;

    public void Load()
    {
        _pushes.Add(this);
        // On every machine those who listen to the same signal hear it in the same order.
        foreach (Type manager in OwnCode.Types.Where(IsManager).OrderBy(type => type.Name, StringComparer.Ordinal)) Get(manager);
    }

    /// <summary>A manager by its class, made when it is first asked for. Rooms give theirs a name of its own as a part of this class.</summary>
    public T Get<T>() where T : LobbyManager => (T)Get(typeof(T));

    public LobbyManager Get(Type manager)
    {
        if (_managers.TryGetValue(manager, out LobbyManager? known)) return known;
        LobbyManager made = (LobbyManager)OwnCode.Create(manager);
        _managers[manager] = made;
        _pushes.Add(made);
        return made;
    }

    public void RegisterRoute() => _pushes.Bind();

    public void RemoveListener() => _pushes.Unbind();

    /// <summary>The player leaves.</summary>
    public void ResetData()
    {
        TellAll(manager => manager.ResetData());
        mUserInfo.StopSyncing();
        RemoveListener();
    }

    private static bool IsManager(Type type) => !type.IsAbstract && type.IsSubclassOf(typeof(LobbyManager)) && !type.IsAssignableTo(typeof(ICrossBound));

    /// <summary>One room in disorder doesn't close the others.</summary>
    private void TellAll(Action<LobbyManager> news)
    {
        foreach (LobbyManager manager in _managers.Values)
        {
            try
            {
                news(manager);
            }
            catch (Exception fault)
            {
                Log.Error(manager.GetType().Name, fault);
            }
        }
    }
}
