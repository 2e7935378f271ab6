using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// How earlier servers kept the accounts: each in a file of its own, and what had changed since at the end of one more.
/// They stay as they are.
/// </summary>
internal static class AccountFiles
{
    private static readonly JsonParser _reader = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    /// <summary>Damaged ones and copies that somebody has made are left out.</summary>
    public static List<Account> Read(string folder)
    {
        Dictionary<int, Account> accounts = [];
        foreach (string file in Directory.GetFiles(folder, "*.json"))
        {
            if (ReadFile(file) is { Role: { } role } account && Path.GetFileNameWithoutExtension(file) == $"{role.Uid}") accounts[role.Uid] = account;
            else Log.Error($"{file} can't be taken as an account");
        }
        foreach (Account account in ReadChanges(Path.Combine(folder, "changes"))) accounts[account.Role.Uid] = account;
        return [.. accounts.Values.DistinctBy(account => account.Name, StringComparer.OrdinalIgnoreCase)];
    }

    private static Account? ReadFile(string file)
    {
        try
        {
            return _reader.Parse<Account>(File.ReadAllText(file));
        }
        catch (Exception fault) when (fault is InvalidProtocolBufferException or InvalidJsonException)
        {
            return null;
        }
    }

    /// <summary>The last one may be cut off: nobody was told of it.</summary>
    private static List<Account> ReadChanges(string file)
    {
        List<Account> accounts = [];
        if (!File.Exists(file)) return accounts;
        using FileStream changes = File.OpenRead(file);
        try
        {
            while (changes.Position < changes.Length) accounts.AddRange(Changes.Parser.ParseDelimitedFrom(changes).Accounts);
        }
        catch (InvalidProtocolBufferException fault)
        {
            Log.Warning($"{file}: {fault.Message}");
        }
        return accounts;
    }
}
