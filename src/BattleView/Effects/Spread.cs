using System.Numerics;

namespace Valley.BattleView;

/// <summary>How the parts of an effect are spread over place and time.</summary>
internal static class Spread
{
    /// <summary>A place on a circle, counted in turns from ahead.</summary>
    public static Vector3 Around(float turns, float radius, float height = 0)
    {
        (float sin, float cos) = MathF.SinCos(turns * MathF.Tau);
        return new Vector3(sin * radius, height, cos * radius);
    }

    /// <summary>What begins anew at each whole number, from 0 to 1.</summary>
    public static float Part01(float value) => value - MathF.Floor(value);
}
