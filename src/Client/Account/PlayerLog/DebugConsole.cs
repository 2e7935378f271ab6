using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Remembers the last lines of the log while the program runs, and hands them over at its end. They are also written
/// down as they come: a program that ends badly hands nothing over, and just then somebody wants to read them.
/// </summary>
public static class DebugConsole
{
    private const int MostLines = 2000, LongestText = 2000;

    private static readonly Queue<string> _lines = [];
    private static StreamWriter? _running;
    private static int _writtenDown;

    /// <summary>Gets the lines as JSON.</summary>
    public static Action<string>? OnClose { get; set; }

    /// <summary>As JSON, what a program wrote down that did not come to its end; nothing when all went well.</summary>
    public static string? LeftBehind { get; private set; }

    private static string PathOfRunning => IPath.Combine(Folders.Persistent, "Logs/running.txt");

    /// <summary>Once, by a program that people play with.</summary>
    public static void Open()
    {
        try
        {
            if (File.Exists(PathOfRunning)) LeftBehind = AsJson(File.ReadLines(PathOfRunning).TakeLast(MostLines));
            FileHelper.CheckDirectory(PathOfRunning);
            _running = new StreamWriter(PathOfRunning) { AutoFlush = true };
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Another game is running on this device, or the disk is full.
            Log.Warning($"The log is kept in memory only: {fault.Message}");
        }
        Log.Written += Keep;
        Application.Closing.AddListener(Close);
    }

    public static void Close()
    {
        lock (_lines)
        {
            OnClose?.Invoke(AsJson(_lines));
            if (_running is null) return;
            _running.Dispose();
            _running = null;
            File.Delete(PathOfRunning);
        }
    }

    private static string AsJson(IEnumerable<string> lines) => $"[{string.Join(',', lines)}]";

    private static void Keep(LogLine line)
    {
        string text = line.Text.Length > LongestText ? line.Text[..LongestText] : line.Text;
        string entry = Json.Write(new Entry(line.Time.ToString("O"), line.Frame, line.Level.ToString(), text, line.StackTrace ?? ""));
        // Network and sound log from threads of their own.
        lock (_lines)
        {
            if (_lines.Count == MostLines) _lines.Dequeue();
            _lines.Enqueue(entry);
            WriteDown(entry);
        }
    }

    private static void WriteDown(string entry)
    {
        try
        {
            if (_running is null) return;
            _running.WriteLine(entry);
            if (++_writtenDown >= 2 * MostLines) BeginAnew(_running);
        }
        catch (IOException)
        {
            // To log it would lead back here.
            _running = null;
        }
    }

    /// <summary>Only the lines that are in memory too are still of use. They go out together: a battle may be running.</summary>
    private static void BeginAnew(StreamWriter file)
    {
        file.AutoFlush = false;
        file.BaseStream.SetLength(0);
        foreach (string entry in _lines) file.WriteLine(entry);
        file.AutoFlush = true;
        _writtenDown = _lines.Count;
    }

    private sealed record Entry(string Time, long Frame, string LogType, string Message, string StackTrace);
}
