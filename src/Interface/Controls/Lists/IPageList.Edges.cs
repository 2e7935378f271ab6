namespace Valley.Interface;

/// <summary>Tells where the list stands: by its arrows and to its owner.</summary>
public partial class IPageList
{
    /// <summary>A content that is hardly longer than the list has no edges.</summary>
    private const float LeastOverhang = 10;
    private const float NearStart = 0.01f, NearEnd = 0.99f;

    private float Overhang => ContentLength - LengthOf(Rect);
    private float Position => IsVertical ? VerticalPosition : HorizontalPosition;

    private void ShowArrows()
    {
        // Position 1 is the top, but the right end.
        float way = IsVertical ? 1 - Position : Position;
        bool scrolls = Overhang >= LeastOverhang;
        UIUtils.SetActive(m_PointingFirstArrow, scrolls && way > NearStart);
        UIUtils.SetActive(m_PointingEndArrow, scrolls && way < NearEnd);
    }

    private void TellEdge()
    {
        if (Overhang < LeastOverhang) return;
        float position = Position;
        Action? tell = position >= NearEnd ? onBotAction : position <= NearStart ? onTopAction : onMidAction;
        tell?.Invoke();
    }
}
