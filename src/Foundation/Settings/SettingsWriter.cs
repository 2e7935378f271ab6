namespace Valley.Foundation;

/// <summary>
/// Writes settings beside the frame, one file after another: a disk may take its time until they are safe. Nothing is
/// written that lies there already.
/// </summary>
public static class SettingsWriter
{
    private static readonly TimeSpan _longestEnd = TimeSpan.FromSeconds(5);
    private static readonly Dictionary<string, string> _written = [];
    private static Task _writing = Task.CompletedTask;

    static SettingsWriter() => AppDomain.CurrentDomain.ProcessExit += (_, _) => _writing.Wait(_longestEnd);

    internal static void Write(string path, string text) => _writing = _writing.ContinueWith(_ => WriteNow(path, text), TaskScheduler.Default);

    /// <summary>Whoever reads a file waits until it is whole.</summary>
    public static void Finish() => _writing.Wait();

    /// <summary>On a full or read-only disk the game goes on; it forgets these settings at its end.</summary>
    private static void WriteNow(string path, string text)
    {
        if (_written.GetValueOrDefault(path) == text && File.Exists(path)) return;
        if (FileHelper.Try(() => FileHelper.WriteAllText(path, EncodeTools.Encrypt(text)))) _written[path] = text;
    }
}
