using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Keeps each account in a file of its own that a person can read.</summary>
internal sealed class AccountStore(string? folder)
{
    private static readonly JsonFormatter _writer = new(JsonFormatter.Settings.Default.WithIndentation());
    private static readonly JsonParser _reader = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    public IEnumerable<Account> Load()
    {
        if (folder is null || !Directory.Exists(folder)) yield break;
        foreach (string file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            if (Read(file) is { Role: not null } account) yield return account;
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

    /// <summary>A file is there whole or not at all.</summary>
    private void Save(Account account)
    {
        Directory.CreateDirectory(folder!);
        string file = Path.Combine(folder!, $"{account.Role.Uid}.json");
        File.WriteAllText(file + ".new", _writer.Format(account));
        File.Move(file + ".new", file, overwrite: true);
    }
}
