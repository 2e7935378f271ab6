/*
 * Lets the battle handle panels through IBattleScreen by passing each call to the one
 * PanelManager, except for guides, which go to the battle's own BattleGuide part.
 */
using Valley.Battle;

namespace Valley.Client;

/// <summary>The panels that the battle opens and closes.</summary>
public sealed class BattleScreen : IBattleScreen
{
    private static PanelManager Panels => PanelManager.Inst;

    public void LoadPanel(int id) => Panels.LoadPanel(id);

    /// <summary>
    /// Reaches the panels that the manager holds at this moment; one loaded later isn't initialised
    /// by this call.
    /// </summary>
    public void InitPanels() => Panels.GetAllPanels().ForEach(static panel => panel.Init());

    public void OpenPanel(int id) => Panels.OpenPanel(id);

    public void ClosePanel(int id) => Panels.ClosePanel(id);

    public void CloseAllPanels() => Panels.GetAllPanels().ForEach(Panels.ClosePanel);

    public void UnloadAllWindow() => Panels.UnloadAllWindow();

    public void ShowGuide(int noviceId) => MobaGameSys.instance.Part<BattleGuide>().Show(noviceId);
}
