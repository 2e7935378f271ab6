/*
 * Computes only the reverberation of a stereo sound; Stereo.In mixes it with the dry one. Answer
 * has Prepare filter, delay and smear each channel, then steps through the samples, reading all
 * lines before writing to them. Every Line holds its own buffer, position and filter state, and
 * Answer builds new ones per call, so no echo carries over to the next sound.
 */
namespace Valley.ContentBuild;

/// <summary>
/// Reverberation: the sound is first smeared by short all-pass delays, then runs round in twelve long delay lines that feed
/// each other.
/// </summary>
/// <param name="seconds">Time until the room is silent (-60 dB).</param>
/// <param name="damping">Frequency above which the walls swallow sound; lower is softer.</param>
/// <param name="size">1 is a hall, 0.3 a small stone court.</param>
public sealed class Room(double seconds, double damping = 5000, double size = 1)
{
    /// <summary>
    /// Delays in samples at size 1. They are primes, so their echoes rarely coincide; the count
    /// must stay a multiple of four for the output loop in Answer.
    /// </summary>
    private static readonly int[] _lines = [1427, 1601, 1777, 1931, 2137, 2273, 2399, 2617, 2789, 2903, 3169, 3457];
    private static readonly int[] _smears = [142, 107, 379, 277];

    public Stereo Answer(Stereo dry)
    {
        int length = Math.Max(dry.Left.Samples.Length, dry.Right.Samples.Length) + (int)(seconds * Wave.Rate);
        float[] left = Prepare(dry.Left, length, 0);
        float[] right = Prepare(dry.Right, length, 23);
        Line[] lines = _lines.Select((line, i) => new Line((int)(line * size), seconds, damping, i)).ToArray();
        float[] heard = new float[lines.Length];
        (float[]? wetLeft, float[]? wetRight) = (new float[length], new float[length]);
        for (int n = 0; n < length; n++)
        {
            float sum = 0f;
            for (int i = 0; i < lines.Length; i++) sum += heard[i] = lines[i].Read(n);
            // Taking twice the average from every line mixes them without adding or losing energy,
            // so only Line's own losses set the decay. Another factor would change the decay time
            // or make the loop grow.
            float shared = sum * 2 / lines.Length;
            for (int i = 0; i < lines.Length; i++)
            {
                lines[i].Write((i % 2 == 0 ? left[n] : right[n]) + heard[i] - shared);
            }
            for (int i = 0; i < lines.Length; i += 4)
            {
                wetLeft[n] += heard[i] - heard[i + 2];
                wetRight[n] += heard[i + 1] - heard[i + 3];
            }
        }
        Stereo wet = new();
        wet.Left.Add(new Wave(wetLeft).Shape(Ending(length)), 0, -11);
        wet.Right.Add(new Wave(wetRight).Shape(Ending(length)), 0, -11);
        return wet;
    }

    private static Contour Ending(int length)
    {
        double end = length / (double)Wave.Rate;
        return new Contour(t => Math.Clamp((end - t) / 0.05, 0, 1));
    }

    private float[] Prepare(Wave dry, int length, int spread)
    {
        const float pass = 0.62f;
        // Works on a copy, since Stereo.In still adds the echo to the dry sound afterwards.
        float[] input = dry.Copy().HighPass(160).Samples;
        float[] samples = new float[length];
        int wait = (int)(0.018 * size * Wave.Rate);
        // The wait before the first echo grows with size, 18 ms at 1. Input that would run past
        // length is cut.
        Array.Copy(input, 0, samples, wait, Math.Min(input.Length, length - wait));
        foreach (int smear in _smears)
        {
            float[] delay = new float[smear + spread];
            for (int i = 0, at = 0; i < length; i++, at = at + 1 == delay.Length ? 0 : at + 1)
            {
                float old = delay[at];
                // The same factor in both formulas, with opposite signs, spreads the sound in time
                // but leaves the strength of each frequency alone.
                float now = samples[i] + pass * old;
                delay[at] = now;
                samples[i] = old - pass * now;
            }
        }
        return samples;
    }

    /// <summary>A delay line whose length sways a little, so that no single tone of the room rings on.</summary>
    private sealed class Line(int length, double seconds, double damping, int number)
    {
        private const int Sway = 9;

        private readonly float[] _buffer = new float[length + 2 * Sway];
        /// <summary>
        /// The loss per pass grows with length, so all lines reach -60 dB together. A line lasting
        /// a tenth of seconds keeps 10^-0.3, about 0.5, and ten passes give 0.001.
        /// </summary>
        private readonly float _keep = (float)Math.Pow(10, -3.0 * length / (seconds * Wave.Rate));
        private readonly float _soften = (float)Math.Exp(-Math.Tau * damping / Wave.Rate);
        private int _at;
        private float _offset;
        private float _slope;
        private float _damped;

        public float Read(int time)
        {
            if (time % 64 == 0)
            {
                // A new target every 64 samples, approached in a straight line, saves a sine per
                // sample. Read therefore needs consecutive times from 0, with one Write after
                // each.
                float next = (float)(Sway * Math.Sin(Math.Tau * (0.31 + 0.07 * number) * time / Wave.Rate + number));
                _slope = (next - _offset) / 64;
            }
            _offset += _slope;
            float back = length + _offset;
            int whole = (int)back;
            float part = back - whole;
            float first = Past(whole);
            float value = first + (Past(whole + 1) - first) * part;
            _damped = value * _keep + (_damped - value * _keep) * _soften;
            // The tiny offset keeps a fading tail from sinking into denormal floats, which can be
            // very slow to compute.
            return _damped + 1e-15f;
        }

        public void Write(float value)
        {
            _buffer[_at] = value;
            if (++_at == _buffer.Length) _at = 0;
        }

        private float Past(int steps)
        {
            // _at is the slot written next, so one step back is the newest value.
            int index = _at - steps;
            return _buffer[index < 0 ? index + _buffer.Length : index];
        }
    }
}
