namespace Valley.Interface;

/// <summary>How visible a joystick is.</summary>
public sealed class AlphaControll
{
    public float idleAlpha { get; set; } = 0.5f;
    public float pressedAlpha { get; set; } = 1;
}
