using System.Runtime.InteropServices;
using System.Text;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>What the user's system speaks. The runtime does not tell: it runs without cultures.</summary>
internal static partial class SystemLanguage
{
    /// <summary>How Windows numbers languages, whatever the country.</summary>
    private const int LanguageWithoutCountry = 0x3ff, ChineseOnWindows = 4;

    private const string MacSystem = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const int LongestName = 64;
    private const uint Utf8 = 0x08000100;

    /// <summary>Chinese unless the system clearly speaks something else.</summary>
    public static ELanguage Find()
    {
        if (OperatingSystem.IsWindows())
            return (GetUserDefaultUILanguage() & LanguageWithoutCountry) == ChineseOnWindows ? ELanguage.Chinese : ELanguage.English;
        string name = OperatingSystem.IsMacOS() ? OnMac() : FirstOf("LC_ALL", "LC_MESSAGES", "LANG");
        bool isUnknown = name is "" or "POSIX" || name.Split('.')[0] == "C";
        return isUnknown || name.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? ELanguage.Chinese : ELanguage.English;
    }

    private static string FirstOf(params ReadOnlySpan<string> variables)
    {
        foreach (string variable in variables)
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value) return value;
        return "";
    }

    /// <summary>As the user has put them in order. What is started with a click gets no variables on a Mac.</summary>
    private static string OnMac()
    {
        nint languages = CFLocaleCopyPreferredLanguages();
        byte[] name = new byte[LongestName];
        bool isKnown = languages != 0 && CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, Utf8) != 0;
        return isKnown ? Encoding.UTF8.GetString(name).TrimEnd('\0') : "";
    }

    [LibraryImport(MacSystem)]
    private static partial nint CFLocaleCopyPreferredLanguages();

    [LibraryImport(MacSystem)]
    private static partial nint CFArrayGetCount(nint list);

    [LibraryImport(MacSystem)]
    private static partial nint CFArrayGetValueAtIndex(nint list, nint at);

    /// <returns>0 when the text is too long.</returns>
    [LibraryImport(MacSystem)]
    private static partial byte CFStringGetCString(nint text, byte[] into, nint size, uint encoding);

    /// <summary>That of the menus and windows: dates and money may be written as in another country.</summary>
    [LibraryImport("kernel32.dll")]
    private static partial ushort GetUserDefaultUILanguage();
}
