using System.Numerics;

namespace Valley.Interface;

/// <summary>Items that grow with the list.</summary>
public sealed partial class SelectPageList
{
    /// <summary>
    /// Across the list the items take its whole width when that leaves wider gaps than they were made with; else they
    /// grow as much as both sides allow and the gaps take the rest.
    /// </summary>
    private void FitItems()
    {
        float width = Rect.Width / stdWidth, height = Rect.Height / stdHeight, both = Math.Min(width, height);
        float across = IsVertical ? Rect.Width : Rect.Height, full = IsVertical ? width : height;
        float item = IsVertical ? _cell.X : _cell.Y;
        (float gapAcross, float gapAlong) = IsVertical ? (_cellGap.X, _cellGap.Y) : (_cellGap.Y, _cellGap.X);
        _cellScale = full;
        if (Across <= 1) return;
        float gap = GapFor(both);
        if (gap > gapAcross) gap = GapFor(full);
        else _cellScale = both;
        float along = gap == 0 ? gapAlong : Math.Min(gapAlong, gapAcross / gap * gapAlong);
        _cellGap = IsVertical ? new Vector2(gap, along) : new Vector2(along, gap);

        float GapFor(float scale) => (across - Across * scale * item) / (Across - 1);
    }
}
