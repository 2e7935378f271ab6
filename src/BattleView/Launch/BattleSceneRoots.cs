/*
 * Files the roots of a battle scene by name and offers them as properties of the battle. Take puts
 * each root, or the component needed from it, into its slot in BattleSceneRoots; the extension
 * properties below read those slots through the battle's Part, so views need no search of the
 * scene. The slots begin as null although their types deny it, so a root must be taken before its
 * property is used.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>What the scene of one battle is made of.</summary>
public sealed class BattleSceneRoots
{
    internal Node Scene { get; private set; } = null!;

    internal Node Map { get; private set; } = null!;

    internal Node Model { get; private set; } = null!;

    internal Node Canvas { get; private set; } = null!;

    internal ChaseCamera ChaseCamera { get; private set; } = null!;

    internal MobaGameLauncher Launcher { get; private set; } = null!;

    internal Camera UICamera { get; private set; } = null!;

    internal BattleConfig Config { get; private set; } = null!;

    public void Take(Node root)
    {
        // The names must match exactly, case included. A root with another name is passed over
        // without a word, and a second one of the same name replaces the first.
        switch (root.Name)
        {
            case "SceneRoot": Scene = root; break;
            case "MapRoot": Map = root; break;
            case "ModelRoot": Model = root; break;
            case "Canvas": Canvas = root; break;
            case "ChaseCamera":
                ChaseCamera = root.Need<ChaseCamera>();
                ChaseCamera.Init();
                break;
            case "MobaLauncher": Launcher = root.Need<MobaGameLauncher>(); break;
            case "UICamera": UICamera = root.Need<Camera>(); break;
            case "BattleConfig": Config = root.Need<BattleConfig>(); break;
        }
    }
}

/// <summary>The scene, reached through the battle itself.</summary>
public static class RootsOfBattle
{
    extension(MobaGameSys battle)
    {
        public Node SceneRoot => battle.Part<BattleSceneRoots>().Scene;

        public Node MapRoot => battle.Part<BattleSceneRoots>().Map;

        /// <summary>Above heroes, pets, turrets and effects.</summary>
        public Node ModelRoot => battle.Part<BattleSceneRoots>().Model;

        public ChaseCamera ChaseCamera => battle.Part<BattleSceneRoots>().ChaseCamera;

        public Node CanvasRoot => battle.Part<BattleSceneRoots>().Canvas;

        public MobaGameLauncher MobaLauncher => battle.Part<BattleSceneRoots>().Launcher;

        public Camera UICamera => battle.Part<BattleSceneRoots>().UICamera;

        public BattleConfig BattleGameConfig => battle.Part<BattleSceneRoots>().Config;
    }
}
