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
            Loaded = Open([]);
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or DatabaseException { Code: Damaged or Unreadable })
        {
            List<Account> undamaged = _open is null ? [] : ReadUndamaged(_open);
            _open?.Dispose();
            SetAside(fault);
            Loaded = Open(undamaged);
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
        if (ReadWhole(_file) is not null) FileHelper.Try(() => FileHelper.WriteAllBytes(_copy, File.ReadAllBytes(_file), isSecret: true));
    }

    /// <summary>None when a part of the file is damaged.</summary>
    private static List<Account>? ReadWhole(string file)
    {
        try
        {
            using TableConnection connection = OpenAlone(file);
            connection.CheckWhole();
            return Read(connection);
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or DatabaseException)
        {
            Log.Error($"{file} can't be read", fault);
            return null;
        }
    }

    private static List<Account> Read(TableConnection from)
    {
        List<Account> accounts = [];
        using TableStatement rows = from.Prepare("select account from accounts");
        while (rows.Step()) accounts.Add(Account.Parser.ParseFrom(rows.Bytes(0)));
        return accounts;
    }

    /// <summary>From both ends up to where the file is damaged.</summary>
    private static List<Account> ReadUndamaged(TableConnection from)
    {
        Dictionary<int, Account> accounts = [];
        foreach (string order in (string[])["asc", "desc"])
        {
            try
            {
                using TableStatement rows = from.Prepare($"select uid, account from accounts order by uid {order}");
                while (rows.Step())
                {
                    if (TryParse(rows.Bytes(1)) is { Role: { } role } account && role.Uid == rows.Int(0)) accounts[role.Uid] = account;
                }
            }
            catch (DatabaseException)
            {
                // The rest is read from the other end.
            }
        }
        return [.. accounts.Values];
    }

    private static Account? TryParse(ReadOnlySpan<byte> account)
    {
        try
        {
            return Account.Parser.ParseFrom(account);
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }

    private List<Account> Open(List<Account> undamaged)
    {
        Directory.CreateDirectory(_folder);
        _open = OpenAlone(_file);
        // Hashes of passwords lie in it.
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(_file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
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

    /// <summary>What there was before. Should this be interrupted, the next server finds nothing and does it all again.</summary>
    /// <param name="undamaged">Of a file that is damaged elsewhere: only the others go back to how they were when the server last stopped.</param>
    private List<Account> TakeOver(List<Account> undamaged)
    {
        List<Account> before = (File.Exists(_copy) ? ReadWhole(_copy) : null) ?? AccountFiles.Read(_folder);
        List<Account> accounts = [.. undamaged.UnionBy(before, account => account.Role.Uid)];
        Save(accounts.Select(account => KeyValuePair.Create(account.Role.Uid, account.ToByteArray())));
        return accounts;
    }

    private void SetAside(Exception fault)
    {
        string aside = $"{_file}.{DateTime.UtcNow:yyyyMMddHHmmss}.aside";
        Log.Error($"The accounts are damaged and lie in {aside} now", fault);
        File.Move(_file, aside);
        if (File.Exists($"{_file}-wal")) File.Move($"{_file}-wal", $"{aside}-wal");
    }
}
