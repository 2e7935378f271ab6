using System.Runtime.CompilerServices;
using Valley.Foundation;

namespace Valley.Tests;

/// <summary>What `./run content` packed last: the real tables, maps and texts. Compiled into every test program.</summary>
internal static class BuiltContent
{
    /// <summary>The top folder of the project.</summary>
    public static string ProjectRoot { get; } = FindRoot();

    public static string Folder { get; } = Path.Combine(ProjectRoot, "build", "content");

    /// <summary>Before any test, because what is built in is opened only once, by whichever test comes first.</summary>
    [ModuleInitializer]
    internal static void Use()
    {
        Folders.Packaged = Folder;
        RefuseOldContent();
    }

    /// <summary>From now on <see cref="SqliteHelper.DB"/> reads the built tables. Calling it again costs nothing.</summary>
    public static void OpenTables()
    {
        if (SqliteHelper.DB.Connection is null) SqliteLoder.Load(Folder);
        if (SqliteHelper.DB.Connection is null) throw new InvalidOperationException($"No tables in {Folder}: run ./run content");
    }

    /// <summary>A packed text by its resource path, such as "MapConfig/map_json_1".</summary>
    public static string ReadText(string path) => PackedText.Read(Folder, path);

    /// <summary>Whoever changes a table or template and runs only the tests would see what the old one does.</summary>
    private static void RefuseOldContent()
    {
        FileInfo packed = new(Path.Combine(Folder, QNUtils.GetPlatformPath(), "packed.json"));
        if (!packed.Exists) return;
        FileInfo? changed = new DirectoryInfo(Path.Combine(ProjectRoot, "content"))
            .EnumerateFiles("*", SearchOption.AllDirectories)
            .FirstOrDefault(file => file.LastWriteTimeUtc > packed.LastWriteTimeUtc);
        if (changed is not null) throw new InvalidOperationException($"{changed.FullName} has changed since the content was packed: run ./run content");
    }

    private static string FindRoot()
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Valley.slnx"))) folder = folder.Parent;
        return folder?.FullName ?? throw new DirectoryNotFoundException("The tests run outside of the project");
    }
}
