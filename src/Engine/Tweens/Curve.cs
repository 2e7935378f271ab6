/*
 * Evaluates a value over time by cubic Hermite interpolation between neighbouring keys. At
 * searches from the front, so the keys must stand in ascending time; nothing here sorts them.
 * Slopes are value per unit of time and come with the keys or from SmoothSlopes, which has to run
 * again if they are to follow changed keys.
 */
namespace Valley.Engine;

public record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>A value over time, smooth between its keys and level outside them.</summary>
public sealed class Curve(params IEnumerable<CurveKey> keys)
{
    public Curve() : this([]) { }

    public List<CurveKey> Keys { get; set; } = [.. keys];

    public static Curve Linear(float from = 0, float to = 1) => new(new CurveKey(0, from, 0, to - from), new CurveKey(1, to, to - from));

    /// <summary>Pairs of time and value; the slopes lead through the neighbours.</summary>
    public static Curve? FromNumbers(float[] numbers)
    {
        if (numbers.Length == 0 || numbers.Length % 2 != 0) return null;
        Curve curve = new();
        for (int i = 0; i < numbers.Length; i += 2) curve.Keys.Add(new CurveKey(numbers[i], numbers[i + 1]));
        curve.SmoothSlopes();
        return curve;
    }

    public float At(float time)
    {
        if (Keys.Count == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        // The first key later than the time ends the segment. The key before it is not later, so
        // Between gets a span above zero even where two keys share a time.
        for (int i = 1; i < Keys.Count; i++)
            if (time < Keys[i].Time) return Between(Keys[i - 1], Keys[i], time);
        return Keys[^1].Value;
    }

    public void SmoothSlopes()
    {
        for (int i = 0; i < Keys.Count; i++)
        {
            // An end key stands in for its missing neighbour: keys (0, 0), (1, 2), (3, 3) get the
            // slopes 2, 1 and 0.5.
            CurveKey before = Keys[Math.Max(0, i - 1)], after = Keys[Math.Min(Keys.Count - 1, i + 1)];
            float time = after.Time - before.Time;
            float slope = time <= 0 ? 0 : (after.Value - before.Value) / time;
            Keys[i] = Keys[i] with { InSlope = slope, OutSlope = slope };
        }
    }

    private static float Between(CurveKey a, CurveKey b, float time)
    {
        float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutSlope
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.InSlope;
    }
}
