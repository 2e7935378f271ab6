using System.Diagnostics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The fonts of the machine. One with Chinese letters leads; the others are only asked for what it lacks.</summary>
public static class SystemFonts
{
    private static readonly string[] _preferred =
    [
        "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
        "C:/Windows/Fonts/msyh.ttc",
        "/System/Library/Fonts/PingFang.ttc",
        "/System/Library/Fonts/Supplemental/Arial Unicode.ttf",
        "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/truetype/droid/DroidSansFallbackFull.ttf",
    ];

    private static readonly string[] _endings = [".ttf", ".ttc", ".otf"];

    /// <summary>All that are installed, but for those that are only fat or slanted.</summary>
    private static readonly Lazy<string[]> _installed = new(() => [.. Folders().Where(Directory.Exists).SelectMany(FilesBelow)
        .Where(path => !path.Contains("Bold") && !path.Contains("Oblique") && !path.Contains("Italic")).Order()]);

    /// <summary>Those with Chinese letters that are installed, the best first. The system is only asked when none is known.</summary>
    public static IEnumerable<string> LeadingFiles
    {
        get
        {
            foreach (string path in _preferred)
                if (File.Exists(path)) yield return path;
            if (AskForChinese() is { Length: > 0 } found) yield return found;
        }
    }

    internal static FontFile? FindLeading()
    {
        foreach (string path in LeadingFiles)
            if (FontFile.Open(path) is { } font) return font;
        if (_installed.Value.Select(path => FontFile.Open(path)).FirstOrDefault(font => font is not null) is { } any) return any;
        Log.Error("There is no font on this machine: no text can be shown");
        return null;
    }

    /// <summary>Fonts that together have as many of these characters as the machine can show. One is open at a time.</summary>
    internal static List<FontFile> FindFor(IEnumerable<int> characters)
    {
        HashSet<int> missing = [.. characters];
        List<FontFile> found = [];
        foreach (string path in _installed.Value)
        {
            if (missing.Count == 0) break;
            if (FontFile.Open(path) is { } font && missing.RemoveWhere(font.Has) > 0) found.Add(font);
        }
        return found;
    }

    private static IEnumerable<string> FilesBelow(string folder) =>
        Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true })
            .Where(path => _endings.Contains(Path.GetExtension(path).ToLowerInvariant()));

    private static IEnumerable<string> Folders() =>
    [
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
    ];

    private static string AskForChinese()
    {
        if (!OperatingSystem.IsLinux()) return "";
        try
        {
            using Process? process = Process.Start(new ProcessStartInfo("fc-match", ["-f", "%{file}", ":lang=zh"]) { RedirectStandardOutput = true });
            return process?.StandardOutput.ReadToEnd() ?? "";
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return "";
        }
    }
}
