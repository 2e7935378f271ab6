namespace Valley.Engine;

/// <summary>Fades all that lies on and below its node. Invisible things can still be pressed.</summary>
public sealed class CanvasGroup : Behaviour
{
    public float Alpha { get; set; } = 1;
}
