/*
 * Opens the panels that a mode names in OpenedPanels once OnStartGame2Signal is sent.
 */
namespace Valley.Battle;

/// <summary>A mode whose panels open when the opening is over.</summary>
public abstract class PanelGameSystem : GameSystem
{
    protected static readonly int[] PanelsOfThreeAgainstThree = [PanelId.LifeBars, PanelId.Controls, PanelId.Score, PanelId.Minimap, PanelId.Broadcasts];
    protected static readonly int[] PanelsOfOneAgainstOne = [PanelId.LifeBars, PanelId.Controls, PanelId.Duel];

    protected abstract int[] OpenedPanels { get; }

    /// <summary>
    /// Runs after all cores have entered. A mode that overrides it must call the base, or its
    /// panels stay closed.
    /// </summary>
    protected override void OnStart() => MobaGameSys.instance.SignalSet.OnStartGame2Signal.AddListener(OnStartGame2);

    private void OnStartGame2()
    {
        foreach (int panel in OpenedPanels) Stage.Screen.OpenPanel(panel);
    }
}
