using System.Globalization;
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

public partial class IButton
{
    /// <summary>Whether the pointer is over the button as large as it is while it is held.</summary>
    public bool IsInRange(PointerEvent pointer)
    {
        if (!Rect.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 point)) return false;
        Vector2 min = Rect.LocalArea.Min * scaleParam, max = Rect.LocalArea.Max * scaleParam;
        return point.X >= min.X && point.X <= max.X && point.Y >= min.Y && point.Y <= max.Y;
    }
}

public partial class IPageList
{
    /// <summary>Back to where a cell last came into view.</summary>
    public void MoveToLastPos(int _ = 0)
    {
        Content!.AnchoredPosition = LastStopPosValue;
        ValueChanged.Invoke(Vector2.Zero);
    }

    public virtual void OnClickCell(Node cell)
    {
        if (int.TryParse(cell.Name, CultureInfo.InvariantCulture, out int row)) m_FuncOnClickCallBack?.Invoke(row, cell);
    }
}

public sealed partial class IPageListDrag
{
    public bool GetLockState() => _isLocked;
}
