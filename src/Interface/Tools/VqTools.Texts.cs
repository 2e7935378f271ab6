using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Valley.Interface;

public static partial class VqTools
{
    private const string LettersAndDigits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    private const string FirstLineSpace = "     ";

    /// <summary>Lower-case hexadecimal digits.</summary>
    public static string ToMD5(string strText) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strText)));

    public static string ToMD5Lower(string strText) => ToMD5(strText.Trim());

    /// <param name="key">8 characters, as the vector.</param>
    public static string Encrypt_UTF8(string SourceText, string key, string IV)
    {
        using DES cipher = Cipher(key);
        return Convert.ToHexString(cipher.EncryptCbc(Encoding.UTF8.GetBytes(SourceText), Encoding.UTF8.GetBytes(IV)));
    }

    public static string DesDecrypt(string DecryptText, string sKey, string IV)
    {
        using DES cipher = Cipher(sKey);
        byte[] bytes = Convert.FromHexString(DecryptText.AsSpan(0, DecryptText.Length / 2 * 2));
        return Encoding.UTF8.GetString(cipher.DecryptCbc(bytes, Encoding.UTF8.GetBytes(IV)));
    }

    /// <summary>Random letters and digits; no text for a count of 0.</summary>
    public static string? GetCharStringByCount(int CharCount) => CharCount > 0 ? RandomNumberGenerator.GetString(LettersAndDigits, CharCount) : null;

    /// <summary>Texts that come from outside have their line breaks written out.</summary>
    public static string FixText(string oldText, bool addfirstLineSpace = false) =>
        (addfirstLineSpace ? FirstLineSpace : "") + oldText.Replace("\\n", "\n");

    public static bool IsHandsetPhone(string phone) => HandsetPhone().IsMatch(phone);

    private static DES Cipher(string key)
    {
        DES cipher = DES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }

    [GeneratedRegex(@"^1[2-9]\d{9}")]
    private static partial Regex HandsetPhone();
}
