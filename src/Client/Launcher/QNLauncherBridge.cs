using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Starts every manager of the game; from there the first screen opens. A module's bridge calls this one.</summary>
public static class QNLauncherBridge
{
    /// <summary>What a module wants to have called in every frame.</summary>
    public static IGameStart? hotfixStart { get; private set; }

    public static void Start(bool isInterpreterMode, bool isRefMode)
    {
        BDebug.Log($"解释执行:{isInterpreterMode}", "yellow", LogType.UI);
        if (isInterpreterMode) hotfixStart = FindStart(HotfixHelper.AppDomain!.ReflectionTypes);
        if (isRefMode) hotfixStart = FindStart(OwnCode.Assemblies[^1].GetTypes());
        List<IMgr> managers = Managers.Fill();
        foreach (IMgr manager in managers) manager.Init();
        if (hotfixStart is { } start)
        {
            start.Start();
            (QNLauncher.HotfixOnTick, QNLauncher.HotfixOnLateTick) = (start.Tick, start.LateTick);
        }
        foreach (IMgr manager in managers) manager.Start();
        BDebug.Log("管理器开始工作!", LogType.UI);
    }

    private static IGameStart? FindStart(IEnumerable<Type> module)
    {
        Type? type = module.FirstOrDefault(type => type.GetCustomAttribute<GameStartAtrribute>() is not null);
        if (type is null) return null;
        BDebug.Log($"找到hotfix启动器 :{type.FullName}", "red", LogType.UI);
        return (IGameStart)OwnCode.Create(type);
    }
}
