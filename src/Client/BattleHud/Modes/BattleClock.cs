using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>How long the battle, or a part of it, has lasted, on the text that it hangs on.</summary>
public sealed class BattleClock : Behaviour
{
    private int _shown = -1;

    /// <summary>The battle's time from which it counts, in milliseconds.</summary>
    public int From { get; set; }

    public static string Format(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    protected override void OnUpdate()
    {
        int seconds = (FrameSyncSys.time - From) / 1000;
        if (seconds == _shown) return;
        _shown = seconds;
        Node.Need<Text>().text = Format(seconds);
    }
}
