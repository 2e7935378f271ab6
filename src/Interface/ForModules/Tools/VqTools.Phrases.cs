/*
 * Text helpers: DES decryption of hexadecimal text, turning a written-out \n into a real line
 * break, drawing a random letter or digit, and testing the form of a phone number.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Valley.Interface;

public static partial class VqTools
{
    private const string FirstLineSpace = "     ";

    /// <summary>
    /// IV is read as UTF-8 and has to come to 8 bytes, the block size of DES; DecryptCbc throws on
    /// another length and on broken padding.
    /// </summary>
    public static string DesDecrypt(string DecryptText, string sKey, string IV)
    {
        using DES cipher = Cipher(sKey);
        // FromHexString throws on an odd number of digits, so a single last one is cut off: of 17
        // digits 16 are read, giving 8 bytes.
        byte[] bytes = Convert.FromHexString(DecryptText.AsSpan(0, DecryptText.Length / 2 * 2));
        return Encoding.UTF8.GetString(cipher.DecryptCbc(bytes, Encoding.UTF8.GetBytes(IV)));
    }

    /// <summary>Texts that come from outside have their line breaks written out.</summary>
    public static string FixText(string oldText, bool addfirstLineSpace = false) =>
        (addfirstLineSpace ? FirstLineSpace : "") + oldText.Replace("\\n", "\n");

    /// <summary>A random letter or digit.</summary>
    public static char GetChar() => RandomNumberGenerator.GetItems<char>(LettersAndDigits, 1)[0];

    public static bool IsHandsetPhone(string phone) => HandsetPhone().IsMatch(phone);

    [GeneratedRegex(@"^1[2-9]\d{9}")]
    private static partial Regex HandsetPhone();
}
