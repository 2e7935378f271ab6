using Valley.Foundation;

namespace Valley.Client;

/// <summary>For those who write a module next to the game's source: a callback that the game doesn't take yet gets its line.</summary>
public static class HotfixEditorExtension
{
    private const string Marker = "//[insert]", Root = "Valley.slnx";
    private const string Registry = "src/Client/Launcher/Modules/Delegates/HotfixDelegateRegistry.cs";

    /// <summary>A game that doesn't run out of its source folder changes nothing.</summary>
    public static void InsertDelegate(string sb)
    {
        DirectoryInfo? folder = new(Folders.Data);
        while (folder is not null && !File.Exists(IPath.Combine(folder.FullName, Root))) folder = folder.Parent;
        if (folder is null) return;

        string file = IPath.Combine(folder.FullName, Registry), text = File.ReadAllText(file);
        if (text.Contains(sb)) return;
        int at = text.IndexOf(Marker, StringComparison.Ordinal);
        if (at < 0) Log.Error("请手动添加：" + sb);
        else FileHelper.WriteAllText(file, text.Insert(at, $"{sb}\n        "));
    }
}
