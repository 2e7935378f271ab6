/*
 * Keeps one player for each account, logged in or not, and finds him by number or by name.
 * Accounts that were loaded become players in the constructor, new ones in Create; both ways end
 * in Add, which fills the two indexes.
 */
using Google.Protobuf;

namespace Valley.Servers;

internal sealed class PlayerList
{
    public const int FirstUid = 1001;

    private readonly World _world;
    private readonly Outbox _outbox;
    private readonly SortedDictionary<int, Player> _byUid = [];
    /// <summary>
    /// "Anna" and "anna" are the same name here.
    /// </summary>
    private readonly Dictionary<string, Player> _byName = new(StringComparer.OrdinalIgnoreCase);

    public PlayerList(World world, Outbox outbox)
    {
        _world = world;
        _outbox = outbox;
        foreach (Account account in world.Accounts?.Loaded ?? []) Add(account);
    }

    public IReadOnlyCollection<Player> All => _byUid.Values;

    public Player? Find(int uid) => _byUid.GetValueOrDefault(uid);

    public Player? FindByName(string name) => _byName.GetValueOrDefault(name);

    public Player Get(int uid) => Find(uid) ?? throw new Refusal(Code.NoSuchPlayer);

    /// <summary>A new account with what the tables give to everybody.</summary>
    public Player Create(string name, int userType)
    {
        // One above the highest number, which the sorted keys give last: 1001 for the first
        // player, 1008 after 1007.
        int uid = _byUid.Count == 0 ? FirstUid : _byUid.Keys.Last() + 1;
        Account account = new() { Name = name, UserType = userType, FirstDay = _world.Today, Role = NewRole.Create(_world.Tables, uid) };
        Player player = Add(account);
        player.IsChanged = true;
        _world.Mailbox.Welcome(player);
        return player;
    }

    /// <summary>To all who are connected.</summary>
    public void Push(IMessage message)
    {
        foreach (Player player in All) player.Push(message);
    }

    private Player Add(Account account)
    {
        Player player = new(account, _outbox);
        // Throws when the number is taken, whereas a taken name stays with its first player and
        // the second is found by number only.
        _byUid.Add(player.Uid, player);
        // A damaged name may be that of somebody else.
        _byName.TryAdd(account.Name, player);
        return player;
    }
}
