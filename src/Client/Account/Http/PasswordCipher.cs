using System.Security.Cryptography;
using System.Text;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How the account service wants passwords: enciphered anew in each run of the program.</summary>
internal static class PasswordCipher
{
    private const string Letters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
    private const int Length = 8;

    /// <summary>Sent in clear beside the password.</summary>
    public static string Vector { get; } = RandomNumberGenerator.GetString(Letters, Length);

    public static string Encrypt(string password)
    {
        using DES des = DES.Create();
        des.Key = Encoding.UTF8.GetBytes(Keys.Application);
        return Convert.ToHexString(des.EncryptCbc(Encoding.UTF8.GetBytes(password), Encoding.UTF8.GetBytes(Vector)));
    }
}
