using System.Security.Cryptography;
using System.Text;

namespace Valley.Foundation;

/// <summary>
/// Keeps secrets of the player, such as the login token: in the system's key store, else in a file that nobody else
/// can read.
/// </summary>
public static class ProtectedStore
{
    public static string Get(string name)
    {
        string path = PathOf(name);
        return File.Exists(path) ? ReadFile(path) : SystemKeyStore.Find(name) ?? "";
    }

    public static void Set(string name, string secret)
    {
        string path = PathOf(name);
        if (!SystemKeyStore.TryKeep(name, secret)) FileHelper.WriteAllBytes(path, Encoding.UTF8.GetBytes(EncodeTools.Encrypt(secret)), isSecret: true);
        else if (File.Exists(path)) File.Delete(path);
    }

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
