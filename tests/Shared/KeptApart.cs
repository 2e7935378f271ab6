using System.Runtime.CompilerServices;
using Valley.Foundation;

namespace Valley.Tests;

/// <summary>Whoever runs the tests also plays on this machine: what they keep without a folder of their own must not reach his game.</summary>
internal static class KeptApart
{
    [ModuleInitializer]
    internal static void Use()
    {
        string folder = Folders.Persistent = Directory.CreateTempSubdirectory("valley-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            SettingsWriter.Finish();
            FileHelper.Try(() => Directory.Delete(folder, recursive: true));
        };
    }
}
