namespace Valley.ContentBuild;

/// <summary>One partial of a struck thing: its pitch against the lowest one, its strength, and how long it rings.</summary>
public readonly record struct Partial(double Ratio, double Decibels, double Seconds);

/// <summary>Things that are plucked or struck, computed the way they vibrate.</summary>
public static class Vibration
{
    /// <summary>
    /// A string: one swing runs round in a delay and loses a little treble at each turn.
    /// </summary>
    /// <param name="ring">Seconds until the tone has died away.</param>
    /// <param name="brightness">0 is a thumb on gut, 1 a nail on steel.</param>
    public static Wave String(double hz, double seconds, double ring, double brightness, Dice dice)
    {
        double turn = Math.Tau * hz / Wave.Rate;
        double soft = 0.5 - 0.42 * brightness;
        (double real, double imaginary) = (1 - soft + soft * Math.Cos(turn), soft * Math.Sin(turn));
        double filterDelay = Math.Atan2(imaginary, real) / turn;
        double keep = Math.Min(0.9995, Math.Pow(10, -3 / (ring * hz)) / Math.Sqrt(real * real + imaginary * imaginary));
        double rest = Wave.Rate / hz - filterDelay;
        int whole = (int)(rest - 0.3);
        double part = rest - whole;
        double tuning = Math.Sin((1 - part) * turn / 2) / Math.Sin((1 + part) * turn / 2);

        float[] swing = Burst(whole, hz, brightness, dice);
        Wave tone = new(seconds);
        double lastRaw = 0, lastSoft = 0, lastTuned = 0;
        for (int i = 0, at = 0; i < tone.Samples.Length; i++, at = at + 1 == whole ? 0 : at + 1)
        {
            double raw = swing[at];
            double softened = keep * ((1 - soft) * raw + soft * lastRaw);
            double tuned = tuning * softened + lastSoft - tuning * lastTuned;
            (lastRaw, lastSoft, lastTuned) = (raw, softened, tuned);
            swing[at] = (float)tuned;
            tone.Samples[i] = (float)raw;
        }
        return tone;
    }

    /// <summary>Bars, bells, drums' skins, stones: every partial rings and dies by itself.</summary>
    public static Wave Struck(double hz, double seconds, params ReadOnlySpan<Partial> partials)
    {
        Wave sound = new(seconds);
        foreach (Partial partial in partials)
        {
            double turn = Math.Tau * hz * partial.Ratio / Wave.Rate;
            if (turn > Math.PI * 0.9) continue;
            double keep = Math.Exp(-6.9 / (partial.Seconds * Wave.Rate));
            (double forward, double back) = (2 * keep * Math.Cos(turn), keep * keep);
            double last = 0, now = Math.Sin(turn) * Math.Pow(10, partial.Decibels / 20);
            for (int i = 1; i < sound.Samples.Length; i++)
            {
                sound.Samples[i] += (float)now;
                (last, now) = (now, forward * now - back * last);
            }
        }
        return sound;
    }

    /// <summary>
    /// The pluck itself, one swing long: overtones that weaken as they rise. A string plucked near a fifth of its length lacks
    /// every fifth of them.
    /// </summary>
    private static float[] Burst(int length, double hz, double brightness, Dice dice)
    {
        float[] burst = new float[length];
        int highest = Math.Min(length / 2 - 1, (int)(13000 / hz));
        for (int overtone = 1; overtone <= highest; overtone++)
        {
            double strength = (0.06 + Math.Abs(Math.Sin(Math.PI * overtone * 0.19)))
                * Math.Pow(overtone, 1.05 * brightness - 1.7);
            double phase = Math.PI * dice.Next();
            for (int i = 0; i < length; i++) burst[i] += (float)(strength * Math.Cos(Math.Tau * overtone * i / length + phase));
        }
        float peak = burst.Max(Math.Abs);
        for (int i = 0; i < length; i++) burst[i] /= peak;
        return burst;
    }
}
