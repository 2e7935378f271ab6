using System.ComponentModel;
using System.Diagnostics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The running program as the game sees it.</summary>
public static class Application
{
    /// <summary>The program ends after the frame in which this has become true.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Pictures a second at most.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    public static string Version { get; } = typeof(Application).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>The user has closed the window: the last moment to keep something.</summary>
    public static Listeners Closing { get; private set; } = new();

    /// <summary>Shows a page in the system's browser. Addresses may come from a server: only those of the web are opened.</summary>
    public static void OpenLink(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps)) return;
        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception fault) when (fault is Win32Exception or PlatformNotSupportedException)
        {
            Log.Warning($"There is no browser for {page.Host}: {fault.Message}");
        }
    }

    public static void Quit() => IsQuitting = true;

    internal static void Reset() => (IsQuitting, TargetFrameRate, Closing) = (false, 60, new Listeners());
}
