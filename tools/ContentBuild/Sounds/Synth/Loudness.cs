/*
 * Measures how loud a sound is, so that parts can be brought to a common level; Band.Join relies
 * on it for its gain. Sums runs a channel through two filters and keeps running totals of the
 * squared result. Blocks cuts these into overlapping windows of 0.4 s and adds the power of both
 * sides. Loudest takes the highest window, while Whole averages them after dropping the quiet
 * ones.
 */
namespace Valley.ContentBuild;

/// <summary>
/// Loudness as people hear it, in LUFS (ITU-R BS.1770): the ear's weighting, then the power of blocks of 0.4 s.
/// </summary>
public static class Loudness
{
    /// <summary>
    /// Multiply before dividing: in whole numbers 2 / 5 alone would be 0.
    /// </summary>
    private const int Block = Wave.Rate * 2 / 5;

    /// <summary>The loudest 0.4 s: what counts for a short sound.</summary>
    public static double Loudest(Stereo mix) => Decibels(Blocks(mix, Wave.Rate / 100).Max());

    /// <summary>The average without pauses: what counts for music.</summary>
    public static double Whole(Stereo mix) => Average(Blocks(mix, Block / 4));

    /// <summary>The same for a sound in the middle.</summary>
    public static double Whole(Wave sound)
    {
        // A centred sound plays on both sides, so the same sums count twice.
        double[] sums = Sums(sound);
        return Average(Blocks(sums, sums, Block / 4));
    }

    private static double Average(List<double> all)
    {
        // Windows at or below -70 are silence. If none remain the result is -70, since Average
        // throws on an empty list.
        double[] blocks = all.Where(power => Decibels(power) > -70).ToArray();
        if (blocks.Length == 0) return -70;
        // The second gate lies 10 dB below the mean power: a mean of -20 drops windows at or below
        // -30. The loudest window is never under the mean, so something remains to average.
        double gate = Decibels(blocks.Average()) - 10;
        return Decibels(blocks.Where(power => Decibels(power) > gate).Average());
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: zero power gives about -120.7.
    /// </summary>
    private static double Decibels(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static List<double> Blocks(Stereo mix, int hop)
    {
        double[] left = Sums(mix.Left);
        return Blocks(left, ReferenceEquals(mix.Left, mix.Right) ? left : Sums(mix.Right), hop);
    }

    private static List<double> Blocks(double[] left, double[] right, int hop)
    {
        List<double> blocks = [];
        // A sound shorter than 0.4 s gets one window ending at its last sample. Its energy is
        // still divided by a full block, so 0.1 s of tone counts a quarter of its power.
        for (int end = Math.Min(Block, left.Length - 1); end < left.Length; end += hop)
        {
            blocks.Add((Power(left, end) + Power(right, end)) / Block);
        }
        return blocks;
    }

    private static double Power(double[] sums, int end)
    {
        // The right side may be shorter than the left, whose length drives the loop; past its end
        // the window holds just what remains.
        end = Math.Min(end, sums.Length - 1);
        return sums[end] - sums[Math.Max(0, end - Block)];
    }

    private static double[] Sums(Wave channel)
    {
        Section high = Shelf();
        Section low = Rumble();
        // One entry more than samples: sums[b] - sums[a] is the energy of samples a to b - 1, so a
        // window costs one subtraction however long it is.
        double[] sums = new double[channel.Samples.Length + 1];
        for (int i = 0; i < channel.Samples.Length; i++)
        {
            double value = low.Next(high.Next(channel.Samples[i]));
            sums[i + 1] = sums[i] + value * value;
        }
        return sums;
    }

    private static Section Shelf()
    {
        const double q = 0.7071752369554196, lift = 1.584864701130855;
        double k = Math.Tan(Math.PI * 1681.974450955533 / Wave.Rate);
        double middle = Math.Pow(lift, 0.4996667741545416);
        double a0 = 1 + k / q + k * k;
        return new Section((lift + middle * k / q + k * k) / a0, 2 * (k * k - lift) / a0, (lift - middle * k / q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    private static Section Rumble()
    {
        const double q = 0.5003270373238773;
        double k = Math.Tan(Math.PI * 38.13547087602444 / Wave.Rate);
        double a0 = 1 + k / q + k * k;
        return new Section(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    /// <summary>
    /// Carries state from sample to sample, so it needs samples in order and a fresh instance for
    /// each channel.
    /// </summary>
    private sealed class Section(double b0, double b1, double b2, double a1, double a2)
    {
        private double _memory1, _memory2;

        public double Next(double value)
        {
            double result = b0 * value + _memory1;
            _memory1 = b1 * value - a1 * result + _memory2;
            _memory2 = b2 * value - a2 * result;
            return result;
        }
    }
}
