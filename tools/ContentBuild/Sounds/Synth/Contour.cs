namespace Valley.ContentBuild;

/// <summary>
/// A value that changes with time in seconds: a pitch, a filter's frequency, a loudness. A plain number is a curve that stands
/// still.
/// </summary>
public readonly struct Contour(Func<double, double> at)
{
    private const int Step = 16;

    public static implicit operator Contour(double value) => new(_ => value);

    public static Contour operator *(Contour a, Contour b) => new(t => a.At(t) * b.At(t));

    public double At(double time) => at(time);

    /// <summary>Glides evenly for the ear: equal times, equal ratios.</summary>
    public static Contour Slide(double from, double to, double seconds) =>
        new(t => from * Math.Pow(to / from, Math.Clamp(t / seconds, 0, 1)));

    /// <summary>Straight lines through the points.</summary>
    public static Contour Through(params (double Time, double Value)[] points) => new(t =>
    {
        if (t <= points[0].Time) return points[0].Value;
        for (int i = 1; i < points.Length; i++)
        {
            if (t >= points[i].Time) continue;
            ((double Time, double Value) from, (double Time, double Value) to) = (points[i - 1], points[i]);
            return from.Value + (to.Value - from.Value) * (t - from.Time) / (to.Time - from.Time);
        }
        return points[^1].Value;
    });

    /// <summary>
    /// Swings around 1; <paramref name="depth"/> 0.01 is about a sixth of a semitone. It sets in over the first moments, like a
    /// player's vibrato.
    /// </summary>
    public static Contour Vibrato(double hz, double depth, double after = 0) =>
        new(t => 1 + depth * Math.Clamp((t - after) * 4, 0, 1) * Math.Sin(Math.Tau * hz * t));

    /// <summary>A hit: up in <paramref name="rise"/>, then dying away, inaudible after <paramref name="fall"/>.</summary>
    public static Contour Stroke(double rise, double fall) =>
        new(t => t < rise ? t / rise : Math.Exp(-6.9 * (t - rise) / fall));

    /// <summary>A breath: soft up, soft down.</summary>
    public static Contour Swell(double rise, double fall) => new(t =>
        t < rise ? Square(Math.Sin(Math.PI / 2 * t / rise))
        : t < rise + fall ? Square(Math.Cos(Math.PI / 2 * (t - rise) / fall))
        : 0);

    /// <summary>A held note: up in <paramref name="rise"/>, steady until <paramref name="length"/>, then released.</summary>
    public static Contour Held(double rise, double length, double release) => new(t =>
        Math.Min(1, t / rise) * (t < length ? 1 : Square(Math.Max(0, 1 - (t - length) / release))));

    /// <summary>One value a sample. The function is asked every 16 samples; between them the line is straight.</summary>
    internal float[] Over(int length)
    {
        float[] values = new float[length];
        double next = at(0);
        for (int start = 0; start < length; start += Step)
        {
            double now = next;
            next = at((start + Step) / (double)Wave.Rate);
            double slope = (next - now) / Step;
            int end = Math.Min(Step, length - start);
            for (int i = 0; i < end; i++) values[start + i] = (float)(now + slope * i);
        }
        return values;
    }

    private static double Square(double value) => value * value;
}
