using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Bends the upright list beside it into an arc.</summary>
[Needs(typeof(IPageList))]
public sealed class SpecialRadianIPageList : Behaviour
{
    /// <summary>The height, from the top of the view, at which cells stand furthest out.</summary>
    public float refMidY { get; set; }

    /// <summary>Where they stand there.</summary>
    public float refMidxDelta { get; set; }

    /// <summary>How far they go back for each unit above or below.</summary>
    public float deltaradian { get; set; }

    private IPageList _pageList = null!;

    protected override void OnCreated() => InitSpecialIPageList();

    public void InitSpecialIPageList()
    {
        _pageList = Need<IPageList>();
        _pageList.onTopAction = _pageList.onMidAction = _pageList.onBotAction = _pageList.CellsPlaced = OnMidDragAction;
    }

    private void OnMidDragAction()
    {
        float scrolled = _pageList.Content!.AnchoredPosition.Y;
        IReadOnlyList<Node> cells = _pageList.Content.Node.Children;
        for (int i = 0; i < cells.Count; i++)
        {
            Rect cell = cells[i].Rect!;
            float y = cell.AnchoredPosition.Y;
            cell.AnchoredPosition = new Vector2(refMidxDelta - MathF.Abs(y + scrolled - refMidY) * deltaradian, y);
        }
    }
}
