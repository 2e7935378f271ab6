using System.Text;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// Keeps each account in a file of its own that a person can read. Writing these takes its time, so all that has changed
/// since is noted at the end of one more file.
/// </summary>
internal sealed class AccountStore(string? folder)
{
    private static readonly JsonFormatter _writer = new(JsonFormatter.Settings.Default.WithIndentation());
    private static readonly JsonParser _reader = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    /// <summary>By their uids.</summary>
    private readonly Dictionary<int, Account> _unsaved = [];

    private string Notes => Path.Combine(folder!, "changes");

    /// <summary>What is no account of its own, damaged or copied, is set aside: a new player might get its file.</summary>
    public IEnumerable<Account> Load()
    {
        if (folder is null || !Directory.Exists(folder)) yield break;
        ReadNotes();
        foreach (Account account in _unsaved.Values) yield return account;
        HashSet<string> names = new(_unsaved.Values.Select(account => account.Name), StringComparer.OrdinalIgnoreCase);
        foreach (string file in Directory.GetFiles(folder, "*.json").Except(_unsaved.Keys.Select(FileOf)).Order(StringComparer.Ordinal))
        {
            if (Read(file) is { Role: { } role } account && Path.GetFileNameWithoutExtension(file) == $"{role.Uid}" && names.Add(account.Name)) yield return account;
            else SetAside(file);
        }
    }

    /// <summary>
    /// Comes before anybody is told: what he knows is not lost with the server. Accounts that have changed together are
    /// noted together, and so a friendship always has both its sides. What the disk refuses is saved later.
    /// </summary>
    public void Note(IEnumerable<Player> players)
    {
        if (folder is null) return;
        Changes changes = new();
        foreach (Player player in players)
        {
            if (!player.IsChanged) continue;
            changes.Accounts.Add(player.Account);
            _unsaved[player.Uid] = player.Account;
            player.IsChanged = false;
        }
        if (changes.Accounts.Count == 0) return;
        try
        {
            Directory.CreateDirectory(folder);
            Append(changes);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{Notes} can't be written", fault);
        }
    }

    public void SaveChanged(IEnumerable<Player> players)
    {
        Note(players);
        if (_unsaved.Count == 0) return;
        foreach ((int uid, Account account) in _unsaved)
        {
            FileHelper.WriteAllBytes(FileOf(uid), Encoding.UTF8.GetBytes(_writer.Format(account)), isSecret: true);
            _unsaved.Remove(uid);
        }
        File.Delete(Notes);
    }

    private void Append(Changes changes)
    {
        FileStreamOptions options = new() { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using FileStream notes = new(Notes, options);
        long end = notes.Seek(0, SeekOrigin.End);
        try
        {
            changes.WriteDelimitedTo(notes);
        }
        catch (IOException)
        {
            // Behind half a note no other could be read.
            notes.SetLength(end);
            throw;
        }
    }

    /// <summary>
    /// They lie there when the server was killed, and stay until the accounts are saved: the disk may be full. The last one may be
    /// cut off: nobody was told of it, and behind it no other could be read.
    /// </summary>
    private void ReadNotes()
    {
        if (!File.Exists(Notes)) return;
        using FileStream notes = new(Notes, FileMode.Open, FileAccess.ReadWrite);
        long end = 0;
        try
        {
            for (; notes.Position < notes.Length; end = notes.Position)
                foreach (Account account in Changes.Parser.ParseDelimitedFrom(notes).Accounts) _unsaved[account.Role.Uid] = account;
        }
        catch (InvalidProtocolBufferException fault)
        {
            Log.Warning($"{Notes}: {fault.Message}");
            notes.SetLength(end);
        }
    }

    private static Account? Read(string file)
    {
        try
        {
            return _reader.Parse<Account>(File.ReadAllText(file));
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or InvalidJsonException or IOException)
        {
            Log.Error($"{file} holds no account", fault);
            return null;
        }
    }

    private static void SetAside(string file)
    {
        string aside = $"{file}.{DateTime.UtcNow:yyyyMMddHHmmss}.aside";
        File.Move(file, aside, overwrite: true);
        Log.Error($"{file} can't be taken as an account. It lies in {aside} now.");
    }

    private string FileOf(int uid) => Path.Combine(folder!, $"{uid}.json");
}
