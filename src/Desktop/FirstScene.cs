/*
 * Picks one of three starts from the options: a preview wins over a battle alone, and without
 * either the whole game opens. The sandbox settings and the replay folder are set before that
 * choice, so they are in place whichever start follows.
 */
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.Desktop;

/// <summary>What the window shows first: the game from its start, a battle alone, or a preview.</summary>
internal static class FirstScene
{
    public static void Open(Options options)
    {
        if (options.Sandbox is { } sandbox) BattleAlone.Settings = SandboxOptions.Parse(sandbox);
        ReplayFolder.Path = Path.Combine(Folders.Persistent, "replays");
        if (options.Preview is { } preview) OpenPreview(preview);
        else if (options.Battle is { } battle) BattleAlone.Open(battle);
        else OpenGame(options);
    }

    private static void OpenPreview(string name)
    {
        // A lobby preview needs exactly two parts; a name with a third falls through to the
        // templates.
        string[] place = name.Split('/');
        if (place[0] == GalleryPreview.Root) GalleryPreview.Open(name);
        else if (place is [LobbyPreview.Window or LobbyPreview.Widget, _]) LobbyPreview.Open(name);
        else TemplatePreview.Open("content", name);
    }

    private static void OpenGame(Options options)
    {
        DebugConsole.Open();
        Scenes.Load("Start");
        // Read only after the start scene is loaded, as the code counts on Inst being set by then.
        // The options below then override this config.
        Config config = QNLauncher.Inst!.Config;
        if (options.Module is not null)
        {
            CodeModule.Packaged = options.Module;
            config.CodeRoot = AssetLoadPath.StreamingAsset;
        }
        if (options.IsOffline) config.IsNeedNet = false;
        if (options.IsForDevelopers) config.DebugWindowType = DebugWindowType.AlwaysOpen;
    }
}
