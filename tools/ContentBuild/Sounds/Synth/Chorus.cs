/*
 * Widens a mono sound into a stereo mix. Chorused gives each side the dry sound and two quieter
 * delayed copies; the copies differ in delay, sway rate and phase, so left and right drift apart.
 */
namespace Valley.ContentBuild;

/// <summary>Turns one player into several: two delayed copies a side whose delays sway against each other.</summary>
public static class Chorus
{
    public static Stereo Chorused(this Wave dry, double depth = 0.0012, double hz = 0.6)
    {
        Stereo mix = new();
        mix.Left.Add(dry, 0, -4).Add(Copy(dry, 0.011, depth, hz, 0), 0, -6).Add(Copy(dry, 0.019, depth, hz * 0.77, 2), 0, -8);
        mix.Right.Add(dry, 0, -4).Add(Copy(dry, 0.013, depth, hz * 1.13, 3), 0, -6)
            .Add(Copy(dry, 0.017, depth, hz * 0.69, 5), 0, -8);
        return mix;
    }

    private static Wave Copy(Wave dry, double delay, double depth, double hz, double phase)
    {
        float[] source = dry.Samples;
        Wave copy = new(dry.Seconds + delay + depth);
        float[] back = new Contour(t => (delay + depth * Math.Sin(Math.Tau * hz * t + phase)) * Wave.Rate)
            .Over(copy.Samples.Length);
        for (int i = 0; i < copy.Samples.Length; i++)
        {
            // A read position outside the source leaves silence. Between samples the value lies on
            // a straight line: position 10.25 takes three quarters of sample 10 and one quarter of
            // sample 11.
            float at = i - back[i];
            int whole = (int)MathF.Floor(at);
            if (whole < 0 || whole + 1 >= source.Length) continue;
            copy.Samples[i] = source[whole] + (source[whole + 1] - source[whole]) * (at - whole);
        }
        return copy;
    }
}
