namespace Valley.ContentBuild;

/// <summary>Two channels on which sounds get their place: when, how loud, how far left or right.</summary>
public sealed class Stereo
{
    public Wave Left { get; private set; } = new(0.0);

    public Wave Right { get; private set; } = new(0.0);

    /// <summary>In samples of one channel.</summary>
    public int Length => Math.Max(Left.Samples.Length, Right.Samples.Length);

    public double Seconds => Length / (double)Wave.Rate;

    public static implicit operator Stereo(Wave sound) => new Stereo().Add(sound);

    /// <param name="side">-1 is left, 1 is right.</param>
    public Stereo Add(Wave sound, double at = 0, double decibels = 0, double side = 0)
    {
        double angle = (side + 1) * Math.PI / 4;
        double loss = Math.Pow(10, decibels / 20) * Math.Sqrt(2);
        Left.Add(sound, at, 20 * Math.Log10(Math.Max(1e-5, Math.Cos(angle) * loss)));
        Right.Add(sound, at, 20 * Math.Log10(Math.Max(1e-5, Math.Sin(angle) * loss)));
        return this;
    }

    public Stereo Add(Stereo other, double at = 0, double decibels = 0)
    {
        Left.Add(other.Left, at, decibels);
        Right.Add(other.Right, at, decibels);
        return this;
    }

    public Stereo Gain(double decibels) => Each(channel => channel.Gain(decibels));

    public Stereo Each(Func<Wave, Wave> change)
    {
        bool mono = ReferenceEquals(Left, Right);
        Left = change(Left);
        Right = mono ? Left : change(Right);
        return this;
    }

    /// <summary>Adds what the room answers.</summary>
    public Stereo In(Room room, double decibels) => Add(room.Answer(this), 0, decibels);

    /// <summary>
    /// Lays all that sounds on behind the end onto the beginning, as if the piece had been played before: a loop without a
    /// seam.
    /// </summary>
    public Stereo Loop(double seconds) => Each(channel =>
    {
        Wave loop = new(seconds);
        for (int i = 0; i < channel.Samples.Length; i++) loop.Samples[i % loop.Samples.Length] += channel.Samples[i];
        return loop;
    });

    /// <summary>Both channels in one, for sounds that get their place in the world.</summary>
    public Stereo Mono()
    {
        Left.Add(Right).Gain(-6.02);
        Right = Left;
        return this;
    }

    /// <summary>
    /// Brings the piece to its loudness, rounds off what would go above the ceiling, cuts the silent tail and fades the last
    /// moment out.
    /// </summary>
    public Stereo Master(double loudness, bool loop)
    {
        double measured = loop ? Loudness.Whole(this) : Loudness.Loudest(this);
        Gain(loudness - measured);
        RoundOff();
        if (!loop) Trim();
        return this;
    }

    /// <summary>Leaves everything below half strength alone; above it the curve bends towards the ceiling.</summary>
    public Stereo RoundOff()
    {
        const double knee = 0.5, ceiling = 0.84;
        foreach (Wave channel in Channels)
        {
            for (int i = 0; i < channel.Samples.Length; i++)
            {
                double size = Math.Abs(channel.Samples[i]);
                if (size <= knee) continue;
                channel.Samples[i] = (float)(Math.Sign(channel.Samples[i])
                    * (knee + (ceiling - knee) * Math.Tanh((size - knee) / (ceiling - knee))));
            }
        }
        return this;
    }

    internal IEnumerable<Wave> Channels => ReferenceEquals(Left, Right) ? [Left] : [Left, Right];

    private void Trim()
    {
        const float silence = 0.0006f;
        const int fade = Wave.Rate / 100;
        int last = 0;
        foreach (Wave channel in Channels)
        {
            last = Math.Max(last, Array.FindLastIndex(channel.Samples, sample => Math.Abs(sample) > silence));
        }
        int length = last + 1 + fade;
        Each(channel =>
        {
            float[] samples = channel.Samples;
            Array.Resize(ref samples, length);
            for (int i = 0; i < 3 * fade && i < length; i++) samples[length - 1 - i] *= i / (3f * fade);
            return new Wave(samples);
        });
    }
}
