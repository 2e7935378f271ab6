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
        return Do(() => File.Exists(path) ? ReadFile(path) : SystemKeyStore.Find(name) ?? "");
    }

    public static Task Set(string name, string secret)
    {
        string path = PathOf(name);
        return Do(() =>
        {
            if (!SystemKeyStore.TryKeep(name, secret)) FileHelper.WriteAllBytes(path, Encoding.UTF8.GetBytes(EncodeTools.Encrypt(secret)), isSecret: true);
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
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The player logs in anew the next time.
            Log.Warning($"A secret can't be kept: {fault.Message}");
            return "";
        }
    }, TaskScheduler.Default);

    /// <summary>A damaged file costs the player a login, not the game.</summary>
    private static string ReadFile(string path)
    {
        try
        {
            return EncodeTools.Decrypt(File.ReadAllText(path));
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            Log.Warning($"{path} can't be read: {fault.Message}");
            return "";
        }
    }

    private static string PathOf(string name) => IPath.Combine(Folders.Persistent, $"Protected/{name}");
}
