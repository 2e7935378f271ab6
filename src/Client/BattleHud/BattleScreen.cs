/*
 * Passes the battle's requests for panels on to the one PanelManager, and its tutorial steps to
 * the BattleGuide part; BattleScreen itself holds no state. ScreenOfBattle.Init ties this to a
 * battle: it hands over the scene's roots, passes the configured delays to LocalNet and gives
 * BattlePicture a new BattleScreen. The widgets are loaded last, after the roots and the picture
 * are in place.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The panels that the battle opens and closes.</summary>
public sealed class BattleScreen : IBattleScreen
{
    private static PanelManager Panels => PanelManager.Inst;

    public void LoadPanel(int id) => Panels.LoadPanel(id);

    public void InitPanels() => Panels.GetAllPanels().ForEach(static panel => panel.Init());

    public void OpenPanel(int id) => Panels.OpenPanel(id);

    public void ClosePanel(int id) => Panels.ClosePanel(id);

    public void CloseAllPanels() => Panels.GetAllPanels().ForEach(Panels.ClosePanel);

    public void UnloadAllWindow() => Panels.UnloadAllWindow();

    /// <summary>
    /// An id without a row in the tutorial only hides the step on show, because BattleGuide hides
    /// before it looks the row up.
    /// </summary>
    public void ShowGuide(int noviceId) => MobaGameSys.instance.Part<BattleGuide>().Show(noviceId);
}

public static class ScreenOfBattle
{
    extension(MobaGameSys battle)
    {
        /// <summary>Takes the roots of a battle scene and puts the picture in place.</summary>
        public void Init(IReadOnlyList<Node> roots, IBattleHost host)
        {
            foreach (Node root in roots) battle.Part<BattleSceneRoots>().Take(root);
            battle.LocalNet.Delays = battle.BattleGameConfig.Delays;
            BattlePicture.Use(new BattleScreen(), host);
            battle.Part<BattleWidgets>().Load();
        }
    }
}
