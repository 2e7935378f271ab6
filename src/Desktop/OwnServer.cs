using System.ComponentModel;
using System.Diagnostics;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>The server that a package for players brings along, so that one can play alone. It ends with the game.</summary>
internal static class OwnServer
{
    private static readonly string _program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Valley.LocalServer.exe" : "Valley.LocalServer");

    public static void Start()
    {
        if (!File.Exists(_program)) return;
        string[] arguments = ["--content", Folders.Packaged, "--ends-with", $"{Environment.ProcessId}"];
        try
        {
            Process.Start(new ProcessStartInfo(_program, arguments) { CreateNoWindow = true, RedirectStandardInput = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            Log.Error($"{_program} can't be started", fault);
        }
    }
}
