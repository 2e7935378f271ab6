using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>How long the battle has lasted, on the text that it hangs on.</summary>
public sealed class BattleClock : Behaviour
{
    private int _shown = -1;

    public static string Format(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    protected override void OnUpdate()
    {
        int seconds = FrameSyncSys.time / 1000;
        if (seconds == _shown) return;
        _shown = seconds;
        Node.Need<Text>().text = Format(seconds);
    }
}
