using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Engine;

/// <summary>A fresh engine for each test. A line in the error log that the test did not ask for fails it.</summary>
public abstract class EngineTest : IDisposable
{
    private readonly List<string> _errors = [];

    /// <summary>Where the first exception was thrown.</summary>
    private string? _firstFault;

    protected EngineTest()
    {
        GameLoop.Reset();
        Log.Written += Collect;
    }

    public virtual void Dispose()
    {
        Log.Written -= Collect;
        Assert.True(_errors.Count == 0, string.Join("\n", _errors.Append(_firstFault)));
    }

    protected static void RunFrames(int count, float seconds = 0.05f)
    {
        for (int i = 0; i < count; i++) GameLoop.Run(seconds);
    }

    /// <summary>The errors logged so far, which the test then answers for.</summary>
    protected string[] TakeErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    private void Collect(LogLine line)
    {
        if (line.Level != LogLevel.Error) return;
        _errors.Add(line.Text);
        _firstFault ??= line.StackTrace;
    }
}
