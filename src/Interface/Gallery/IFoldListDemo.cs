/*
 * Fills a folding list with four parents, whose numbers of sons come from _counts, and logs the
 * cells that are updated or removed. The callbacks are set before Data hands over the counts, so
 * cells built during that call are already filled.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Four parents with sons.</summary>
public sealed class IFoldListDemo
{
    private static readonly List<int> _counts = [3, 5, 2, 7];

    public IFoldListDemo(Node page)
    {
        IFoldList list = page.Need<IFoldList>("Scroll View");
        list.onFoldListUpdate = (index, cell) =>
        {
            Tell(index, cell);
            // Indexes count from 0 but are shown from 1: index 1 reads as group 2 with 5 sons.
            cell.Need<Text>("button/text").text = $"第 {index + 1} 组（{_counts[index]}）";
            IButton button = cell.Need<IButton>("button");
            button.onClick.SetListener(() => list.OnButtonClick(index));
        };
        list.onItemFoldUpdate = (index, cell) =>
        {
            Tell(index, cell);
            cell.Need<Text>("button/text").text = $"第 {index + 1} 项";
        };
        list.onFoldListRemove = list.onItemFoldRemove = Tell;
        list.Data(_counts, "UI/FoldListparent", "UI/FoldListson");
    }

    private static void Tell(int index, Node cell) => Log.Info($"{index}---{cell.Name}");
}
