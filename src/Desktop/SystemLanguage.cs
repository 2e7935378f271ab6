using System.Runtime.InteropServices;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>What the user's system speaks. The runtime does not tell: it runs without cultures.</summary>
internal static partial class SystemLanguage
{
    /// <summary>How Windows numbers languages, whatever the country.</summary>
    private const int LanguageWithoutCountry = 0x3ff, ChineseOnWindows = 4;

    /// <summary>Chinese unless the system clearly speaks something else.</summary>
    public static ELanguage Find()
    {
        if (OperatingSystem.IsWindows())
            return (GetUserDefaultUILanguage() & LanguageWithoutCountry) == ChineseOnWindows ? ELanguage.Chinese : ELanguage.English;
        string name = FirstOf("LC_ALL", "LC_MESSAGES", "LANG");
        bool isUnknown = name is "" or "POSIX" || name.Split('.')[0] == "C";
        return isUnknown || name.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? ELanguage.Chinese : ELanguage.English;
    }

    private static string FirstOf(params ReadOnlySpan<string> variables)
    {
        foreach (string variable in variables)
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value) return value;
        return "";
    }

    /// <summary>That of the menus and windows: dates and money may be written as in another country.</summary>
    [LibraryImport("kernel32.dll")]
    private static partial ushort GetUserDefaultUILanguage();
}
