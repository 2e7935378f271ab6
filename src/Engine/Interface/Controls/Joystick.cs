using System.Numerics;

namespace Valley.Engine;

/// <summary>A stick under the thumb. Its offset is in units of the canvas, x right and y up, at most its radius long.</summary>
public sealed class Joystick : InterfaceBehaviour, IPointerDown, IDrag, IPointerUp
{
    private static readonly List<Joystick> _active = [];
    private static readonly (Key Key, Key Other, Vector2 Way)[] _keys =
    [
        (Key.W, Key.Up, Vector2.UnitY), (Key.S, Key.Down, -Vector2.UnitY),
        (Key.A, Key.Left, -Vector2.UnitX), (Key.D, Key.Right, Vector2.UnitX),
    ];

    private Vector2 _start, _offset, _reported;
    private bool _isTouched, _isKeyed, _isMoving;

    /// <summary>Whether the keyboard moves it as well, so that the mouse is free.</summary>
    public bool FollowsKeys { get; set; }

    /// <summary>Below this distance the stick rests.</summary>
    public float DeadZone { get; set; } = 8;

    /// <summary>The largest offset; 0 is half the width of the rectangle.</summary>
    public float Radius { get; set; }

    /// <summary>Reports each frame while it is held, not only when the offset changes.</summary>
    public bool RepeatWhileHeld { get; set; } = true;

    /// <summary>Offsets count from where it was pressed, not from its middle.</summary>
    public bool StartsAtPress { get; set; }

    /// <summary>What shows the offset; it may be missing.</summary>
    public Rect? Thumb { get; set; }

    public Listeners TouchStarted { get; } = new();
    public Listeners<Vector2> Moved { get; } = new();
    public Listeners MoveEnded { get; } = new();
    public Listeners TouchEnded { get; } = new();

    public bool IsHeld => _isTouched || _isKeyed;

    /// <summary>By a thumb or the mouse, not by keys.</summary>
    public bool IsTouched => _isTouched;

    public Vector2 Offset => _offset;

    private float Reach => Radius > 0 ? Radius : Rect.Width / 2;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_isTouched || !Rect.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 at)) return;
        _isTouched = true;
        _start = StartsAtPress ? at : Rect.LocalArea.Center;
        if (!_isKeyed) TouchStarted.Invoke();
        SetOffset(at - _start);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_isTouched && Rect.TryScreenToLocal(pointer.Position, pointer.PressCamera, out Vector2 at)) SetOffset(at - _start);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!_isTouched) return;
        _isTouched = false;
        if (!_isKeyed) End();
    }

    protected internal override void OnEnabled() => _active.Add(this);

    protected internal override void OnDisabled()
    {
        _active.Remove(this);
        if (!IsHeld) return;
        _isTouched = _isKeyed = false;
        End();
    }

    internal static void ReportAll()
    {
        for (int i = _active.Count - 1; i >= 0; i--)
            if (i < _active.Count) Lifecycle.Call(_active[i], static stick => stick.Report());
    }

    private void Report()
    {
        if (FollowsKeys) ReadKeys();
        if (!IsHeld) return;
        if (_offset.Length() <= DeadZone)
        {
            EndMove();
            return;
        }
        if (_isMoving && !RepeatWhileHeld && _offset == _reported) return;
        (_isMoving, _reported) = (true, _offset);
        Moved.Invoke(_offset);
    }

    private void ReadKeys()
    {
        Vector2 way = Vector2.Zero;
        if (InputField.Focused is null)
            foreach ((Key key, Key other, Vector2 direction) in _keys)
                if (Input.IsHeld(key) || Input.IsHeld(other)) way += direction;
        bool wasKeyed = _isKeyed;
        _isKeyed = way != Vector2.Zero;
        if (_isTouched || !_isKeyed && !wasKeyed) return;
        if (!wasKeyed) TouchStarted.Invoke();
        if (_isKeyed) SetOffset(Vector2.Normalize(way) * Reach);
        else End();
    }

    private void SetOffset(Vector2 offset)
    {
        float length = offset.Length();
        _offset = length > Reach ? offset * (Reach / length) : offset;
        if (Thumb is not null) Thumb.AnchoredPosition = _offset;
    }

    private void EndMove()
    {
        if (!_isMoving) return;
        _isMoving = false;
        MoveEnded.Invoke();
    }

    private void End()
    {
        SetOffset(Vector2.Zero);
        EndMove();
        TouchEnded.Invoke();
    }
}
