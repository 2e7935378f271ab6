namespace Valley.ContentBuild;

/// <summary>Chance that always falls the same way for the same seed, so that every build gives the same files.</summary>
public sealed class Dice(uint seed, int take = 0)
{
    private uint _state = seed * 2654435761u | 1;

    public static Dice For(string name, int take) =>
        new(name.Aggregate(2166136261u, (hash, letter) => (hash ^ letter) * 16777619u) + (uint)take * 7919u, take);

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state / 2147483648f;
    }

    /// <summary>The value, off by at most this share of itself: what makes two takes of a sound differ.</summary>
    public double Near(double value, double share = 0.04) => value * (1 + share * Next());

    /// <summary>One choice for each take of a sound, in turn.</summary>
    public string Pick(params ReadOnlySpan<string> choices) => choices[take % choices.Length];
}
