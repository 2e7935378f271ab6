namespace Valley.ContentBuild;

/// <summary>
/// One channel of sound. Every operation changes it in place and returns it, so that a sound reads as one chain.
/// </summary>
public sealed class Wave(float[] samples)
{
    public const int Rate = 44100;

    public Wave(double seconds) : this(new float[Math.Max(1, (int)Math.Round(seconds * Rate))]) { }

    public float[] Samples { get; private set; } = samples;

    public double Seconds => Samples.Length / (double)Rate;

    public Wave Copy() => new((float[])Samples.Clone());

    public Wave Gain(double decibels) => Scale(Math.Pow(10, decibels / 20));

    public Wave Scale(double factor)
    {
        for (int i = 0; i < Samples.Length; i++) Samples[i] *= (float)factor;
        return this;
    }

    /// <summary>Multiplies by the curve: an envelope, a tremolo.</summary>
    public Wave Shape(Contour curve)
    {
        float[] values = curve.Over(Samples.Length);
        for (int i = 0; i < Samples.Length; i++) Samples[i] *= values[i];
        return this;
    }

    /// <summary>Lays another sound on top and grows when that one lasts longer.</summary>
    public Wave Add(Wave other, double at = 0, double decibels = 0)
    {
        int start = (int)Math.Round(at * Rate);
        if (start + other.Samples.Length > Samples.Length)
        {
            float[] longer = Samples;
            Array.Resize(ref longer, start + other.Samples.Length);
            Samples = longer;
        }
        float factor = (float)Math.Pow(10, decibels / 20);
        for (int i = 0; i < other.Samples.Length; i++) Samples[start + i] += other.Samples[i] * factor;
        return this;
    }

    public Wave LowPass(Contour hz, double resonance = 0.7) => Filter(hz, resonance, Pass.Low);

    public Wave HighPass(Contour hz, double resonance = 0.7) => Filter(hz, resonance, Pass.High);

    /// <summary>
    /// Keeps what lies around the frequency; a higher resonance keeps less. The centre passes at full strength.
    /// </summary>
    public Wave BandPass(Contour hz, Contour resonance) => Filter(hz, resonance, Pass.Band);

    /// <summary>Bends peaks over softly: 1 hardly, 4 clearly. Quiet parts become louder.</summary>
    public Wave Saturate(double drive)
    {
        double top = 1 / Math.Tanh(drive);
        for (int i = 0; i < Samples.Length; i++) Samples[i] = (float)(Math.Tanh(Samples[i] * drive) * top);
        return this;
    }

    /// <summary>Takes off a constant offset and anything too low to hear.</summary>
    public Wave Centre() => HighPass(25);

    private enum Pass { Low, Band, High }

    /// <summary>State-variable filter in the trapezoidal form, which stays calm while its frequency moves.</summary>
    private Wave Filter(Contour hz, Contour resonance, Pass pass)
    {
        double memory1 = 0, memory2 = 0, k = 0, a1 = 0, a2 = 0, a3 = 0;
        for (int i = 0; i < Samples.Length; i++)
        {
            if (i % 16 == 0)
            {
                double time = i / (double)Rate;
                double g = Math.Tan(Math.PI * Math.Clamp(hz.At(time), 5, Rate * 0.45) / Rate);
                k = 1 / resonance.At(time);
                a1 = 1 / (1 + g * (g + k));
                a2 = g * a1;
                a3 = g * a2;
            }
            double input = Samples[i], v3 = input - memory2;
            double band = a1 * memory1 + a2 * v3;
            double low = memory2 + a2 * memory1 + a3 * v3;
            memory1 = 2 * band - memory1;
            memory2 = 2 * low - memory2;
            Samples[i] = (float)(pass switch { Pass.Low => low, Pass.Band => k * band, _ => input - k * band - low });
        }
        return this;
    }
}
