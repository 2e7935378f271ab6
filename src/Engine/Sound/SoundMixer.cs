using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// Adds up all that sounds. A sound card, or a test, asks for the next samples whenever it needs them, on a thread of its own.
/// </summary>
public static class SoundMixer
{
    /// <summary>Samples a second of each of the two channels.</summary>
    public const int Rate = 44100;

    internal static readonly Lock Gate = new();
    private static readonly List<MixedSound> _sounds = [];
    private static volatile bool _hasOutput;

    /// <summary>Without anybody who listens nothing is decoded, and all clocks go on.</summary>
    public static bool HasOutput
    {
        get => _hasOutput;
        set
        {
            _hasOutput = value;
            if (value) return;
            lock (Gate)
            {
                foreach (MixedSound sound in _sounds) sound.Lose();
                _sounds.Clear();
            }
        }
    }

    /// <summary>The next samples, left and right taking turns.</summary>
    public static void Fill(Span<float> stereo)
    {
        stereo.Clear();
        lock (Gate)
        {
            for (int i = _sounds.Count - 1; i >= 0; i--)
            {
                if (Mix(_sounds[i], stereo)) continue;
                _sounds[i].Close();
                _sounds.RemoveAt(i);
            }
        }
        foreach (ref float sample in stereo) sample = RoundOff(sample);
    }

    internal static void Add(MixedSound sound)
    {
        lock (Gate) _sounds.Add(sound);
    }

    /// <summary>A fault on the sound card's thread would end the program.</summary>
    private static bool Mix(MixedSound sound, Span<float> stereo)
    {
        try
        {
            return sound.MixInto(stereo);
        }
        catch (Exception fault)
        {
            Log.Error("A sound broke off", fault);
            return false;
        }
    }

    /// <summary>Many sounds at once would go over the top: what is loud is bent instead of cut.</summary>
    private static float RoundOff(float sample)
    {
        const float knee = 0.8f;
        float size = Math.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
    }
}
