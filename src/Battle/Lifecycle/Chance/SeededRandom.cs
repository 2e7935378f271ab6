namespace Valley.Battle;

/// <summary>
/// A subtractive generator: the same seed gives the same numbers on every machine and under every runtime. Whoever
/// draws outside the rules of the battle (simulated delays, scripted heroes, views) has one of his own.
/// </summary>
public sealed class SeededRandom
{
    private const int Biggest = int.MaxValue;
    private const int StartValue = 161803398;

    private readonly int[] _values = new int[56];
    private int _next;
    private int _nextOther = 21;

    public SeededRandom(int seed)
    {
        int value = StartValue - (seed == int.MinValue ? Biggest : CMath.Abs(seed));
        int following = 1;
        _values[55] = value;
        for (int i = 1; i < 55; i++)
        {
            int place = 21 * i % 55;
            _values[place] = following;
            following = Wrapped(value - following);
            value = _values[place];
        }
        for (int round = 0; round < 4; round++)
        {
            for (int i = 1; i < 56; i++)
            {
                _values[i] = Wrapped(_values[i] - _values[1 + (i + 30) % 55]);
            }
        }
    }

    /// <summary>From min to below max; min itself when both are equal, which draws as well.</summary>
    public int Next(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);
        long range = (long)max - min;
        return range <= Biggest
            ? (int)(Fraction() * range) + min
            : (int)((long)(WideFraction() * range) + min);
    }

    /// <summary>From 0 to below max.</summary>
    public int Next(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(max);
        return (int)(Fraction() * max);
    }

    private static int Wrapped(int value) => value < 0 ? value + Biggest : value;

    private int Sample()
    {
        _next = _next == 55 ? 1 : _next + 1;
        _nextOther = _nextOther == 55 ? 1 : _nextOther + 1;
        int sample = _values[_next] - _values[_nextOther];
        if (sample == Biggest)
        {
            sample--;
        }
        sample = Wrapped(sample);
        _values[_next] = sample;
        return sample;
    }

    private double Fraction() => Sample() * (1.0 / Biggest);

    private double WideFraction()
    {
        int sample = Sample();
        if (Sample() % 2 == 0)
        {
            sample = -sample;
        }
        return (sample + (Biggest - 1.0)) / (2.0 * Biggest - 1.0);
    }
}
