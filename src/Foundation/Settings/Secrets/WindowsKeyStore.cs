/*
 * Keeps each secret in its own file, enciphered by Windows for the current user. TryKeep writes
 * the file that Find later deciphers, and both get its path from PathOf.
 */
using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;

namespace Valley.Foundation;

/// <summary>Windows keeps no secrets for a program, but enciphers them so that only this user can read them.</summary>
[SupportedOSPlatform("windows")]
public sealed class WindowsKeyStore : SystemKeyStore
{
    public override string? Find(string name) => File.Exists(PathOf(name))
        ? Encoding.UTF8.GetString(ProtectedData.Unprotect(File.ReadAllBytes(PathOf(name)), null, DataProtectionScope.CurrentUser))
        : null;

    public override bool TryKeep(string name, string secret)
    {
        try
        {
            // Find must pass the same null entropy, or it can't decipher this.
            FileHelper.WriteAllBytes(PathOf(name), ProtectedData.Protect(Encoding.UTF8.GetBytes(secret), null, DataProtectionScope.CurrentUser));
            return true;
        }
        catch (CryptographicException fault)
        {
            // On false, ProtectedStore writes its own file instead.
            Log.Warning($"Windows doesn't encipher for this user: {fault.Message}");
            return false;
        }
    }

    private static string PathOf(string name) => IPath.Combine(Folders.Persistent, $"Protected/{name}.user");
}
