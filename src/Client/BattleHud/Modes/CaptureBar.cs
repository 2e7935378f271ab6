using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Shows how far the capture point is on its way, in the colour of the side that is taking it.</summary>
internal sealed class CaptureBar
{
    private const float Middle = 0.5f, RestWidth = 0.01f;

    private static readonly Color _blueOutline = new(0.19215687f, 0.29803923f, 0.5411765f);
    private static readonly Color _redOutline = new(0.52156866f, 0.20784314f, 0.20784314f);

    private readonly Slider _slider;
    private readonly Text _label;
    private readonly Sprite? _ownFill, _otherFill;
    private int _percent = -1;

    public CaptureBar(Slider slider, string ownFill, string otherFill)
    {
        _slider = slider;
        _label = slider.Need<Text>("txt");
        _ownFill = BResources.Load<Sprite>(ownFill);
        _otherFill = BResources.Load<Sprite>(otherFill);
    }

    public Image Fill => _slider.Fill!.Need<Image>();

    public bool Shown { set => _slider.Node.Active = value; }

    /// <param name="progress">0 blue has taken it, 1 red.</param>
    public static bool IsAtRest(AreaMachine machine, float progress) =>
        Math.Abs(progress - Middle) < RestWidth && machine is { GetBlueSpeed: 0, GetRedSpeed: 0 };

    /// <summary>Whether the player's own side is the one that takes it.</summary>
    public static bool IsOwnWay(float progress) => Sides.IsOwn(progress < Middle ? ECamp.EBlue : ECamp.ERed);

    /// <summary>The side of the progress is that of the camps, the colour that of the player.</summary>
    public void Show(float progress)
    {
        bool isOwn = IsOwnWay(progress);
        SetValue(progress < Middle ? (Middle - progress) * 2 : (progress - Middle) * 2);
        Fill.Sprite = isOwn ? _ownFill : _otherFill;
        _label.OutlineColor = isOwn ? _blueOutline : _redOutline;
    }

    public void SetValue(float share)
    {
        _slider.Value = share;
        int percent = (int)(share * 100);
        if (percent == _percent) return;
        _percent = percent;
        _label.text = $"{percent}%";
    }
}
