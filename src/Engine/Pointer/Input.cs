using System.Numerics;
using System.Text;

namespace Valley.Engine;

/// <summary>
/// Touches, keys and typed text. The window, or a test, tells what happens at any time; the game reads what holds
/// for the running frame. A press and its release never fall into the same frame, however quick they were.
/// <para>
/// Within a frame the game works off touches first, then text, then the keys that edit it. On a slow machine a frame may hold
/// a click, a name and Enter: what happened in another order waits for the next frame, and all that came after it too.
/// </para>
/// </summary>
public static class Input
{
    private abstract record Report;

    private sealed record TouchReport(int Id, Vector2 Position, TouchPhase Phase) : Report;

    private sealed record KeyReport(Key Key, bool IsDown) : Report;

    private sealed record TextReport(string Text) : Report;

    private static readonly List<Report> _reports = [];
    private static readonly List<Touch> _current = [];
    private static readonly HashSet<Key> _held = [], _pressed = [], _released = [];
    private static readonly StringBuilder _typing = new();
    private static bool _isEdited;
    private static float _turned;

    /// <summary>In the order in which they began. One that has ended stays for the frame of its release.</summary>
    public static IReadOnlyList<Touch> Touches => _current;

    /// <summary>Switched off, only one touch at a time counts.</summary>
    public static bool IsMultiTouch { get; set; } = true;

    /// <summary>Where the mouse is, also while nothing is pressed.</summary>
    public static Vector2 Mouse { get; set; }

    /// <summary>How far the mouse wheel was turned in this frame, up is positive, and where the mouse was.</summary>
    public static float Wheel { get; private set; }
    public static Vector2 WheelPosition { get; private set; }

    /// <summary>What was typed since the last frame, in any script.</summary>
    public static string TypedText { get; private set; } = "";

    public static bool IsHeld(Key key) => _held.Contains(key);
    public static bool WasPressed(Key key) => _pressed.Contains(key);
    public static bool WasReleased(Key key) => _released.Contains(key);

    public static void Press(Vector2 position, int id = 0) => _reports.Add(new TouchReport(id, position, TouchPhase.Began));
    public static void Move(Vector2 position, int id = 0) => _reports.Add(new TouchReport(id, position, TouchPhase.Moved));
    public static void Release(Vector2 position, int id = 0) => _reports.Add(new TouchReport(id, position, TouchPhase.Ended));

    public static void TurnWheel(Vector2 position, float steps)
    {
        WheelPosition = position;
        _turned += steps;
    }

    public static void KeyDown(Key key) => _reports.Add(new KeyReport(key, IsDown: true));
    public static void KeyUp(Key key) => _reports.Add(new KeyReport(key, IsDown: false));
    public static void Type(string text) => _reports.Add(new TextReport(text));

    /// <summary>Nothing is held any more: the window has lost the keys and will not hear of their release.</summary>
    public static void ReleaseAll()
    {
        foreach (Key key in _held) KeyUp(key);
        foreach (Touch touch in _current)
            if (touch.Phase != TouchPhase.Ended) Release(touch.Position, touch.Id);
    }

    /// <summary>Takes over what has been reported since the last frame.</summary>
    internal static void BeginFrame()
    {
        BeginTouches();
        _pressed.Clear();
        _released.Clear();
        _typing.Clear();
        _isEdited = false;
        int taken = 0;
        while (taken < _reports.Count && Take(_reports[taken])) taken++;
        _reports.RemoveRange(0, taken);
        TypedText = _typing.Length == 0 ? "" : _typing.ToString();
        (Wheel, _turned) = (_turned, 0);
    }

    internal static void Reset()
    {
        _reports.Clear();
        _current.Clear();
        _held.Clear();
        _pressed.Clear();
        _released.Clear();
        _typing.Clear();
        TypedText = "";
        Wheel = _turned = 0;
        Mouse = Vector2.Zero;
        IsMultiTouch = true;
    }

    private static void BeginTouches()
    {
        _current.RemoveAll(touch => touch.Phase == TouchPhase.Ended);
        for (int i = 0; i < _current.Count; i++)
            _current[i] = _current[i] with { Delta = Vector2.Zero, Phase = TouchPhase.Still };
    }

    /// <summary>False when the report has to wait for the next frame.</summary>
    private static bool Take(Report report) => report switch
    {
        TouchReport touch => _typing.Length == 0 && !_isEdited && TakeTouch(touch),
        TextReport text => !_isEdited && TakeText(text.Text),
        KeyReport { IsDown: true } key => TakePress(key.Key),
        KeyReport key => TakeRelease(key.Key),
        _ => throw new ArgumentOutOfRangeException(nameof(report)),
    };

    private static bool TakeText(string text)
    {
        _typing.Append(text);
        return true;
    }

    /// <summary>A key that is struck twice deletes two letters.</summary>
    private static bool TakePress(Key key)
    {
        if (_held.Contains(key)) return true;
        if (!_pressed.Add(key)) return false;
        _held.Add(key);
        _isEdited |= key is (>= Key.Up and <= Key.Right) or (>= Key.Enter and <= Key.Tab);
        return true;
    }

    private static bool TakeRelease(Key key)
    {
        if (_held.Remove(key)) _released.Add(key);
        return true;
    }

    private static bool TakeTouch(TouchReport report)
    {
        int at = _current.FindIndex(touch => touch.Id == report.Id);
        if (at < 0)
        {
            if (report.Phase == TouchPhase.Began && (IsMultiTouch || _current.Count == 0))
                _current.Add(new Touch(report.Id, report.Position, Vector2.Zero, TouchPhase.Began));
            return true;
        }
        Touch touch = _current[at];
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Began) return false;
        Vector2 delta = touch.Delta + report.Position - touch.Position;
        TouchPhase phase = report.Phase == TouchPhase.Ended ? TouchPhase.Ended
            : delta == Vector2.Zero ? touch.Phase : TouchPhase.Moved;
        _current[at] = touch with { Position = report.Position, Delta = delta, Phase = phase };
        return true;
    }
}
