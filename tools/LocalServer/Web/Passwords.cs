using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Passwords arrive enciphered and are kept as salted hashes.</summary>
internal static class Passwords
{
    private const int Rounds = 20_000, Length = 32;

    public static string Decipher(string password, string vector)
    {
        using DES cipher = DES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Keys.Application);
        try
        {
            return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromHexString(password), Encoding.UTF8.GetBytes(vector)));
        }
        catch (Exception fault) when (fault is CryptographicException or ArgumentException)
        {
            throw new Refusal(Code.WrongLogin);
        }
    }

    public static void Set(Account account, string password)
    {
        account.Salt = ByteString.CopyFrom(RandomNumberGenerator.GetBytes(16));
        account.Password = ByteString.CopyFrom(Stretch(account, password));
    }

    public static bool IsRight(Account account, string password) =>
        account.Password.Length > 0 && CryptographicOperations.FixedTimeEquals(account.Password.Span, Stretch(account, password));

    /// <summary>For tokens, which are long and random already.</summary>
    public static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    private static byte[] Stretch(Account account, string password) =>
        Rfc2898DeriveBytes.Pbkdf2(password, account.Salt.Span, Rounds, HashAlgorithmName.SHA256, Length);
}
