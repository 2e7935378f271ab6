using System.Security.Cryptography;
using System.Text;

namespace Valley.Foundation;

public enum EnumEncryptionModeType
{
    Debug = 0,
    Release = 1,
    None = 2,
}

/// <summary>
/// The cipher of the text files that the game writes or fetches. It keeps them from being read or changed in passing;
/// the file server's files are written with the same one, so it stays as it is.
/// </summary>
public static partial class EncodeTools
{
    public static string Encrypt(string str)
    {
        using DES cipher = FileCipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.Unicode.GetBytes(str), cipher.Key));
    }

    public static string Decrypt(string str)
    {
        using DES cipher = FileCipher();
        return Encoding.Unicode.GetString(cipher.DecryptCbc(Convert.FromBase64String(str), cipher.Key));
    }

    /// <summary>A JSON text always holds a brace, an enciphered one never does.</summary>
    public static EnumEncryptionModeType GetJsonEncryptState(string str) =>
        str.Contains('{') ? EnumEncryptionModeType.Debug : EnumEncryptionModeType.Release;

    /// <summary>A text that came from outside, deciphered if it has to be.</summary>
    public static string ToPlainJson(string str) => GetJsonEncryptState(str) == EnumEncryptionModeType.Release ? Decrypt(str) : str;

    private static DES FileCipher()
    {
        DES cipher = DES.Create();
        cipher.Key = Encoding.Unicode.GetBytes(Keys.Files);
        return cipher;
    }
}
