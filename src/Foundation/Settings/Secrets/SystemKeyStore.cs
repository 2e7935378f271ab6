using System.ComponentModel;
using System.Diagnostics;

namespace Valley.Foundation;

/// <summary>What a system has for the secrets of its users.</summary>
public abstract class SystemKeyStore
{
    /// <summary>A locked store asks the user for his password. Without it the game does without the store.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(60);

    /// <summary>That of this machine; nothing where the game knows of none.</summary>
    public static SystemKeyStore? Here { get; set; } =
        OperatingSystem.IsWindows() ? new WindowsKeyStore()
        : OperatingSystem.IsMacOS() ? new MacKeyStore()
        : OperatingSystem.IsLinux() ? new LinuxKeyStore()
        : null;

    public abstract string? Find(string name);

    /// <returns>Whether it has the secret now.</returns>
    public abstract bool TryKeep(string name, string secret);

    /// <param name="input">A secret belongs here, never among the arguments: everybody on the machine can read those.</param>
    /// <returns>What the command wrote, or nothing when it failed.</returns>
    protected static string? Run(string command, string? input, params string[] arguments)
    {
        ProcessStartInfo start = new(command, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using Process running = Process.Start(start)!;
            running.StandardInput.Write(input);
            running.StandardInput.Close();
            Task<string> answer = running.StandardOutput.ReadToEndAsync();
            if (running.WaitForExit(_patience)) return running.ExitCode == 0 ? answer.Result : null;
            running.Kill();
            return null;
        }
        catch (Exception fault) when (fault is Win32Exception or IOException)
        {
            return null;
        }
    }
}
