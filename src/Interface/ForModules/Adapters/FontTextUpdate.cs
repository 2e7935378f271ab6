/*
 * Fits a text and its ground to the words, then sets the followers one after another behind them.
 * Setting Text writes the words and calls Refresh, which must also run after a change made to
 * artText directly.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A title on a ground that grows with it; what follows the title moves on.</summary>
public sealed class FontTextUpdate : InterfaceBehaviour
{
    private const int ShortText = 5;
    private const float GapAfterLongText = 8;

    public Rect? bgImg { get; set; }
    public Text? artText { get; set; }

    /// <summary>From left to right.</summary>
    public Rect[] follows { get; set; } = [];

    public float gap { get; set; }
    public float TextAndBgDis { get; set; } = -10;
    public float BgWidthOffset { get; set; } = 50;

    [NotSaved]
    public string Text
    {
        get => artText?.text ?? "";
        set
        {
            if (artText is not null) artText.text = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        // Without both text and ground there is nothing to measure against, and the followers stay
        // where they are.
        if (artText is null || bgImg is null) return;
        float width = artText.PreferredWidth;
        artText.Rect.SetSize(Axis.Horizontal, width);
        artText.Rect.AnchoredPosition = artText.Rect.AnchoredPosition with { X = bgImg.AnchoredPosition.X + TextAndBgDis };
        bgImg.SetSize(Axis.Horizontal, width + BgWidthOffset);
        if (Text.Length > ShortText) gap = GapAfterLongText;
        // Needs the ground's new width from above. With a gap of 0, a text 100 wide and an offset
        // of 50, the ground is 150 wide and x begins at 0 - 75 + 100 = 25.
        float x = gap - bgImg.Width / 2 + width;
        foreach (Rect follower in follows)
        {
            follower.Node.LocalPosition = follower.Node.LocalPosition with { X = x };
            x += follower.Width;
        }
    }
}
