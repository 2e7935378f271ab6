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
        BResources.Loader = null;
        Log.Written -= Collect;
        Assert.True(_errors.Count == 0, string.Join("\n", _errors.Append(_firstFault)));
    }

    /// <summary>From now on all that was packed last can be loaded.</summary>
    protected static void OpenArt()
    {
        new Node("QNFrame").Add<RoutineRunner>();
        BResources.Init(BuiltContent.Folder, null);
        for (int i = 0; i < 10 && !BResources.IsReady; i++) RunFrames(1);
        Assert.True(BResources.IsReady);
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
