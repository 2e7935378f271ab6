/*
 * Keeps the root nodes and main components of the battle scene in static fields and offers them as
 * extension properties of MobaGameSys. Init sorts the given roots by name, passes the configured
 * delays to the local net, and then sets up the picture and the widgets. The properties have no
 * values before Init has run, and as the fields are static, every battle object reads the same
 * ones.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What the battle scene is made of, reached through the battle itself.</summary>
public static class BattleSceneRoots
{
    private static Node _sceneRoot = null!, _mapRoot = null!, _modelRoot = null!, _canvasRoot = null!;
    private static ChaseCamera _chaseCamera = null!;
    private static MobaGameLauncher _launcher = null!;
    private static Camera _uiCamera = null!;
    private static BattleConfig _config = null!;

    extension(MobaGameSys battle)
    {
        public Node SceneRoot => _sceneRoot;

        public Node MapRoot => _mapRoot;

        /// <summary>Above heroes, pets, turrets and effects.</summary>
        public Node ModelRoot => _modelRoot;

        public ChaseCamera ChaseCamera => _chaseCamera;

        public Node CanvasRoot => _canvasRoot;

        public MobaGameLauncher MobaLauncher => _launcher;

        public Camera UICamera => _uiCamera;

        public BattleConfig BattleGameConfig => _config;

        /// <summary>Takes the roots of a battle scene and puts the picture in place.</summary>
        public void Init(IReadOnlyList<Node> roots)
        {
            // Must come first, because the next line already reads the config that one of these
            // roots carries.
            foreach (Node root in roots) Take(root);
            battle.LocalNet.Delays = battle.BattleGameConfig.Delays;
            BattlePicture.Use();
            battle.LoadWidgets();
        }
    }

    /// <summary>
    /// Roots with other names are passed over, and a missing root leaves its field as it was: null
    /// at first, later the one from the scene before.
    /// </summary>
    private static void Take(Node root)
    {
        switch (root.Name)
        {
            case "SceneRoot": _sceneRoot = root; break;
            case "MapRoot": _mapRoot = root; break;
            case "ModelRoot": _modelRoot = root; break;
            case "Canvas": _canvasRoot = root; break;
            case "ChaseCamera":
                _chaseCamera = root.Get<ChaseCamera>()!;
                // Done right here, so the camera has found its child nodes before anything reaches
                // it through the battle.
                _chaseCamera.Init();
                break;
            case "MobaLauncher": _launcher = root.Get<MobaGameLauncher>()!; break;
            case "UICamera": _uiCamera = root.Get<Camera>()!; break;
            case "BattleConfig": _config = root.Get<BattleConfig>()!; break;
        }
    }
}
