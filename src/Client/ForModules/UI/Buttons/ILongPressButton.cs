using Valley.Engine;

namespace Valley.Client;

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

    private float timer;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        timer = fistTime;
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
        if (timer > 0)
        {
            timer -= Clock.RealDelta;
            return;
        }
        isTriggerLongPress = true;
        timer = intervalTime;
        onLongPress.Invoke();
    }
}
