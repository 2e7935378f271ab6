using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Remembers the last lines of the log while the program runs, and hands them over at its end.</summary>
public static class DebugConsole
{
    private const int MostLines = 2000, LongestText = 2000;

    private static readonly Queue<Entry> _lines = [];

    /// <summary>Gets the lines as JSON.</summary>
    public static Action<string>? OnClose { get; set; }

    /// <summary>Once, by a program that people play with.</summary>
    public static void Open()
    {
        Log.Written += Keep;
        Application.Closing.AddListener(Close);
    }

    public static void Close()
    {
        lock (_lines) OnClose?.Invoke(Json.Write(_lines));
    }

    private static void Keep(LogLine line)
    {
        string text = line.Text.Length > LongestText ? line.Text[..LongestText] : line.Text;
        // Network and sound log from threads of their own.
        lock (_lines)
        {
            if (_lines.Count == MostLines) _lines.Dequeue();
            _lines.Enqueue(new Entry(line.Time.ToString("O"), line.Frame, line.Level.ToString(), text, line.StackTrace ?? ""));
        }
    }

    private sealed record Entry(string Time, long Frame, string LogType, string Message, string StackTrace);
}
