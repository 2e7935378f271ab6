using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Whoever walks with keys needs no stick: it lies on the field as a thin ring until it is pressed or the pointer comes near.
/// </summary>
internal sealed class StickLook(Joystick stick)
{
    private const float Near = 260, Seconds = 0.15f, Whole = 0.7f;
    private const float RingAtRest = 0.28f, KnobAtRest = 0.3f, KnobSize = 0.55f;

    private readonly Image _ground = stick.Need<Image>("ground"), _ring = stick.Need<Image>("ring"), _knob = stick.Need<Image>("thumb");
    private float _share = -1;

    public void Update()
    {
        float goal = stick.IsTouched || IsPointerNear() ? 1 : 0;
        if (_share == goal) return;
        _share = _share < 0 ? goal : Clock.Approach(_share, goal, Seconds);
        _ground.Node.Active = _share > 0;
        _ground.Color = Color.White.WithAlpha(Whole * _share);
        _ring.Color = Color.White.WithAlpha(RingAtRest * (1 - _share));
        _knob.Color = Color.White.WithAlpha(float.Lerp(KnobAtRest, Whole, _share));
        float size = float.Lerp(KnobSize, 1, _share);
        _knob.Node.LocalScale = new Vector3(size, size, 1);
    }

    private bool IsPointerNear() => stick.Rect.TryScreenToLocal(Input.Mouse, null, out Vector2 at) && at.Length() < Near;
}
