using System.ComponentModel;
using System.Diagnostics;

namespace Valley.Foundation;

/// <summary>
/// The desktop's own store for passwords, where there is one. It is asked through its command, because a machine
/// without a desktop has neither the library nor the service.
/// </summary>
internal static class SystemKeyStore
{
    private const string Command = "secret-tool";

    /// <summary>A locked store asks the user for his password. Without it the game does without the store.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(60);

    public static string? Find(string name) => Run(null, "lookup", "game", "valley", "name", name);

    public static bool TryKeep(string name, string secret) => Run(secret, "store", "--label=Valley", "game", "valley", "name", name) is not null;

    /// <returns>What the command wrote, or nothing when it failed.</returns>
    private static string? Run(string? input, params string[] arguments)
    {
        if (!OperatingSystem.IsLinux()) return null;
        ProcessStartInfo start = new(Command, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using Process command = Process.Start(start)!;
            // Never as an argument: everybody on the machine can read those.
            command.StandardInput.Write(input);
            command.StandardInput.Close();
            Task<string> answer = command.StandardOutput.ReadToEndAsync();
            if (command.WaitForExit(_patience)) return command.ExitCode == 0 ? answer.Result : null;
            command.Kill();
            return null;
        }
        catch (Exception fault) when (fault is Win32Exception or IOException)
        {
            return null;
        }
    }
}
