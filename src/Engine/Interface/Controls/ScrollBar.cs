namespace Valley.Engine;

/// <summary>Shows which part of something is in view, and moves it.</summary>
public sealed class ScrollBar : RangeControl
{
    private const string HandlePath = "Sliding Area/Handle";

    private float _size = 0.2f;

    /// <summary>How much is in view, as a share of the whole.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    protected internal override void OnCreated()
    {
        Handle ??= Node.Find(HandlePath)?.Rect;
        base.OnCreated();
    }

    protected override float Clamp(float value) => Math.Clamp(value, 0, 1);

    /// <summary>The pointer holds the handle in its middle.</summary>
    protected override float ValueAt(float share) => _size >= 1 ? 0 : Math.Clamp((share - _size / 2) / (1 - _size), 0, 1);

    protected override void Show()
    {
        if (!WasCreated) return;
        float start = Value * (1 - _size);
        Place(Handle, start, start + _size);
    }
}
