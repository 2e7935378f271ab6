using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fills the registries for tools that look classes up by tag without starting the game.</summary>
public static class EditorApplicationTask
{
    private static bool _isReady;

    public static void QNInit()
    {
        if (_isReady) return;
        _isReady = true;
        BDebug.Log($"管理器数量 ={Managers.Fill().Count}", LogType.UI);
        BDebug.Log("管理器注册完成!", LogType.UI);
    }
}
