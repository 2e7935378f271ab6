using Valley.Engine;

namespace Valley.Interface.Util;

public static class ColorX
{
    /// <summary>Each part goes its own share of the way.</summary>
    public static Color Lerp(Color from, Color to, float[] t)
    {
        return new Color(Mix(from.R, to.R, t[0]), Mix(from.G, to.G, t[1]), Mix(from.B, to.B, t[2]), Mix(from.A, to.A, t[3]));

        static float Mix(float a, float b, float share) => a + (b - a) * Math.Clamp(share, 0, 1);
    }
}
