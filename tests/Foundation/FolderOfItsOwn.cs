using Valley.Foundation;

namespace Valley.Tests.Foundation;

/// <summary>What the game keeps between runs, empty and for one test only. The machine's own key store stays out of it.</summary>
internal sealed class FolderOfItsOwn : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("valley-").FullName, _folderBefore = Folders.Persistent;
    private readonly SystemKeyStore? _storeBefore = SystemKeyStore.Here;

    public FolderOfItsOwn()
    {
        Folders.Persistent = _folder;
        SystemKeyStore.Here = null;
    }

    public void Dispose()
    {
        // Settings and secrets are written in the background, one after another.
        SettingsWriter.Finish();
        ProtectedStore.Get("last").Wait();
        SystemKeyStore.Here = _storeBefore;
        Directory.Delete(_folder, recursive: true);
        Folders.Persistent = _folderBefore;
    }
}
