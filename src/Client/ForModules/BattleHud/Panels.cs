/*
 * Gives views and panels of the battle small ways in: each member hands out, looks up or switches
 * one thing and returns at once.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

public sealed partial class UnitBattleView
{
    public BaseEntity? Entity => _entity;
}

public sealed partial class Panel_Battle
{
    public void ShowTopRightParent()
    {
        // Switches the direct children only. The parent's own state is left alone, so the buttons
        // stay unseen while it is inactive.
        foreach (Node button in _topRight.Children) button.Active = true;
    }
}

public abstract partial class BasePanel
{
    public Node? Trans => Root;
}

public sealed partial class PanelDepth
{
    public static IReadOnlyList<string> GetSortingLayerNames() => SortingLayers.Names;

    public static int LayerName2EnumLayers(string LayerName) => SortingLayers.IndexOf(LayerName);
}

public sealed partial class PanelManager
{
    /// <summary>
    /// An id without a panel is passed over in silence.
    /// </summary>
    public void UnloadWindow(int panelId) => GetPanel(panelId)?.Destroy();
}

public sealed partial class ParaCurve
{
    public void HideCurve() => _isShown = false;
}

public sealed partial class SkillIndicator
{
    public void Show() => _root.Active = true;
}
