namespace Valley.Engine;

/// <summary>The running program as the game sees it.</summary>
public static class Application
{
    /// <summary>The program ends after the frame in which this has become true.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Pictures a second at most.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    public static string Version { get; } = typeof(Application).Assembly.GetName().Version?.ToString(3) ?? "";

    public static void Quit() => IsQuitting = true;

    internal static void Reset() => (IsQuitting, TargetFrameRate) = (false, 60);
}
