using System.Globalization;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells what an item is, beside the cell on which the finger rests.</summary>
[UIWidget((int)WidgetEnum.PropTips, "WidgetWindows/UIWidget_PropTips/UIWidget_PropTips")]
public sealed class UIWidget_PropTips(string path) : WidgetWindow(path)
{
    /// <summary>What stays free at every edge.</summary>
    private const float Margin = 100;

    [TransformPath("PropTips")] private readonly Rect PropTips = null!;
    [TransformPath("PropTips/nametex")] private readonly Text nametex = null!;
    [TransformPath("PropTips/nametex/quality")] private readonly Image quality = null!;
    [TransformPath("PropTips/attex")] private readonly Text attex = null!;
    [TransformPath("PropTips/describe")] private readonly Text describe = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not PropTipsDate { config: { } config } date) return;
        base.Show(data, ok, cancel);
        nametex.text = AnalysisInTranslate.GetTableInTranslate(config.nameID);
        quality.Color = QualityTableTool.GetColor(config.quality);
        attex.Node.Active = date.atnumtex != -1;
        string count = date.atnumtex.ToString("N0", CultureInfo.InvariantCulture);
        attex.text = $"{AnalysisInTranslate.GetTableInTranslate(date.attexID)}  <color=white>{count}</color>";
        describe.text = AnalysisInTranslate.GetTableInTranslate(config.desID);
        Place(date.screenPoint);
    }

    /// <summary>The panel's lower right corner lies on the cell, unless the panel would then leave the screen.</summary>
    private void Place(Vector3 cell)
    {
        LayoutQueue.RunNow(PropTips.Node);
        Area screen = Transform.Rect!.LocalArea;
        Vector3 touched = Transform.ToLocal(cell);
        PropTips.Node.Position = cell;
        PropTips.Node.LocalPosition += new Vector3(
            WayInside(touched.X - screen.X - PropTips.Width, screen.Width), WayInside(touched.Y - screen.Y + PropTips.Height, screen.Height), 0);
    }

    /// <summary>How far an edge at this place has to move.</summary>
    private static float WayInside(float edge, float size) => edge > size ? size - Margin - edge : edge < Margin ? Margin - edge : 0;
}
