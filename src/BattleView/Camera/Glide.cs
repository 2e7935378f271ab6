using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>The way to a place that may move, spread evenly over the time that is left.</summary>
internal static class Glide
{
    /// <summary>Where this frame leads; without any time left, to the goal itself.</summary>
    public static Vector3 Step(Vector3 from, Vector3 goal, ref float timeLeft)
    {
        if (timeLeft <= 0) return goal;
        float share = Clock.Delta / timeLeft;
        timeLeft -= Clock.Delta;
        return Vector3.Lerp(from, goal, MathF.Min(share, 1));
    }
}
