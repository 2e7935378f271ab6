using System.Security.Cryptography;
using System.Text;

namespace Valley.Foundation;

/// <summary>
/// Keeps secrets of the player, such as the login token: in the system's key store, else in a file that nobody else
/// can read. A locked key store asks the player for his password first, so nobody on the main thread waits for it.
/// </summary>
public static class ProtectedStore
{
    private static readonly TimeSpan _patienceAtTheEnd = TimeSpan.FromSeconds(3);

    /// <summary>One thing after another, in the order in which it was asked for.</summary>
    private static Task<string> _work = Task.FromResult("");

    static ProtectedStore() => AppDomain.CurrentDomain.ProcessExit += (_, _) => _work.Wait(_patienceAtTheEnd);

    /// <returns>Empty when there is none.</returns>
    public static Task<string> Get(string name)
    {
        string path = PathOf(name);
        return Do(() => File.Exists(path) ? EncodeTools.Decrypt(File.ReadAllText(path)) : SystemKeyStore.Here?.Find(name) ?? "");
    }

    public static Task Set(string name, string secret)
    {
        string path = PathOf(name);
        return Do(() =>
        {
            if (SystemKeyStore.Here?.TryKeep(name, secret) != true) FileHelper.WriteAllBytes(path, Encoding.UTF8.GetBytes(EncodeTools.Encrypt(secret)), isSecret: true);
            else if (File.Exists(path)) File.Delete(path);
            return secret;
        });
    }

    private static Task<string> Do(Func<string> work) => _work = _work.ContinueWith(_ =>
    {
        try
        {
            return work();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException or CryptographicException)
        {
            // That costs the player a login, not the game.
            Log.Warning($"A secret is lost: {fault.Message}");
            return "";
        }
    }, TaskScheduler.Default);

    private static string PathOf(string name) => IPath.Combine(Folders.Persistent, $"Protected/{name}");
}
