using System.Threading.Channels;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// Saves the accounts beside the game, which never waits for the disk. Only what players are told does: they may rely on it,
/// even if the server is killed.
/// </summary>
internal sealed class AccountStore : IDisposable
{
    private readonly AccountDatabase _database;
    private readonly Channel<(Dictionary<int, byte[]> Changed, Action? Tell)> _waiting = Channel.CreateUnbounded<(Dictionary<int, byte[]>, Action?)>();
    private readonly Task _saving;
    private string? _lastFault;

    public AccountStore(string folder)
    {
        _database = new AccountDatabase(folder);
        _saving = Task.Run(SaveAll);
    }

    public IReadOnlyList<Account> Loaded => _database.Loaded;

    /// <summary>What has changed together is saved together, and so a friendship always has both its sides.</summary>
    /// <param name="tell">Comes afterwards, in the order of the calls.</param>
    public void Save(IEnumerable<Player> players, Action? tell)
    {
        Dictionary<int, byte[]> changed = [];
        foreach (Player player in players.Where(player => player.IsChanged))
        {
            changed.Add(player.Uid, player.Account.ToByteArray());
            player.IsChanged = false;
        }
        if (changed.Count > 0 || tell is not null) _waiting.Writer.TryWrite((changed, tell));
    }

    /// <summary>From now on not even a power cut takes what has been saved.</summary>
    public void Secure() => Save([], () =>
    {
        _database.Secure();
        _lastFault = null;
    });

    public void Dispose()
    {
        _waiting.Writer.Complete();
        _saving.Wait();
        _database.Dispose();
    }

    /// <summary>Tells of a full disk now and then, not with every request.</summary>
    private bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception fault)
        {
            if (_lastFault != fault.Message) Log.Error("The accounts can't be saved for now", fault);
            _lastFault = fault.Message;
            return false;
        }
    }

    private async Task SaveAll()
    {
        Dictionary<int, byte[]> unsaved = [];
        while (await _waiting.Reader.WaitToReadAsync().ConfigureAwait(false))
        {
            List<Action> tell = [];
            while (_waiting.Reader.TryRead(out (Dictionary<int, byte[]> Changed, Action? Tell) next))
            {
                foreach ((int uid, byte[] account) in next.Changed) unsaved[uid] = account;
                if (next.Tell is not null) tell.Add(next.Tell);
            }
            // While the disk is full everybody plays on, and all is saved once there is room.
            if (unsaved.Count > 0 && Try(() => _database.Save(unsaved))) unsaved.Clear();
            foreach (Action one in tell) Try(one);
        }
    }
}
