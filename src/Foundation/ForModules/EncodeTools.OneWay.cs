using System.Security.Cryptography;
using System.Text;

namespace Valley.Foundation;

public static partial class EncodeTools
{
    /// <summary>For texts that nobody deciphers again.</summary>
    public static string EncryptToBase64(string plainText)
    {
        using TripleDES cipher = TripleDES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Keys.OneWay);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(plainText), PaddingMode.PKCS7));
    }
}
