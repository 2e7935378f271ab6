using Valley.Engine;

namespace Valley.Interface;

/// <summary>The tint of a held button.</summary>
public partial class IButton
{
    private float _time = -1;
    private Color _targetColor;

    public bool ischangeColor { get; set; } = true;
    public Color changedColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    /// <summary>The seconds in which the tint comes and goes.</summary>
    public float refInterTime { get; set; } = 1;

    public Graphic? img { get; private set; }

    /// <summary>The colour that the button had when it woke up.</summary>
    [NotSaved]
    public Color normalColor { get; set; } = Color.White;

    protected override void OnUpdate()
    {
        if (_time < 0 || img is null) return;
        img.Color = Color.Lerp(img.Color, _targetColor, (refInterTime - _time) / refInterTime);
        _time -= Clock.RealDelta;
        if (_time < 0) img.Color = _targetColor;
    }

    private void ChangeColor(bool isPressed)
    {
        if (!ischangeColor || img is null) return;
        // What can't be seen stays so while it is held.
        _targetColor = isPressed ? changedColor.WithAlpha(changedColor.A * normalColor.A) : normalColor;
        _time = refInterTime;
    }
}
