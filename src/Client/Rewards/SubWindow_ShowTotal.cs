using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All items at once; they jump in one after another.</summary>
public sealed class SubWindow_ShowTotal(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int AllRewards = 92400104;
    private const int LargestLines = 3;
    private const float SecondsBetweenItems = 0.15f;

    [TransformPath("txt_Title")] private readonly Text txt_Title = null!;
    [TransformPath("sv_Item")] private readonly ScrollView sv_Item = null!;
    [TransformPath("sv_Item/Viewport/Content")] private readonly GridLayout grid = null!;

    private readonly List<Node> cells = [];
    private int ieIndex = -1;

    public override void Close()
    {
        if (ieIndex != -1) IEnumeratorTool.StopRoutineImmediately(ieIndex);
        ieIndex = -1;
        base.Close();
    }

    protected override void OpenUI()
    {
        ObtainInfo obtained = praent.cache!;
        AnalysisInTranslate.SetText(txt_Title, AllRewards);
        while (cells.Count < obtained.idList.Count) cells.Add(BResources.Load<Template>(PropTableTool.ItemCell)!.Copy(grid.Node));
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Active = i < obtained.idList.Count;
            if (!cells[i].Active) continue;
            PropTableTool.SetItemDate(EPropType.getProp, obtained.idList[i], obtained.numList[i], cells[i], showTips: true, isShowBg: true);
            cells[i].LocalScale = Vector3.Zero;
        }
        FitView();
        if (ieIndex != -1) IEnumeratorTool.StopRoutineImmediately(ieIndex);
        ieIndex = IEnumeratorTool.StartRoutine(Reveal(obtained.idList.Count));
    }

    /// <summary>One line of items is as high as itself; more lines have room for three.</summary>
    private void FitView()
    {
        LayoutQueue.RunNow(grid.Node);
        float line = grid.CellSize.Y + grid.Padding.Vertical;
        float more = (LargestLines - 1) * (grid.CellSize.Y + grid.Spacing.Y);
        sv_Item.Rect.SetSize(Axis.Vertical, grid.PreferredSize.Y > line ? line + more : line);
        grid.Rect.AnchoredPosition = Vector2.Zero;
    }

    private IEnumerator Reveal(int count)
    {
        foreach (Node cell in cells.Take(count).ToArray())
        {
            UIWindowEffect.ShowWindow_Scale(cell, PopSeconds);
            yield return Wait.RealSeconds(SecondsBetweenItems);
        }
        ieIndex = -1;
    }
}
