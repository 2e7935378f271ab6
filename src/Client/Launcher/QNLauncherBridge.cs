using Valley.Foundation;

namespace Valley.Client;

/// <summary>Starts every manager of the game; from there the first screen opens.</summary>
public static class QNLauncherBridge
{
    public static void Start(bool isInterpreterMode, bool isRefMode)
    {
        BDebug.Log($"解释执行:{isInterpreterMode}", "yellow", LogType.UI);
        Managers.Start();
        BDebug.Log("管理器开始工作!", LogType.UI);
    }
}
