using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Loads, opens and closes the panels of a battle. A panel's number says how far in front it lies.</summary>
public sealed partial class PanelManager : ManagerBase<PanelManager, PanelTagAttribute>
{
    private const int OrdersOfAPanel = 100;

    private readonly SortedDictionary<int, BasePanel> _panelMap = [];

    public BasePanel? LoadPanel(int panelId)
    {
        if (_panelMap.TryGetValue(panelId, out BasePanel? known)) return known;
        if (GetClassData(panelId) is not { } found)
        {
            BDebug.LogError("未注册面板, 无法加载: " + panelId, LogType.UI);
            return null;
        }
        if (BResources.Load<Template>(((PanelTagAttribute)found.Attribute).ResourcePath) is not { } template) return null;
        Node root = template.Copy(Scenes.Find("Canvas"));
        AddCanvasComponent(root, SortingLayers.Default, panelId * OrdersOfAPanel);
        root.Add<PanelDepth>();
        if (CreateInstance<BasePanel>(panelId, root) is { } panel) _panelMap[panelId] = panel;
        return GetPanel(panelId);
    }

    public BasePanel? GetPanel(int panelId) => _panelMap.GetValueOrDefault(panelId);

    public List<BasePanel> GetAllPanels() => [.. _panelMap.Values];

    public void OpenPanel(int panelId)
    {
        if (GetPanel(panelId) is not { IsActive: false } panel) return;
        if (panel.Root is { } root) root.Need<PanelDepth>().ResetDepth(root.Need<Canvas>().SortingOrder);
        panel.Open();
    }

    public void ClosePanel(int panelId) => ClosePanel(GetPanel(panelId));

    public void ClosePanel(BasePanel? panel)
    {
        if (panel is { IsActive: true }) panel.Close();
    }

    /// <summary>Ends every panel; their objects go with the battle's scene.</summary>
    public void UnloadAllWindow()
    {
        foreach (BasePanel panel in GetAllPanels()) End(panel);
        _panelMap.Clear();
    }

    /// <summary>Gives a node a canvas of its own that sorts itself.</summary>
    public static void AddCanvasComponent(Node transform, string sortingLayerName, int sortingOrder)
    {
        Canvas canvas = transform.GetOrAdd<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingLayer = sortingLayerName;
        canvas.SortingOrder = sortingOrder;
        canvas.ExtraChannels = DepthBand.AllChannels;
    }

    /// <summary>One broken panel must not keep the others from letting go of the battle.</summary>
    private static void End(BasePanel panel)
    {
        try
        {
            panel.Destroy();
        }
        catch (Exception fault)
        {
            Log.Error($"{panel.GetType().Name} did not end properly", fault);
        }
    }
}
