using Valley.Foundation;

namespace Valley.Client;

/// <summary>Hands over to the game's code: that of the program itself as long as no other module has been named.</summary>
public static class ScriptLoder
{
    public static HotfixCodeRunMode CodeRunMode { get; private set; } = HotfixCodeRunMode.ByReflection;

    public static void Load(string root, HotfixCodeRunMode mode)
    {
        if (root != "")
        {
            QNLauncher.OnLaunchFailed?.Invoke($"{root}/Hotfix/hotfix.dll");
            return;
        }
        CodeRunMode = HotfixCodeRunMode.ByReflection;
        BDebug.Log("内置code模式!", LogType.UI);
        QNLauncherBridge.Start(false, false);
    }
}
