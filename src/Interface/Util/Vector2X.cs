using System.Numerics;

namespace Valley.Interface.Util;

public static class Vector2X
{
    /// <summary>Each part goes its own share of the way.</summary>
    public static Vector2 Lerp(Vector2 from, Vector2 to, float[] t) =>
        from + (to - from) * Vector2.Clamp(new Vector2(t[0], t[1]), Vector2.Zero, Vector2.One);
}
