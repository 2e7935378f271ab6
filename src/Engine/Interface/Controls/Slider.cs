namespace Valley.Engine;

/// <summary>A bar that shows a value, and sets it when it is interactable.</summary>
public sealed class Slider : RangeControl
{
    private const string FillPath = "Fill Area/Fill";

    private float _min, _max = 1;
    private bool _wholeNumbers;
    private Rect? _fill;

    public float Min
    {
        get => _min;
        set => ChangeEnd(ref _min, value);
    }

    public float Max
    {
        get => _max;
        set => ChangeEnd(ref _max, value);
    }

    public bool WholeNumbers
    {
        get => _wholeNumbers;
        set
        {
            _wholeNumbers = value;
            if (WasCreated) Value = Value;
        }
    }

    /// <summary>What grows with the value: "Fill Area/Fill" unless another one is set.</summary>
    public Rect? Fill
    {
        get => _fill;
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>The value as a share of the way from one end to the other.</summary>
    public float Share => _max > _min ? (Value - _min) / (_max - _min) : 0;

    protected internal override void OnCreated()
    {
        _fill ??= Node.Find(FillPath)?.Rect;
        base.OnCreated();
    }

    protected override float Clamp(float value)
    {
        if (_wholeNumbers) value = MathF.Round(value);
        return Math.Max(_min, Math.Min(_max, value));
    }

    protected override float ValueAt(float share) => _min + (_max - _min) * share;

    protected override void Show()
    {
        if (!WasCreated) return;
        Place(Handle, Share, Share);
        if (_fill?.Get<Image>() is { Type: ImageType.Filled } image) image.Fill = Share;
        else Place(_fill, 0, Share);
    }

    private void ChangeEnd(ref float end, float value)
    {
        end = value;
        if (!WasCreated) return;
        Value = Value;
        Show();
    }
}
