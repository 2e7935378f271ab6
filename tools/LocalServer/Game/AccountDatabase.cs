using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>One row an account. The file belongs to a single server: two would write over what the other knows.</summary>
internal sealed class AccountDatabase : IDisposable
{
    /// <summary>What a database says that another server has.</summary>
    public const int Busy = 5;

    private const int Damaged = 11, Unreadable = 26;

    private readonly string _folder, _file, _copy;
    private TableConnection? _open;

    public AccountDatabase(string folder)
    {
        (_folder, _file, _copy) = (folder, Path.Combine(folder, "accounts.db"), Path.Combine(folder, "accounts.copy"));
        try
        {
            Loaded = Load();
        }
        catch
        {
            // Another program has the copy, or the disk is full: whoever tries again finds all as it was, and needs the file.
            _open?.Dispose();
            throw;
        }
    }

    /// <summary>As they were at the start.</summary>
    public IReadOnlyList<Account> Loaded { get; }

    private TableConnection Connection => _open!;

    /// <summary>All of them or none. They outlive the server from now on, but not yet a power cut.</summary>
    public void Save(IEnumerable<KeyValuePair<int, byte[]>> accounts) => Connection.Transact(() =>
    {
        using TableStatement row = Connection.Prepare("replace into accounts values (?, ?)");
        foreach ((int uid, byte[] account) in accounts)
        {
            row.Bind(1, uid);
            row.Bind(2, account);
            row.Step();
            row.Reset();
        }
    });

    /// <summary>Waits until all that was saved lies on the disk.</summary>
    public void Secure() => Connection.Execute("pragma wal_checkpoint");

    /// <summary>Leaves a copy for the day on which the file turns out to be damaged. If it is already, the last copy is worth more.</summary>
    public void Dispose()
    {
        Connection.Dispose();
        if (IsWhole(_file)) FileHelper.Try(() => FileHelper.WriteAllBytes(_copy, File.ReadAllBytes(_file), isSecret: true));
    }

    private List<Account> Load()
    {
        try
        {
            return Open(_file, []);
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or DatabaseException { Code: Damaged or Unreadable })
        {
            if (_open is { } damaged) using (damaged) RenewCopy(ReadUndamaged(damaged));
            SetAside(fault);
            return Open(_file, []);
        }
    }

    private static bool IsWhole(string file)
    {
        try
        {
            using TableConnection connection = OpenAlone(file);
            connection.CheckWhole();
            Read(connection);
            return true;
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or DatabaseException)
        {
            Log.Error($"{file} can't be read", fault);
            return false;
        }
    }

    private static List<Account> Read(TableConnection from, string which = "")
    {
        List<Account> accounts = [];
        using TableStatement rows = from.Prepare($"select uid, account from accounts {which}");
        while (rows.Step())
        {
            Account account = Account.Parser.ParseFrom(rows.Bytes(1));
            if (account.Role?.Uid != rows.Int(0)) throw new DatabaseException($"Account {rows.Int(0)} is damaged", Damaged);
            accounts.Add(account);
        }
        return accounts;
    }

    /// <summary>Each by its number, because a damaged page breaks off any longer search.</summary>
    private static List<Account> ReadUndamaged(TableConnection from)
    {
        // One page can lead to some thousand accounts.
        const int LongestGap = 10_000;
        List<Account> accounts = [];
        for (int uid = PlayerList.FirstUid, last = uid; uid < last + LongestGap; uid++)
        {
            try
            {
                if (Read(from, $"where uid = {uid}") is not [Account account]) continue;
                accounts.Add(account);
                last = uid;
            }
            catch (Exception fault) when (fault is InvalidProtocolBufferException or DatabaseException)
            {
                // This one goes back to how it was.
            }
        }
        return accounts;
    }

    /// <summary>It may be damaged, too.</summary>
    private List<Account> ReadCopy()
    {
        if (!File.Exists(_copy)) return [];
        try
        {
            using TableConnection copy = OpenAlone(_copy);
            return ReadUndamaged(copy);
        }
        catch (DatabaseException fault) when (fault.Code is Damaged or Unreadable)
        {
            Log.Error($"{_copy} can't be read", fault);
            return [];
        }
    }

    private List<Account> Open(string file, List<Account> undamaged)
    {
        Directory.CreateDirectory(_folder);
        _open = OpenAlone(file);
        // Hashes of passwords lie in it.
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        _open.Execute("pragma journal_mode = wal; pragma synchronous = normal; create table if not exists accounts (uid integer primary key, account blob)");
        _open.CheckWhole();
        return Read(_open) is { Count: > 0 } accounts ? accounts : TakeOver(undamaged);
    }

    private static TableConnection OpenAlone(string file)
    {
        try
        {
            return TableConnection.Open(file, OpenFlags.ReadWrite | OpenFlags.Create | OpenFlags.Exclusive, key: "");
        }
        catch (DatabaseException fault) when (fault.Code == Busy)
        {
            throw new DatabaseException($"{file} belongs to another server that still runs", Busy);
        }
    }

    /// <summary>What there was before. Should this be interrupted, the next server finds nothing and takes the copy.</summary>
    /// <param name="undamaged">Of a file that is damaged elsewhere: only the others go back to how they were when the server last stopped.</param>
    private List<Account> TakeOver(List<Account> undamaged)
    {
        List<Account> accounts = [.. undamaged.UnionBy([.. ReadCopy(), .. AccountFiles.Read(_folder)], account => account.Role.Uid)];
        EndOneSidedFriendships(accounts);
        Save(accounts.Select(account => KeyValuePair.Create(account.Role.Uid, account.ToByteArray())));
        return accounts;
    }

    /// <summary>Whoever has gone back may not know a friend yet. If he is lost, the next newcomer gets his number, and must not get his friends.</summary>
    private static void EndOneSidedFriendships(List<Account> accounts)
    {
        Dictionary<int, Account> all = accounts.ToDictionary(account => account.Role.Uid);
        foreach ((int uid, Account account) in all)
        {
            foreach (int friend in account.Friends.ToArray())
                if (all.GetValueOrDefault(friend)?.Friends.Contains(uid) != true) account.Friends.Remove(friend);
        }
    }

    /// <summary>The next file begins with it. On a full disk this fails while the damaged one still has its place.</summary>
    private void RenewCopy(List<Account> undamaged)
    {
        string renewed = $"{_copy}.part";
        File.Delete(renewed);
        Open(renewed, undamaged);
        Secure();
        Connection.Dispose();
        File.Move(renewed, _copy, overwrite: true);
    }

    private void SetAside(Exception fault)
    {
        string aside = $"{_file}.{DateTime.UtcNow:yyyyMMddHHmmss}.aside";
        Log.Error($"The accounts are damaged and lie in {aside} now", fault);
        File.Move(_file, aside);
        if (File.Exists($"{_file}-wal")) File.Move($"{_file}-wal", $"{aside}-wal");
    }
}
