namespace Valley.Engine;

/// <summary>How much the machine can draw. The program finds it out; the player may choose.</summary>
public static class DrawQuality
{
    /// <summary>Shadows, glow and smooth edges. Without it there is one pass and plain light, for machines without a graphics card.</summary>
    public static bool IsFull { get; set; }

    /// <summary>This run of the program was started with it: the player's settings do not count.</summary>
    public static bool IsAsked { get; set; }
}
