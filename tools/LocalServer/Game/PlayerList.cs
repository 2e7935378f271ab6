using Google.Protobuf;

namespace Valley.Servers;

internal sealed class PlayerList
{
    public const int FirstUid = 1001;

    private readonly World world;
    private readonly Outbox outbox;
    private readonly SortedDictionary<int, Player> byUid = [];
    private readonly Dictionary<string, Player> byName = new(StringComparer.OrdinalIgnoreCase);

    public PlayerList(World world, Outbox outbox)
    {
        this.world = world;
        this.outbox = outbox;
        foreach (Account account in world.Accounts.Load()) Add(account);
    }

    public IReadOnlyCollection<Player> All => byUid.Values;

    public Player? Find(int uid) => byUid.GetValueOrDefault(uid);

    public Player? FindByName(string name) => byName.GetValueOrDefault(name);

    public Player Get(int uid) => Find(uid) ?? throw new Refusal(Code.NoSuchPlayer);

    /// <summary>A new account with what the tables give to everybody.</summary>
    public Player Create(string name, int userType)
    {
        int uid = byUid.Count == 0 ? FirstUid : byUid.Keys.Last() + 1;
        Account account = new() { Name = name, UserType = userType, Role = NewRole.Create(world.Tables, uid) };
        Player player = Add(account);
        player.IsChanged = true;
        world.Mailbox.Welcome(player);
        return player;
    }

    /// <summary>To all who are connected.</summary>
    public void Push(IMessage message)
    {
        foreach (Player player in All) player.Push(message);
    }

    private Player Add(Account account)
    {
        Player player = new(account, outbox);
        byUid.Add(player.Uid, player);
        byName.Add(account.Name, player);
        return player;
    }
}
