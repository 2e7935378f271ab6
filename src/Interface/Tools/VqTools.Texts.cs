/*
 * Hashes and encrypts texts by way of their UTF-8 bytes and makes random strings.
 */
using System.Security.Cryptography;
using System.Text;

namespace Valley.Interface;

public static partial class VqTools
{
    private const string LettersAndDigits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    /// <summary>Lower-case hexadecimal digits.</summary>
    public static string ToMD5(string strText) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strText)));

    /// <summary>
    /// PictureCache names its files by this: another trimming or hash would no longer find the
    /// pictures already kept.
    /// </summary>
    public static string ToMD5Lower(string strText) => ToMD5(strText.Trim());

    /// <param name="key">8 characters, as the vector.</param>
    public static string Encrypt_UTF8(string SourceText, string key, string IV)
    {
        using DES cipher = Cipher(key);
        // CBC pads by default even a full block: 8 bytes of text become 16, which are 32
        // upper-case digits.
        return Convert.ToHexString(cipher.EncryptCbc(Encoding.UTF8.GetBytes(SourceText), Encoding.UTF8.GetBytes(IV)));
    }

    /// <summary>Random letters and digits; no text for a count of 0.</summary>
    public static string? GetCharStringByCount(int CharCount) => CharCount > 0 ? RandomNumberGenerator.GetString(LettersAndDigits, CharCount) : null;

    private static DES Cipher(string key)
    {
        DES cipher = DES.Create();
        // DES takes exactly 8 bytes, so 8 characters suffice only while each is ASCII; else the
        // setter throws.
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }
}
