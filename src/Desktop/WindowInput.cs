using System.Numerics;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>Tells the engine what mouse and keyboard did since the last frame.</summary>
internal sealed class WindowInput
{
    private static readonly (KeyboardKey Reported, Key Known)[] _keys =
    [
        (KeyboardKey.W, Key.W), (KeyboardKey.A, Key.A), (KeyboardKey.S, Key.S), (KeyboardKey.D, Key.D),
        (KeyboardKey.Q, Key.Q), (KeyboardKey.E, Key.E), (KeyboardKey.R, Key.R), (KeyboardKey.F, Key.F),
        (KeyboardKey.One, Key.One), (KeyboardKey.Two, Key.Two), (KeyboardKey.Three, Key.Three),
        (KeyboardKey.C, Key.C), (KeyboardKey.V, Key.V), (KeyboardKey.X, Key.X),
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Left, Key.Left), (KeyboardKey.Down, Key.Down), (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftSuper, Key.Control), (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
    ];

    private readonly List<Action> _keyReports = [];
    private bool _isPressed;
    private Vector2 _position;
    private int _untold;

    public void Report()
    {
        ReportMouse();
        ReadStrokes();
        foreach ((KeyboardKey reported, Key known) in _keys) ReadKey(reported, known);
        // Whoever clicks on a field and types may have done both since the last frame: the click has to be told first.
        if (_untold > 0) return;
        foreach (Action report in _keyReports) report();
        _keyReports.Clear();
    }

    /// <summary>The system counts presses wherever they are: what belongs to other windows must not be told here later.</summary>
    public void Forget()
    {
        MousePresses.Take();
        _untold = 0;
    }

    private void ReportMouse()
    {
        // Where the system counts in points, a picture has several pixels to each.
        float pixels = Screen.Width / Raylib.GetScreenWidth();
        Vector2 position = new(Raylib.GetMouseX() * pixels, Screen.Height - Raylib.GetMouseY() * pixels);
        bool isPressed = Raylib.IsMouseButtonDown(MouseButton.Left);
        // The mouse may have gone on since. A button that is held was let go before it was pressed again.
        for (int lost = CountLostPresses(isPressed); lost > 0; lost--)
        {
            Tell(!_isPressed, _position);
            Tell(_isPressed, _position);
        }
        if (isPressed != _isPressed) Tell(isPressed, position);
        else if (isPressed && position != _position) Input.Move(position);
        (_isPressed, _position) = (isPressed, position);
        Input.Mouse = position;
        if (Raylib.GetMouseWheelMove() is var steps and not 0) Input.TurnWheel(position, steps);
    }

    private static void Tell(bool isPressed, Vector2 position)
    {
        if (isPressed) Input.Press(position);
        else Input.Release(position);
    }

    /// <summary>
    /// On a slow machine the button may be up again before the next frame asks for it, or down once more. A press that the system
    /// has counted and that is still untold a frame later was lost: the two need not hear of it in the same frame.
    /// </summary>
    private int CountLostPresses(bool isPressed)
    {
        int before = _untold;
        _untold += MousePresses.Take() - (isPressed && !_isPressed ? 1 : 0);
        if (!Raylib.IsWindowFocused() || !Raylib.IsCursorOnScreen()) _untold = 0;
        if (_untold > 0 && !isPressed && MousePresses.IsLastHeldBack()) return 0;
        // Below 0 the window library has heard of it first, or the system counts nothing.
        int old = before * _untold > 0 ? Math.Min(before, _untold) : 0;
        _untold -= old;
        return old;
    }

    /// <summary>
    /// All keys that were struck, in their order: on a slow machine one may be up again before the next frame asks for it. Letters
    /// come in a row of their own, and each belongs where its key was struck: before or after Tab.
    /// </summary>
    private void ReadStrokes()
    {
        for (int struck = Raylib.GetKeyPressed(); struck != 0; struck = Raylib.GetKeyPressed())
        {
            KeyboardKey key = (KeyboardKey)struck;
            if (key is (>= KeyboardKey.Space and <= KeyboardKey.Grave) or (>= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual and not KeyboardKey.KpEnter)) ReadLetter();
            foreach ((KeyboardKey reported, Key known) in _keys)
            {
                if (reported != key) continue;
                _keyReports.Add(() => Input.KeyDown(known));
                if (!Raylib.IsKeyDown(reported)) _keyReports.Add(() => Input.KeyUp(known));
            }
        }
        // Some keys write more than one letter, and a held one writes on.
        while (ReadLetter()) { }
    }

    private bool ReadLetter()
    {
        int letter = Raylib.GetCharPressed();
        if (letter == 0) return false;
        _keyReports.Add(() => Input.Type(char.ConvertFromUtf32(letter)));
        return true;
    }

    private void ReadKey(KeyboardKey reported, Key known)
    {
        if (Raylib.IsKeyReleased(reported)) _keyReports.Add(() => Input.KeyUp(known));
        else if (known is Key.Backspace or Key.Delete or Key.Left or Key.Right && Raylib.IsKeyPressedRepeat(reported)) _keyReports.Add(() => Repeat(known));
    }

    private static void Repeat(Key key)
    {
        if (!Input.IsHeld(key)) return;
        Input.KeyUp(key);
        Input.KeyDown(key);
    }
}
