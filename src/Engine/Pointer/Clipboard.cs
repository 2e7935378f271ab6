namespace Valley.Engine;

/// <summary>The text that was copied last: the system's when the window brings one, else only the game's own.</summary>
public static class Clipboard
{
    private static string _own = "";

    public static Func<string>? Read { get; set; }
    public static Action<string>? Write { get; set; }

    public static string Text
    {
        get => Read?.Invoke() ?? _own;
        set
        {
            _own = value;
            Write?.Invoke(value);
        }
    }
}
