using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class WindowTab
{
    private const float PlainSize = 40, ChosenSize = 48;

    private static readonly Color ChosenColor = new(85 / 255f, 49 / 255f, 25 / 255f);

    /// <summary>Where the red dot lies beside a name of either size.</summary>
    private static readonly Vector2 dotByPlainName = new(33, 37), dotByChosenName = new(62, 37);

    /// <param name="isAnim">As by a press: the marker glides, and the chosen tab is not chosen again.</param>
    public void OnTagClick(int index, bool isAnim)
    {
        if (index >= tabList.Count)
        {
            BDebug.Log($"index:{index} 大于等于 listCount:{tabList.Count}", LogType.UI);
            return;
        }
        if (IsTabClickFun?.Invoke(index) == false || (index == curIndex && isAnim)) return;
        if (curIndex >= 0) Style(tabList[curIndex], PlainSize, Color.White, dotByPlainName);
        Style(tabList[index], ChosenSize, ChosenColor, dotByChosenName);
        curIndex = index;
        OnClickTabEvent?.Invoke(index);
        MoveTag(tabList[index].Rect!.AnchoredPosition.Y, isAnim, MarkerSeconds);
        BringIntoView(tabList[index].Rect!);
    }

    /// <summary>A window may open on a tab that lies below the end of the strip.</summary>
    private void BringIntoView(Rect cell)
    {
        Rect content = verGroup.Rect;
        float top = -cell.AnchoredPosition.Y - cell.Height * (1 - cell.Pivot.Y) - verGroup.Padding.Top;
        float bottom = top + cell.Height + verGroup.Padding.Vertical - sv_Btn.Viewport!.Height;
        float place = Math.Min(Math.Max(content.AnchoredPosition.Y, bottom), top);
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Max(place, 0) };
    }

    /// <summary>Puts the marker behind the cell at this height.</summary>
    public void MoveTag(float y, bool isAnim, float time)
    {
        y += verGroup.Padding.Top;
        Tweens.Kill(img_Select);
        if (isAnim) img_Select.MoveAnchoredYTo(y, time);
        else img_Select.AnchoredPosition = img_Select.AnchoredPosition with { Y = y };
    }

    private static void Style(Node cell, float size, Color color, Vector2 dot)
    {
        Text name = cell.Find<Text>("txt_Name")!;
        name.Size = name.MaxSize = size;
        name.Color = color;
        if (cell.Find("img_Red") is { Active: true } red) red.Rect!.AnchoredPosition = dot;
    }
}
