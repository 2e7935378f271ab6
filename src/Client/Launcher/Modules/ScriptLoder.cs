using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Hands over to the game's code: the program's own, or that of a module that the file server can replace.</summary>
public static class ScriptLoder
{
    private const string Entry = "QNLauncherBridge";

    /// <summary>The module, if there is one.</summary>
    public static Assembly? Assembly { get; private set; }

    public static HotfixCodeRunMode CodeRunMode { get; private set; } = HotfixCodeRunMode.ByReflection;

    /// <param name="root">Empty for the program's own code.</param>
    public static void Load(string root, HotfixCodeRunMode mode)
    {
        if (root != "")
        {
            CodeRunMode = mode;
            IEnumeratorTool.StartRoutine(CodeModule.Run(mode, Entry, module => Assembly = module));
            return;
        }
        CodeRunMode = HotfixCodeRunMode.ByReflection;
        BDebug.Log("内置code模式!", LogType.UI);
        QNLauncherBridge.Start(false, false);
    }
}
