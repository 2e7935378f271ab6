using System.Globalization;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells what an item is, beside the cell on which the finger rests.</summary>
[UIWidget(WidgetEnum.PropTips, "WidgetWindows/UIWidget_PropTips/UIWidget_PropTips")]
public sealed class UIWidget_PropTips(string path) : WidgetWindow(path)
{
    /// <summary>What stays free at every edge.</summary>
    private const float Margin = 100;

    [TransformPath("PropTips")] private readonly Rect _propTips = null!;
    [TransformPath("PropTips/nametex")] private readonly Text _nametex = null!;
    [TransformPath("PropTips/nametex/quality")] private readonly Image _quality = null!;
    [TransformPath("PropTips/attex")] private readonly Text _attex = null!;
    [TransformPath("PropTips/describe")] private readonly Text _describe = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not PropTipsDate { config: { } config } date) return;
        base.Show(data, ok, cancel);
        _nametex.text = AnalysisInTranslate.GetTableInTranslate(config.nameID);
        _quality.Color = QualityTableTool.GetColor(config.quality);
        int count = date.atnumtex == -1 ? Owned(config) : date.atnumtex;
        _attex.Node.Active = count != -1;
        _attex.text = $"{AnalysisInTranslate.GetTableInTranslate(date.attexID)}  <color=white>{count.ToString("N0", CultureInfo.InvariantCulture)}</color>";
        _describe.text = AnalysisInTranslate.GetTableInTranslate(config.desID);
        Place(date.screenPoint);
    }

    /// <summary>What is used up at once never lies in the bag: it is counted where it went, or not at all.</summary>
    private static int Owned(ItemConfig config) => config switch
    {
        { optionType: not EItemOptionType.Auto } => Hub.BagMgr.GetItemNumByID(config.id),
        { type: ItemType.Fragment } => Hub.BagMgr.GetItemNumByID(config.id) + FragmentProgress.Of(config).Held,
        { type: ItemType.Money } => (int)(config.TypeValue(0) switch { 1 => Hub.mUserInfo.Diamond, 2 => Hub.mUserInfo.Gold, _ => 0 }),
        _ => -1,
    };

    /// <summary>The panel's lower right corner lies on the cell, unless the panel would then leave the screen.</summary>
    private void Place(Vector3 cell)
    {
        LayoutQueue.RunNow(_propTips.Node);
        Area screen = Transform.Rect!.LocalArea;
        Vector3 touched = Transform.ToLocal(cell);
        _propTips.Node.Position = cell;
        _propTips.Node.LocalPosition += new Vector3(
            WayInside(touched.X - screen.X - _propTips.Width, screen.Width), WayInside(touched.Y - screen.Y + _propTips.Height, screen.Height), 0);
    }

    /// <summary>How far an edge at this place has to move.</summary>
    private static float WayInside(float edge, float size) => edge > size ? size - Margin - edge : edge < Margin ? Margin - edge : 0;
}
