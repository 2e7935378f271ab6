using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Lets rule modules take part in a small battle.</summary>
internal static class Cores
{
    public static T Enter<T>(T core)
        where T : IGameCore
    {
        core.Enter();
        core.EnterFinish();
        FrameSyncSys.instance.OnFrameSyncUpdate += core.OnLogicFrame;
        return core;
    }
}
