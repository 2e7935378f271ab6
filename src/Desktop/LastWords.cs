using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>
/// Why the game can't be played. On Windows a game that was not started from a console has nowhere to write it: there a
/// box says it.
/// </summary>
internal static partial class LastWords
{
    private const uint ErrorSign = 0x10;

    public static void Say(string words)
    {
        Console.Error.WriteLine(words);
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null) ShowBox(0, words, "Emerald Valley", ErrorSign);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint owner, string text, string title, uint kind);
}
