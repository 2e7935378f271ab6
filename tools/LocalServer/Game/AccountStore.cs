using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Keeps each account in a file of its own that a person can read.</summary>
internal sealed class AccountStore(string? folder)
{
    private static readonly JsonFormatter _writer = new(JsonFormatter.Settings.Default.WithIndentation());
    private static readonly JsonParser _reader = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    /// <summary>What is no account of its own, damaged or copied, is set aside: a new player might get its file.</summary>
    public IEnumerable<Account> Load()
    {
        if (folder is null || !Directory.Exists(folder)) yield break;
        HashSet<string> names = new(StringComparer.OrdinalIgnoreCase);
        foreach (string file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            if (Read(file) is { Role: { } role } account && Path.GetFileNameWithoutExtension(file) == $"{role.Uid}" && names.Add(account.Name)) yield return account;
            else SetAside(file);
        }
    }

    public void SaveChanged(IEnumerable<Player> players)
    {
        if (folder is null) return;
        foreach (Player player in players)
        {
            if (!player.IsChanged) continue;
            Save(player.Account);
            player.IsChanged = false;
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

    /// <summary>A file is there whole or not at all, and nobody else on this machine reads it.</summary>
    private void Save(Account account)
    {
        Directory.CreateDirectory(folder!);
        string file = Path.Combine(folder!, $"{account.Role.Uid}.json");
        FileStreamOptions options = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (StreamWriter writer = new(file + ".new", options)) writer.Write(_writer.Format(account));
        File.Move(file + ".new", file, overwrite: true);
    }
}
