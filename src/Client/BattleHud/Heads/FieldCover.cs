using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A part of the display that hides the battlefield behind it. What belongs to a head keeps clear of it, and some grow clearer while a
/// hero or beast is behind them.
/// </summary>
public sealed class FieldCover : InterfaceBehaviour
{
    private const float Seen = 0.3f, Seconds = 0.25f;

    private static readonly List<FieldCover> _active = [];

    private CanvasGroup? _above, _whole;
    private Image? _ground;
    private float _opacity = 1;

    /// <summary>What is left of it while somebody is behind it; without a group of its own it is only the ground that fades, and the signs on it stay.</summary>
    public float Clearest { get; set; } = 1;

    internal static List<FieldCover> Active => _active;

    /// <summary>It takes no room while it is faded out.</summary>
    internal bool IsSeen => _above is not { Alpha: < Seen } && _whole is not { Alpha: < Seen };

    /// <param name="canvas">The size of the whole canvas, in whose units the area is given.</param>
    internal Area Find(Vector2 canvas)
    {
        Area area = Rect.LocalArea;
        Vector2 scale = canvas / Screen.Size, low = Rect.LocalToScreen(area.Min) * scale, high = Rect.LocalToScreen(area.Max) * scale;
        return new Area(low, high - low);
    }

    /// <summary>Once a picture.</summary>
    internal void Clear(bool isFighterBehind)
    {
        float goal = isFighterBehind ? Clearest : 1;
        if (_opacity == goal) return;
        _opacity = Clock.Approach(_opacity, goal, Seconds);
        if (_whole is not null) _whole.Alpha = _opacity;
        else _ground?.Color = _ground.Color.WithAlpha(_opacity);
    }

    protected override void OnCreated()
    {
        _whole = Node.Get<CanvasGroup>();
        _above = Node.Parent?.GetInParents<CanvasGroup>();
        _ground = Node.Get<Image>();
    }

    protected override void OnEnabled() => _active.Add(this);

    protected override void OnDisabled() => _active.Remove(this);
}
