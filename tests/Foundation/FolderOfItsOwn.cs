using Valley.Foundation;

namespace Valley.Tests.Foundation;

/// <summary>What the game keeps between runs, empty and for one test only. The machine's own key store stays out of it.</summary>
internal sealed class FolderOfItsOwn : IDisposable
{
    private const string SearchPath = "PATH";

    private readonly string _folderBefore = Folders.Persistent;
    private readonly string? _pathBefore = Environment.GetEnvironmentVariable(SearchPath);

    public FolderOfItsOwn()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("valley-").FullName;
        Environment.SetEnvironmentVariable(SearchPath, Folders.Persistent);
    }

    /// <summary>Whatever script is put into the folder now finds the commands that it needs.</summary>
    public void AllowCommands() => Environment.SetEnvironmentVariable(SearchPath, $"{Folders.Persistent}:{_pathBefore}");

    public void Dispose()
    {
        // Settings and secrets are written in the background, one after another.
        SettingsWriter.Finish();
        ProtectedStore.Get("last").Wait();
        Environment.SetEnvironmentVariable(SearchPath, _pathBefore);
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = _folderBefore;
    }
}
