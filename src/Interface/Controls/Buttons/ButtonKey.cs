using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// A key for the button that it hangs on. It presses as a finger would, so that whatever lies above the button comes
/// first. The sign with its name shows up once somebody uses the keyboard.
/// </summary>
public sealed class ButtonKey : InterfaceBehaviour
{
    /// <summary>Beyond all fingers.</summary>
    public const int FirstTouch = 100;

    /// <summary>Pixels. A mouse that is only bumped into doesn't aim.</summary>
    private const float LeastAim = 12;

    private static readonly Key[] _walking = [Key.W, Key.A, Key.S, Key.D, Key.Up, Key.Left, Key.Down, Key.Right];

    private static bool _usesKeys;
    private static int _fingers;

    /// <summary>Two buttons may hear the same key, one of them below the other's window: each has a finger of its own.</summary>
    private readonly int _finger = FirstTouch + _fingers++;

    private Vector2? _pressed;
    private Vector2 _mouse;
    private bool _isAiming;
    private float _time;
    private bool _wasTyping;

    /// <summary>Where the button was a frame ago, while its press waits for it to come to rest.</summary>
    private Vector2? _place;

    public Key key { get; set; }

    /// <summary>For a key that many windows have: only the uppermost button hears it.</summary>
    public bool onlyInSight { get; set; }

    /// <summary>Seconds after which a held key presses anew; 0 presses once.</summary>
    public float repeats { get; set; }

    /// <summary>Whether the mouse aims while the key is held.</summary>
    public bool aims { get; set; }

    protected override void OnCreated() => Node.Find<Text>("text")?.text = key switch
    {
        Key.One => "1",
        Key.Two => "2",
        Key.Three => "3",
        _ => key.ToString(),
    };

    protected override void OnUpdate()
    {
        _usesKeys = _usesKeys || Input.WasPressed(key) || Array.Exists(_walking, Input.WasPressed);
        Get<CanvasGroup>()?.Alpha = _usesKeys ? 1 : 0;
        bool isHeld = Input.IsHeld(key);
        if (_pressed is null)
        {
            Rect button = onlyInSight ? Rect : Node.Parent!.Rect!;
            // Held on, it must not close what has opened above the button meanwhile. A field that was left by this very key has had it.
            bool isAsked = (Input.WasPressed(key) || (isHeld && repeats > 0 && IsInSight(MiddleOf(button)))) && !_wasTyping && InputField.Focused is null;
            if (onlyInSight ? RestsInSight(isAsked) : isAsked) Press(button);
        }
        else if (!isHeld || (repeats > 0 && (_time += Clock.Delta) > repeats))
        {
            Release();
        }
        else if (aims && (_isAiming |= Vector2.Distance(Input.Mouse, _mouse) > LeastAim))
        {
            _pressed = Input.Mouse;
            Input.Move(Input.Mouse, _finger);
        }
        _wasTyping = InputField.Focused is not null;
    }

    protected override void OnDisabled()
    {
        if (_pressed is not null) Release();
        _place = null;
    }

    /// <summary>A dialog that still pops up would be elsewhere when the press arrives.</summary>
    private bool RestsInSight(bool isAsked)
    {
        if (!isAsked && _place is null) return false;
        Vector2 middle = MiddleOf(Rect);
        bool isInSight = IsInSight(middle), rests = isInSight && _place is { } before && Vector2.Distance(before, middle) < 1;
        _place = isInSight && !rests ? middle : null;
        return rests;
    }

    private static Vector2 MiddleOf(Rect button) => button.LocalToScreen(button.LocalArea.Center);

    private bool IsInSight(Vector2 middle) => new Area(Vector2.Zero, new Vector2(Screen.Width, Screen.Height)).Contains(middle)
        && HitTest.Reaches(Node.Parent!, middle);

    private void Press(Rect button)
    {
        (_time, _mouse, _isAiming) = (0, Input.Mouse, false);
        _pressed = MiddleOf(button);
        Input.Press(_pressed.Value, _finger);
    }

    private void Release()
    {
        Input.Release(_pressed!.Value, _finger);
        _pressed = null;
    }
}
