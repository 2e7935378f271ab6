using System.Numerics;

namespace Valley.Client;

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
        float item = IsVertical ? m_Cell.X : m_Cell.Y;
        (float gapAcross, float gapAlong) = IsVertical ? (cellGap.X, cellGap.Y) : (cellGap.Y, cellGap.X);
        cellScale = full;
        if (Across <= 1) return;
        float gap = GapFor(both);
        if (gap > gapAcross) gap = GapFor(full);
        else cellScale = both;
        float along = gap == 0 ? gapAlong : Math.Min(gapAlong, gapAcross / gap * gapAlong);
        cellGap = IsVertical ? new Vector2(gap, along) : new Vector2(along, gap);

        float GapFor(float scale) => (across - Across * scale * item) / (Across - 1);
    }
}
