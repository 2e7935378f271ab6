using System.Numerics;

namespace Valley.Engine;

/// <summary>Cells of one size, row after row. A last row that isn't full stands where all of them do.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100), _spacing;
    private int _columns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Change(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>How many cells a row has; 0 is as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Change(ref _columns, value);
    }

    public override Vector2 PreferredSize => NeededFor(CountChildren()) + new Vector2(Padding.Horizontal, Padding.Vertical);

    public override void Arrange()
    {
        int count = CountChildren(), columns = Math.Min(count, CountColumns()), index = 0;
        Vector2 start = FindStart(NeededFor(count));
        foreach (Node child in Node.ChildList)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            int row = index / columns, missing = Math.Max(0, (row + 1) * columns - count);
            Vector2 cell = new(index % columns + missing * Align.ToShare().X, row);
            Place(rect, start + cell * (_cellSize + _spacing), _cellSize);
            index++;
        }
    }

    private int CountColumns()
    {
        if (_columns > 0) return _columns;
        float room = Rect.Width - Padding.Horizontal + _spacing.X, pitch = _cellSize.X + _spacing.X;
        return pitch <= 0 ? 1 : Math.Max(1, (int)((room + 0.01f) / pitch));
    }

    private Vector2 NeededFor(int count)
    {
        if (count == 0) return Vector2.Zero;
        int columns = Math.Min(count, CountColumns()), rows = (count + CountColumns() - 1) / CountColumns();
        Vector2 cells = new(columns, rows);
        return cells * _cellSize + (cells - Vector2.One) * _spacing;
    }
}
