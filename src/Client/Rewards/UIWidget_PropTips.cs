using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells what an item is, beside the cell on which the finger rests.</summary>
[UIWidget(WidgetEnum.PropTips, "WidgetWindows/UIWidget_PropTips/UIWidget_PropTips")]
public sealed class UIWidget_PropTips(string path) : WidgetWindow(path)
{
    /// <summary>What stays free at every edge.</summary>
    private const float Margin = 100;

    /// <summary>Half the height of most cells.</summary>
    private const float CellReach = 62;

    [TransformPath("PropTips")] private readonly Rect _propTips = null!;
    [TransformPath("beak")] private readonly Node _beak = null!;
    [TransformPath("PropTips/nametex")] private readonly Text _nameText = null!;
    [TransformPath("PropTips/nametex/quality")] private readonly Image _quality = null!;
    [TransformPath("PropTips/attex")] private readonly Text _countText = null!;
    [TransformPath("PropTips/describe")] private readonly Text _describe = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not PropTipsDate { config: { } config } date) return;
        base.Show(data, ok, cancel);
        _nameText.text = AnalysisInTranslate.GetTableInTranslate(config.nameID);
        _quality.Color = QualityTableTool.GetColor(config.quality);
        long count = date.atnumtex ?? Owned(config);
        _countText.Node.Active = count != -1;
        _countText.text = $"{AnalysisInTranslate.GetTableInTranslate(date.attexID)}  <color=white>{count.ToString("N0", CultureInfo.InvariantCulture)}</color>";
        _describe.text = AnalysisInTranslate.GetTableInTranslate(config.desID);
        Callout.Place(_propTips, _beak, date.screenPoint, CellReach, Margin);
    }

    /// <summary>What is used up at once never lies in the bag: it is counted where it went, or not at all.</summary>
    private static long Owned(ItemConfig config) => config switch
    {
        { optionType: not EItemOptionType.Auto } => Hub.BagMgr.GetItemNumByID(config.id),
        { type: ItemType.Fragment } => Hub.BagMgr.GetItemNumByID(config.id) + FragmentProgress.Of(config).Held,
        { type: ItemType.Money } => Hub.mUserInfo.BalanceOf(config.Currency),
        _ => -1,
    };
}
