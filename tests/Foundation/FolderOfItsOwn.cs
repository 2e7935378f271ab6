using Valley.Foundation;

namespace Valley.Tests.Foundation;

/// <summary>What the game keeps between runs, empty and for one test only.</summary>
internal sealed class FolderOfItsOwn : IDisposable
{
    private readonly string before = Folders.Persistent;

    public FolderOfItsOwn() => Folders.Persistent = Directory.CreateTempSubdirectory("valley-").FullName;

    public void Dispose()
    {
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = before;
    }
}
