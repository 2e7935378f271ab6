using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class ProtectedStoreTests : IDisposable
{
    /// <summary>Keeps what it is given in a file beside it, as the real command does in the desktop's store.</summary>
    private const string FakeStore = """
        #!/bin/sh
        [ "$1" = store ] && exec cat > "$0.kept"
        exec cat "$0.kept"
        """;

    private readonly FolderOfItsOwn _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task SecretLiesInTheFileOnlyWithoutAKeyStore()
    {
        string file = IPath.Combine(Folders.Persistent, "Protected/Token");
        _ = ProtectedStore.Set("Token", "first");
        Assert.Equal("first", await ProtectedStore.Get("Token"));
        Assert.True(File.Exists(file));
        if (!OperatingSystem.IsLinux()) return;

        _folder.AllowCommands();
        string command = IPath.Combine(Folders.Persistent, "secret-tool");
        File.WriteAllText(command, FakeStore);
        File.SetUnixFileMode(command, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        _ = ProtectedStore.Set("Token", "second");
        Assert.Equal("second", await ProtectedStore.Get("Token"));
        Assert.False(File.Exists(file));
    }
}
