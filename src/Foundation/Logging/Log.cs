namespace Valley.Foundation;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(DateTimeOffset Time, long Frame, LogLevel Level, string Text, string? StackTrace);

/// <summary>
/// Where every line of the program ends up. Whoever wants them (the console, a log file, a test) subscribes.
/// The categories of the game's own lines are chosen one step earlier.
/// </summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    /// <summary>The number of the rendered frame, told by the engine.</summary>
    public static long Frame { get; set; }

    public static void Info(string text) => Write(LogLevel.Info, text, null);

    public static void Warning(string text) => Write(LogLevel.Warning, text, null);

    public static void Error(string text) => Write(LogLevel.Error, text, null);

    public static void Error(string text, Exception cause) =>
        Write(LogLevel.Error, $"{text}: {cause.GetType().Name}: {cause.Message}", cause.StackTrace);

    private static void Write(LogLevel level, string text, string? stackTrace) =>
        Written?.Invoke(new LogLine(DateTimeOffset.Now, Frame, level, text, stackTrace));
}
