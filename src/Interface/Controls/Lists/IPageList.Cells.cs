using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Which rows have a cell, and where it lies.</summary>
public partial class IPageList
{
    private readonly Stack<Node> _spareCells = new();
    private CellInfo[] _cellInfos = [];

    /// <summary>How far a short list has been moved towards the middle.</summary>
    public float FirstPos { get; private set; }

    public virtual Node GetPoolsObj()
    {
        Node? cell = _spareCells.TryPop(out Node? spare) && spare ? spare : m_CellObjectItem!.Copy(Content!.Node);
        cell.SetParent(Content!.Node);
        cell.LocalScale = Vector3.One;
        cell.Active = true;
        return cell;
    }

    public virtual void SetPoolsObj(Node? cell)
    {
        if (cell is null) return;
        _spareCells.Push(cell);
        cell.Active = false;
    }

    public virtual void ScrollListener(Vector2 _)
    {
        (float width, float height) = (m_PlaneWidth, m_PlaneHeight);
        UpdateSize();
        // Whoever opens a closed window fills its lists anyway.
        if ((m_PlaneWidth, m_PlaneHeight) != (width, height) && m_MaxCount >= 0 && !Parking.IsParked(Node)) Refit();
        Centre();
        UpdateCheck();
    }

    /// <summary>Whether a cell at this place along the list lies outside of the view.</summary>
    public bool IsOutRange(float pos)
    {
        Vector2 content = Content!.AnchoredPosition;
        return IsVertical
            ? content.Y + FirstPos + pos > m_CellObjectHeight || content.Y + FirstPos + pos < -Rect.Height
            : content.X + FirstPos + pos < -m_CellObjectWidth || content.X + FirstPos + pos > Rect.Width;
    }

    /// <summary>Takes back the cells that have left the view and fills those that came into it.</summary>
    public void UpdateCheck()
    {
        CellInfo[] infos = _cellInfos;
        // A callback may bring new data: the rest of the old rows is then no longer of interest.
        for (int i = 0; i < infos.Length && infos == _cellInfos; i++)
        {
            bool isOut = IsOutRange(Along(infos[i].pos));
            if (infos[i].obj is null == isOut) continue;
            if (isOut)
            {
                Remove(i);
                continue;
            }
            LastStopPosValue = Content!.AnchoredPosition;
            Fill(i);
        }
    }

    private void FillCells(int count)
    {
        int kept = m_IsClearList || _needsLayout ? 0 : Math.Min(count, m_MaxCount);
        for (int i = kept; i < _cellInfos.Length; i++) SetPoolsObj(_cellInfos[i].obj);
        Array.Resize(ref _cellInfos, count);
        IPageListItem.PrepareNames(count);
        for (int i = kept; i < count; i++) _cellInfos[i] = new CellInfo(PlaceOf(i, count));
        m_MaxCount = count;
        _needsLayout = false;
        Centre();
        for (int i = 0; i < _cellInfos.Length; i++)
        {
            if (!IsOutRange(Along(_cellInfos[i].pos))) Fill(i);
            else if (_cellInfos[i].obj is not null) Remove(i);
        }
    }

    private Vector3 PlaceOf(int row, int count)
    {
        (int line, int slot, float breadth) = SeatOf(row, count);
        float across = slot * (breadth + m_SpacingY), along = line * (CellLength + m_SpacingX);
        return IsVertical ? new Vector3(across, -along, 0) : new Vector3(along, -across, 0);
    }

    /// <summary>The line of a row, its place in there, and how much of the line it takes.</summary>
    private (int Line, int Slot, float Breadth) SeatOf(int row, int count)
    {
        if (!FillsView) return (row / Across, row % Across, CellBreadth);
        int lines = (count + Across - 1) / Across, line = ((row + 1) * lines - 1) / count;
        int first = line * count / lines, next = (line + 1) * count / lines;
        return (line, row - first, BreadthFor(next - first));
    }

    private void Fill(int row)
    {
        Node cell = _cellInfos[row].obj ??= GetPoolsObj();
        cell.Name = IPageListItem.NameOf(row);
        cell.Active = true;
        Place(row);
        Show(row, cell);
    }

    private void Show(int row, Node cell)
    {
        onItemUpdateAction?.Invoke(row, cell);
        IPageListItem.SetIndex(cell, row);
    }

    private void Remove(int row)
    {
        Node cell = _cellInfos[row].obj!;
        onItemRemoveAction?.Invoke(row, cell);
        cell.LocalScale = Vector3.One;
        _cellInfos[row].obj = null;
        SetPoolsObj(cell);
    }

    /// <summary>Puts the cell of a row where it belongs.</summary>
    internal void Place(int row)
    {
        Node cell = _cellInfos[row].obj!;
        if (FillsView) cell.Rect!.SetSize(CrossAxis, SeatOf(row, _cellInfos.Length).Breadth);
        cell.LocalPosition = _cellInfos[row].pos + (IsVertical ? new Vector3(0, FirstPos, 0) : new Vector3(FirstPos, 0, 0));
    }

    /// <summary>Moves the block of cells with the gaps between them to the middle, if it is to be there and fits.</summary>
    private void Centre()
    {
        int count = _cellInfos.Length;
        bool fits = m_Mid && Across == 1 && count * (CellLength + m_SpacingX) < PlaneLength;
        float start = fits ? (PlaneLength - count * CellLength - (count - 1) * m_SpacingX) / 2 : 0;
        float first = IsVertical ? -start : start;
        if (first == FirstPos) return;
        FirstPos = first;
        for (int i = 0; i < count; i++)
            if (_cellInfos[i].obj is not null) Place(i);
    }
}
