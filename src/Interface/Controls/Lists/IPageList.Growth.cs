using Valley.Engine;

namespace Valley.Interface;

/// <summary>How cells grow with their list. Lengths are counted along the way of scrolling, breadths across it.</summary>
public partial class IPageList
{
    /// <summary>A list that has become shorter by one of its whole lines keeps the others as they are.</summary>
    private const float Rounding = 0.01f;

    private float _leastLength, _leastBreadth;

    /// <summary>No cell stays where it is, as after a change of their size.</summary>
    private bool _needsLayout = true;

    private float PlaneBreadth => IsVertical ? m_PlaneWidth : m_PlaneHeight;

    /// <summary>Each row's share of the way.</summary>
    private float LengthPerRow => (CellLength + m_SpacingX) / Across;

    private int MostAcross => Math.Max(1, (int)((PlaneBreadth + m_SpacingY) / (_leastBreadth + m_SpacingY)));

    /// <summary>
    /// The player may give the window another shape at any time, and one that has just been made gets its own only at the end of
    /// the frame. What he looks at stays in view.
    /// </summary>
    private void Refit()
    {
        (float way, float perRow) = (Scrolled, LengthPerRow);
        if (onResizeAction is not null) onResizeAction();
        else PlaceAnew();
        if ((way, perRow) != (Scrolled, LengthPerRow)) MoveWithin(way / perRow * LengthPerRow);
    }

    /// <summary>Cells keep their rows: whose row then lies out of view is told so like after any movement.</summary>
    private void PlaceAnew()
    {
        GrowCells(m_MaxCount);
        FitContent(m_MaxCount);
        if (!_needsLayout) return;
        _needsLayout = false;
        for (int i = 0; i < _cellInfos.Length; i++)
        {
            _cellInfos[i].pos = PlaceOf(i, m_MaxCount);
            if (_cellInfos[i].obj is not null) Place(i);
        }
    }

    private void GrowCells(int count)
    {
        if (m_IsRowFull) FillRow();
        if (LinesInView > 0 || HasWholeLines) FillLines();
        if (FillsView) SpreadCells(count);
    }

    /// <summary>With more or fewer cells in a row each of them gets another place.</summary>
    private void FillRow()
    {
        int row = MostAcross;
        _needsLayout |= row != m_Row;
        m_Row = row;
        if (HasWholeLines) Resize(CrossAxis, BreadthFor(row));
    }

    private void FillLines() => Resize(MainAxis, LengthFor(HasWholeLines ? CountWholeLines() : LinesInView));

    /// <summary>Cells that have become wider keep their shape as far as they can.</summary>
    private int CountWholeLines()
    {
        float length = _leastLength * (m_IsRowFull ? BreadthFor(m_Row) / _leastBreadth : 1);
        return Math.Max(1, (int)((PlaneLength + m_SpacingX) / (length + m_SpacingX)));
    }

    private void SpreadCells(int count)
    {
        // Cells had better be of one size, but not at the price of their shape.
        const float unevenness = 2;
        int fewest = LinesOf(MostAcross), most = (int)((PlaneLength + m_SpacingX) / (_leastLength + m_SpacingX));
        int lines = Enumerable.Range(fewest, Math.Max(1, most - fewest + 1)).MinBy(Misfit), row = RowOf(lines);
        _needsLayout |= row != m_Row || count != m_MaxCount;
        m_Row = row;
        Resize(CrossAxis, BreadthFor(row));
        Resize(MainAxis, LengthFor(lines));

        int LinesOf(int row) => Math.Max(1, (count + row - 1) / row);

        int RowOf(int lines) => Math.Max(1, (count + lines - 1) / lines);

        float Misfit(int lines)
        {
            int row = RowOf(lines);
            float stretch = BreadthFor(row) / _leastBreadth / (LengthFor(lines) / _leastLength);
            return MathF.Abs(MathF.Log(stretch)) + unevenness * (1 - (float)count / (row * lines));
        }
    }

    private float BreadthFor(int row) => (PlaneBreadth + m_SpacingY) / row - m_SpacingY;

    private float LengthFor(int lines) => Math.Max(_leastLength, (PlaneLength + m_SpacingX) / lines - m_SpacingX);

    private void Resize(Axis axis, float size)
    {
        if (MathF.Abs(size - (axis == Axis.Horizontal ? m_CellObjectWidth : m_CellObjectHeight)) < Rounding) return;
        if (axis == Axis.Horizontal) m_CellObjectWidth = size;
        else m_CellObjectHeight = size;
        _needsLayout = true;
        foreach (Node cell in _spareCells.Concat(_cellInfos.Select(info => info.obj).OfType<Node>())) cell.Rect!.SetSize(axis, size);
    }
}
