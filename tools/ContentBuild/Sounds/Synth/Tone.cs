namespace Valley.ContentBuild;

/// <summary>Where sound comes from: oscillators and noise.</summary>
public static class Tone
{
    public static Wave Sine(double seconds, Contour hz) => Run(seconds, hz, 0, (phase, _) => Math.Sin(Math.Tau * phase));

    public static Wave Triangle(double seconds, Contour hz) =>
        Run(seconds, hz, 0.25, (phase, _) => 1 - 4 * Math.Abs(phase - 0.5));

    public static Wave Saw(double seconds, Contour hz, double phase = 0) =>
        Run(seconds, hz, phase, (p, step) => 2 * p - 1 - Corner(p, step));

    public static Wave Pulse(double seconds, Contour hz, double width = 0.5) => Run(seconds, hz, 0, (phase, step) =>
        (phase < width ? 1 : -1) + Corner(phase, step) - Corner((phase + 1 - width) % 1, step) - (2 * width - 1));

    /// <summary>A sine whose phase is pushed by another one: bells and glass at odd ratios, reeds at whole ones.</summary>
    public static Wave Pushed(double seconds, Contour hz, double ratio, Contour depth)
    {
        float[] push = Sine(seconds, new Contour(t => hz.At(t) * ratio)).Shape(depth).Samples;
        int at = 0;
        return Run(seconds, hz, 0, (phase, _) => Math.Sin(Math.Tau * phase + push[at++]));
    }

    public static Wave Noise(double seconds, Dice dice)
    {
        Wave noise = new(seconds);
        for (int i = 0; i < noise.Samples.Length; i++) noise.Samples[i] = dice.Next();
        return noise;
    }

    /// <summary>Single clicks at random moments, so many a second: embers, gravel, leaves.</summary>
    public static Wave Crackle(double seconds, Contour density, Dice dice)
    {
        Wave crackle = new(seconds);
        for (int i = 0; i < crackle.Samples.Length; i++)
        {
            if ((dice.Next() + 1) / 2 < density.At(i / (double)Wave.Rate) / Wave.Rate) crackle.Samples[i] = dice.Next();
        }
        return crackle;
    }

    private static Wave Run(double seconds, Contour hz, double phase, Func<double, double, double> wave)
    {
        Wave tone = new(seconds);
        float[] pitch = hz.Over(tone.Samples.Length);
        for (int i = 0; i < pitch.Length; i++)
        {
            double step = pitch[i] / (double)Wave.Rate;
            tone.Samples[i] = (float)wave(phase, step);
            phase += step;
            phase -= Math.Floor(phase);
        }
        return tone;
    }

    /// <summary>Rounds the jump of a wave over two samples, which keeps false low tones out of high notes.</summary>
    private static double Corner(double phase, double step)
    {
        if (phase < step)
        {
            double x = phase / step;
            return x + x - x * x - 1;
        }
        if (phase > 1 - step)
        {
            double x = (phase - 1) / step;
            return x * x + x + x + 1;
        }
        return 0;
    }
}
