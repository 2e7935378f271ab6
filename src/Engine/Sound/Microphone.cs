namespace Valley.Engine;

/// <summary>What listens. The program brings one; tests bring their own.</summary>
public interface IMicrophoneDevice
{
    /// <summary>The usual one first; none when nobody can be heard.</summary>
    IReadOnlyList<string> Names { get; }

    /// <summary>Hands on what the usual one hears, on a thread of its own, until the result is let go.</summary>
    IDisposable Listen(int rate, Action<ReadOnlySpan<float>> take);
}

/// <summary>Records one channel from the usual microphone.</summary>
public static class Microphone
{
    private static readonly Lock _gate = new();
    private static readonly List<float> _heard = [];
    private static IDisposable? _listening;
    private static int _most;

    public static IMicrophoneDevice? Device { get; set; }

    public static IReadOnlyList<string> Names => Device?.Names ?? [];

    public static bool IsRecording => _listening is not null && Position < _most;

    /// <summary>How many samples there are so far.</summary>
    public static int Position
    {
        get
        {
            lock (_gate) return _heard.Count;
        }
    }

    /// <summary>Begins anew and ends by itself when the time is full.</summary>
    public static void Start(int seconds, int rate)
    {
        End();
        lock (_gate) _heard.Clear();
        _most = seconds * rate;
        if (Names.Count == 0) return;
        _listening = Device!.Listen(rate, Take);
        if (Position >= _most) End();
    }

    public static float[] GetSamples()
    {
        lock (_gate) return [.. _heard];
    }

    public static void End() => Interlocked.Exchange(ref _listening, null)?.Dispose();

    private static void Take(ReadOnlySpan<float> samples)
    {
        lock (_gate) _heard.AddRange(samples[..Math.Min(samples.Length, _most - _heard.Count)]);
        // The device waits for this call to return before it can be let go.
        if (_listening is { } full && Position >= _most) _ = Task.Run(() => LetGo(full));
    }

    /// <summary>Unless the next recording has begun meanwhile.</summary>
    private static void LetGo(IDisposable full)
    {
        if (Interlocked.CompareExchange(ref _listening, null, full) == full) full.Dispose();
    }
}
