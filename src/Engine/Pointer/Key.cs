namespace Valley.Engine;

/// <summary>The keys that the game knows. What is typed arrives as text.</summary>
public enum Key
{
    W, A, S, D, C, V, X, Up, Left, Down, Right, Space, Enter, Escape, Backspace, Delete, Home, End, Tab, Control, Shift,
}
