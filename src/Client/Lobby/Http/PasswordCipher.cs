using Valley.Foundation;

namespace Valley.Client;

/// <summary>How the account service wants passwords: enciphered anew in each run of the program.</summary>
internal static class PasswordCipher
{
    private const int Length = 8;

    /// <summary>Sent in clear beside the password.</summary>
    public static string Vector { get; } = VqTools.GetCharStringByCount(Length)!;

    public static string Encrypt(string password) => VqTools.Encrypt_UTF8(password, Keys.Application, Vector);
}
