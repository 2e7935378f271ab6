using System.Runtime.Versioning;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class ProtectedStoreTests : IDisposable
{
    private const string SearchPath = "PATH";

    /// <summary>They keep what they are given in a file beside them, as the real commands do in the system's store.</summary>
    private const string
        LinuxCommand = """
            #!/bin/sh
            echo "$*" >> "$0.seen"
            [ "$1" = store ] && exec cat > "$0.kept"
            exec cat "$0.kept"
            """,
        MacCommand = """
            #!/bin/sh
            echo "$*" >> "$0.seen"
            [ "$1" = -i ] && read -r command update s service a name w secret && echo "$secret" > "$0.kept" && exit
            exec cat "$0.kept"
            """;

    private readonly FolderOfItsOwn _folder = new();
    private readonly string? _pathBefore = Environment.GetEnvironmentVariable(SearchPath);

    private static string PlainFile => IPath.Combine(Folders.Persistent, "Protected/Token");

    public void Dispose()
    {
        _folder.Dispose();
        Environment.SetEnvironmentVariable(SearchPath, _pathBefore);
    }

    [Fact]
    public async Task SecretMovesFromTheFileToTheKeyStoreOfTheSystem()
    {
        if (OperatingSystem.IsWindows())
        {
            await MovesTo(new WindowsKeyStore());
            return;
        }
        await MovesBy("secret-tool", LinuxCommand, new LinuxKeyStore());
        await MovesBy("security", MacCommand, new MacKeyStore());
    }

    /// <summary>Everybody on the machine can read the arguments of a command.</summary>
    [UnsupportedOSPlatform("windows")]
    private async Task MovesBy(string name, string script, SystemKeyStore store)
    {
        string command = IPath.Combine(Folders.Persistent, name);
        File.WriteAllText(command, script);
        File.SetUnixFileMode(command, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Environment.SetEnvironmentVariable(SearchPath, $"{Folders.Persistent}:{_pathBefore}");
        await MovesTo(store);
        Assert.DoesNotContain(File.ReadAllText($"{command}.kept").Trim(), File.ReadAllText($"{command}.seen"));
    }

    private static async Task MovesTo(SystemKeyStore store)
    {
        SystemKeyStore.Here = null;
        await ProtectedStore.Set("Token", "old");
        SystemKeyStore.Here = store;
        Assert.Equal("old", await ProtectedStore.Get("Token"));
        Assert.True(File.Exists(PlainFile));
        foreach (string secret in new[] { "", "new" })
        {
            _ = ProtectedStore.Set("Token", secret);
            Assert.Equal(secret, await ProtectedStore.Get("Token"));
            Assert.False(File.Exists(PlainFile));
        }
    }
}
