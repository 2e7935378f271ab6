using Valley.Servers;

namespace Valley.Tests.LocalServer;

/// <summary>The game's state with a clock of its own and nobody connected.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest() => World = new World(new ServerSettings { Content = BuiltContent.Folder, Time = Time, Seed = 5 });

    private protected SteppedTime Time { get; } = new();

    private protected World World { get; }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    private protected void Pass(TimeSpan time)
    {
        Time.Step(time);
        World.Tick();
    }
}
