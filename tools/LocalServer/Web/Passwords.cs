/*
 * Deciphers the passwords that clients send, and makes and checks the salted hashes that are kept
 * instead. Make and IsRight both go through Stretch, and have to, or no kept password would match
 * again.
 */
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Passwords arrive enciphered and are kept as salted hashes.</summary>
internal static class Passwords
{
    /// <summary>
    /// Neither number is stored beside a hash, so changing one makes the passwords kept so far
    /// fail.
    /// </summary>
    private const int Rounds = 20_000, Length = 32;

    public static string Decipher(string password, string vector)
    {
        using DES cipher = DES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Keys.Application);
        // A vector that isn't eight bytes long or broken padding counts as a wrong login. Text
        // that isn't hex throws FormatException instead, which AccountService answers with status
        // 400.
        try
        {
            return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromHexString(password), Encoding.UTF8.GetBytes(vector)));
        }
        catch (Exception fault) when (fault is CryptographicException or ArgumentException)
        {
            throw new Refusal(Code.WrongLogin);
        }
    }

    /// <summary>Takes its time, as a check does.</summary>
    public static Secret Make(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return new Secret(ByteString.CopyFrom(salt), ByteString.CopyFrom(Stretch(salt, password)));
    }

    /// <summary>
    /// An account without a password is turned down before the slow Stretch.
    /// </summary>
    public static bool IsRight(Account account, string password) =>
        account.Password.Length > 0 && CryptographicOperations.FixedTimeEquals(account.Password.Span, Stretch(account.Salt.Span, password));

    /// <summary>For tokens, which are long and random already.</summary>
    public static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    private static byte[] Stretch(ReadOnlySpan<byte> salt, string password) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, Length);
}

/// <summary>All that is kept of a password.</summary>
internal sealed record Secret(ByteString Salt, ByteString Password);
