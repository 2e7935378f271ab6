/*
 * Keeps the title, legend and tooltip in step with their settings. Each update compares copies
 * taken at the last build with the present values and rebuilds only what differs, while the
 * tooltip follows the first touch. A rebuild hides the old nodes by name, and the makers in
 * ChartUtils then find them again and wake those still wanted. A press on a legend button changes
 * what the legend shows, which the next drawing of the mesh reads.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Title, legend and tooltip. They are made anew when something about them has changed.</summary>
public abstract partial class BaseChart
{
    private const float TitleSize = 16, LineHeight = 15;

    /// <summary>
    /// A copy, not the title itself: records compare by value, so a title edited in place would
    /// otherwise always equal what is kept here.
    /// </summary>
    private Title? _checkTitle;
    private Vector2 _checkSize;
    private Theme _checkTheme;
    private (bool, Edge, int) _checkLegend;
    private Node? _tooltip;

    public Title title { get; set; } = new();
    public Legend legend { get; set; } = new();
    public Tooltip tooltip { get; set; } = new();

    protected override void OnCreated()
    {
        (_checkTheme, _checkSize) = (theme, Rect.Size);
        BuildTitle();
        BuildLegend();
    }

    protected override void OnUpdate()
    {
        // Has to be worked out before the kept size and theme are overwritten below.
        bool isNew = _checkSize != Rect.Size || _checkTheme != theme;
        // The colours come first, since both builders and the redrawn mesh read themeInfo.
        if (_checkTheme != theme) themeInfo = ThemeInfo.For(theme);
        (_checkSize, _checkTheme) = (Rect.Size, theme);
        if (isNew) RefreshChart();
        if (isNew || _checkTitle != title) BuildTitle();
        if (isNew || _checkLegend != LegendState) BuildLegend();
        CheckTooltip();
    }

    /// <summary>The place in the series of the point near here, or -1.</summary>
    protected abstract int FindData(Vector2 local);

    protected abstract string Describe(int dataIndex);

    /// <summary>
    /// Matches by the start of the name, so "legend" hides legend_0, legend_1 and so on. Nodes are
    /// kept for reuse, not removed.
    /// </summary>
    protected void HideChild(string name)
    {
        foreach (Node child in Node.Children)
            if (child.Name.StartsWith(name)) child.Active = false;
    }

    private (bool, Edge, int) LegendState => (legend.show, legend.location, legend.dataList.Count);

    private void BuildTitle()
    {
        _checkTitle = title with { };
        HideChild("title");
        // Needs its own call, because "sub_title" does not start with "title".
        HideChild("sub_title");
        if (!title.show || title.text == "") return;
        // Turns the vertical share over, so 0 becomes 1 and 1 becomes 0. The result serves as both
        // anchors and pivot, which puts the same spot of the text on that spot of the chart.
        Vector2 share = title.align.ToShare() * new Vector2(1, -1) + Vector2.UnitY;
        AddLine("title", title.text, TitleSize, themeInfo.Text, 0);
        if (title.subText != "") AddLine("sub_title", title.subText, TitleSize - 2, themeInfo.SubText, LineHeight);

        void AddLine(string name, string words, float size, Color color, float below)
        {
            Text line = ChartUtils.AddTextObject(name, Node, null, color, title.align, share, share, share, new Vector2(200, 20), size);
            line.text = words;
            // The margins push away from their own side: left moves the line to the right, top
            // moves it down. The second line goes a further 15 down.
            line.Rect.AnchoredPosition = new Vector2(title.left - title.right, title.bottom - title.top - below);
        }
    }

    private void BuildLegend()
    {
        _checkLegend = LegendState;
        HideChild("legend");
        if (!legend.show) return;
        bool isRow = legend.location is Edge.Top or Edge.Bottom;
        Vector2 edge = legend.location switch
        {
            Edge.Left => new Vector2(0, 0.5f),
            Edge.Right => new Vector2(1, 0.5f),
            Edge.Top => new Vector2(0.5f, 1),
            _ => new Vector2(0.5f, 0),
        };
        // The step from one button to the next: 55 across or 25 down with the default sizes and
        // gap.
        Vector2 size = new(legend.itemWidth, legend.itemHeight), pitch = size + new Vector2(legend.itemGap);
        for (int i = 0; i < legend.dataList.Count; i++)
        {
            Button button = ChartUtils.AddButtonObject($"legend_{i}", Node, null, Color.White, edge, edge, edge, size);
            // Centres the buttons on the edge: three of them get -1, 0 and 1, two get -0.5 and
            // 0.5. A column turns the sign so that the first name is on top.
            float along = i - (legend.dataList.Count - 1) / 2f;
            button.Rect.AnchoredPosition = new Vector2(legend.left - legend.right, legend.bottom - legend.top)
                + (isRow ? new Vector2(along * pitch.X, 0) : new Vector2(0, -along * pitch.Y));
            button.Need<Text>("Text").text = legend.dataList[i];
            // Must come before Paint, which fetches the button back from the legend by its index.
            legend.SetDataButton(i, button);
            // The handlers need a copy of their own; they would all share i and see its value
            // after the loop.
            int index = i;
            button.Clicked.SetListener(() => Toggle(index));
            Paint(index);
        }
    }

    private void Toggle(int index)
    {
        legend.SetShowData(index, !legend.IsShowSeries(index));
        Paint(index);
        RefreshChart();
    }

    /// <summary>A hidden series keeps its button, but pale.</summary>
    private void Paint(int index) =>
        legend.GetButton(index).Need<Image>().Color = themeInfo.GetColor(index).WithAlpha(legend.IsShowSeries(index) ? 1 : 0.35f);

    private void CheckTooltip()
    {
        // Starts from "no point", so a missing touch, an ended one or a failed conversion all end
        // in hiding the card.
        tooltip.DataIndex = -1;
        Vector2 at = default;
        if (tooltip.show && Input.Touches is [{ Phase: not TouchPhase.Ended } touch, ..] && Rect.TryScreenToLocal(touch.Position, null, out at))
            tooltip.DataIndex = FindData(at);
        // While the same point is held, neither the words nor the place of the card are worked out
        // again.
        if (tooltip.DataIndex == tooltip.LastDataIndex) return;
        tooltip.LastDataIndex = tooltip.DataIndex;
        if (tooltip.DataIndex < 0) UIUtils.SetActive(_tooltip, false);
        else ShowTooltip(at);
    }

    private void ShowTooltip(Vector2 at)
    {
        _tooltip = ChartUtils.AddTooltipObject("tooltip", Node, null);
        _tooltip.Need<Image>().Color = themeInfo.TooltipGround;
        Text words = _tooltip.Need<Text>("Text");
        (words.Color, words.text) = (themeInfo.TooltipText, Describe(tooltip.DataIndex));
        // Read after the words are set, as it depends on them. The 6 leaves 3 on each side,
        // matching the offset AddTooltipObject gives the label.
        _tooltip.Rect!.SizeDelta = words.PreferredSize + new Vector2(6);
        _tooltip.LocalPosition = new Vector3(at, 0);
        _tooltip.SetAsLast();
    }
}
