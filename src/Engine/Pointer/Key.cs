namespace Valley.Engine;

/// <summary>The keys that the game knows. What is typed arrives as text.</summary>
public enum Key
{
    W, A, S, D, Q, E, R, F, C, V, X, One, Two, Three, Up, Left, Down, Right, Space, Enter, Escape, Backspace, Delete, Home, End, Tab, Control, Shift,
}
