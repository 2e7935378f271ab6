using System.Reflection;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Does for a battle that is started on its own what <see cref="ScriptLoder"/> does for the whole game.</summary>
public static class MobaScriptLoader
{
    private const string Entry = "MobaGameLauncherBridge";

    public static Assembly? Assembly { get; private set; }

    public static void Load(string root, HotfixCodeRunMode mode)
    {
        if (root != "") IEnumeratorTool.StartRoutine(CodeModule.Run(mode, Entry, module => Assembly = module));
        else MobaGameLauncherBridge.Start(false, false);
    }
}
