using Valley.Engine;

namespace Valley.Interface;

/// <summary>A button that can also be held: then it calls again and again and gives no click.</summary>
public sealed class ILongPressButton : IButton
{
    /// <summary>Seconds until the first call.</summary>
    public float fistTime { get; set; } = 0.1f;

    /// <summary>Seconds from one call to the next.</summary>
    public float intervalTime { get; set; } = 0.1f;

    public IComponentOnClick onLongPress { get; } = new();
    public IComponentOnClick onLongPressOver { get; } = new();

    public bool isTriggerLongPress { get; private set; }

    private float _timer;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        _timer = fistTime;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (isPress && isTriggerLongPress) Release();
        else base.OnPointerUp(pointer);
    }

    protected override void OnUpdate()
    {
        if (isPress) Hold();
        else if (isTriggerLongPress)
        {
            isTriggerLongPress = false;
            onLongPressOver.Invoke();
        }
    }

    private void Hold()
    {
        if (_timer > 0)
        {
            _timer -= Clock.RealDelta;
            return;
        }
        isTriggerLongPress = true;
        _timer = intervalTime;
        onLongPress.Invoke();
    }
}
