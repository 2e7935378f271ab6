using Valley.Engine;

namespace Valley.Interface;

/// <summary>Art that jumps into the picture each time it appears, and may leave it by itself.</summary>
public sealed class PopIn : Behaviour
{
    private Tween? _end;

    /// <summary>Seconds; 0 stays.</summary>
    public float Stays { get; set; }

    protected override void OnEnabled()
    {
        UIWindowEffect.ShowWindow_Scale(Node);
        if (Stays > 0) _end = Tweens.After(Stays, () => Node.Active = false, Node);
    }

    protected override void OnDisabled() => _end?.Kill();
}
