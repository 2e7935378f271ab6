using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class WindowTab
{
    private const float PlainSize = 40, ChosenSize = 48;

    private static readonly Color _chosenColor = new(85 / 255f, 49 / 255f, 25 / 255f);

    /// <summary>How much smaller the letters are, so that the longest name has room and all are alike.</summary>
    private float _fit = 1;

    /// <summary>The name of the chosen tab. Its place may change with what there is to show.</summary>
    internal string? Chosen => _curIndex < 0 ? null : NameOf(_tabList[_curIndex]);

    /// <summary>The tab of this name, if it is still there.</summary>
    internal void Choose(string name)
    {
        int index = _tabList.FindIndex(cell => cell.Active && NameOf(cell) == name);
        if (index >= 0 && index != _curIndex) OnTagClick(index, isAnim: false);
    }

    /// <param name="isAnim">As by a press: the marker glides, and the chosen tab is not chosen again.</param>
    public void OnTagClick(int index, bool isAnim)
    {
        if (index >= _tabList.Count)
        {
            BDebug.Log($"index:{index} 大于等于 listCount:{_tabList.Count}", LogType.UI);
            return;
        }
        if (IsTabClickFun?.Invoke(index) == false || (index == _curIndex && isAnim)) return;
        if (_curIndex >= 0) Style(_tabList[_curIndex], PlainSize, Color.White);
        Style(_tabList[index], ChosenSize, _chosenColor);
        _curIndex = index;
        OnClickTabEvent?.Invoke(index);
        MoveTag(_tabList[index].Rect!.AnchoredPosition.Y, isAnim, MarkerSeconds);
        BringIntoView(_tabList[index].Rect!);
    }

    /// <summary>A window may open on a tab that lies below the end of the strip.</summary>
    private void BringIntoView(Rect cell)
    {
        Rect content = _column.Rect;
        float top = -cell.AnchoredPosition.Y - cell.Height * (1 - cell.Pivot.Y) - _column.Padding.Top;
        float bottom = top + cell.Height + _column.Padding.Vertical - _buttonScroll.Viewport!.Height;
        float place = Math.Min(Math.Max(content.AnchoredPosition.Y, bottom), top);
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Max(place, 0) };
    }

    /// <summary>Puts the marker behind the cell at this height.</summary>
    public void MoveTag(float y, bool isAnim, float time)
    {
        y += _column.Padding.Top;
        Tweens.Kill(_select);
        if (isAnim) _select.MoveAnchoredYTo(y, time);
        else _select.AnchoredPosition = _select.AnchoredPosition with { Y = y };
    }

    private void FitNames()
    {
        float fit = 1;
        foreach (Text name in _tabList.Where(cell => cell.Active).Select(cell => cell.Need<Text>("txt_Name")))
        {
            name.Size = name.MaxSize = PlainSize;
            BreakIfLong(name);
            fit = Math.Min(fit, Math.Min(name.Rect.Width / Math.Max(name.PreferredWidth, 1), name.Rect.Height / Math.Max(name.PreferredHeight, 1)));
        }
        _fit = fit;
        for (int i = 0; i < _tabList.Count; i++)
            if (i == _curIndex) Style(_tabList[i], ChosenSize, _chosenColor);
            else Style(_tabList[i], PlainSize, Color.White);
    }

    private static string NameOf(Node cell) => InOneLine(cell.Need<Text>("txt_Name"));

    private static string InOneLine(Text name) => name.text.Replace('\n', ' ');

    /// <summary>Two lines of large letters are easier to read than one of small letters.</summary>
    private static void BreakIfLong(Text name)
    {
        string words = InOneLine(name);
        int gap = words.LastIndexOf(' ');
        if (gap > 0 && name.PreferredWidth > name.Rect.Width) name.text = $"{words[..gap]}\n{words[(gap + 1)..]}";
    }

    private void Style(Node cell, float size, Color color)
    {
        Text name = cell.Need<Text>("txt_Name");
        name.Size = name.MaxSize = size * _fit;
        name.Color = color;
        PlaceDot(cell);
    }

    /// <summary>The red dot lies at the end of the name, as long as that is.</summary>
    private static void PlaceDot(Node cell)
    {
        if (cell.Find("img_Red")?.Rect is not { } dot) return;
        Text name = cell.Need<Text>("txt_Name");
        float room = name.Rect.Width, width = Math.Min(name.PreferredWidth, room);
        float end = name.Rect.AnchoredPosition.X + (name.Align == Align.Left ? width - room / 2 : width / 2);
        // Of two lines the upper one reaches as high as the dot.
        if (name.text.Contains('\n')) end += dot.Width / 2;
        dot.AnchoredPosition = dot.AnchoredPosition with { X = Math.Min(end, (cell.Rect!.Width - dot.Width) / 2) };
    }
}
