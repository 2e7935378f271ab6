namespace Valley.Engine;

/// <summary>The still part of a map: ground pieces with all that stands on them, water, and the light.</summary>
public sealed class Land(Mood mood, Mesh[] pieces, Mesh[] water) : EngineObject
{
    /// <summary>What is lower hides nobody. It is best kept in pieces of its own: whatever may hide somebody takes longer to draw.</summary>
    public const float CoverHeight = 0.65f;

    public Mood Mood { get; } = mood;
    public ReadOnlySpan<Mesh> Pieces => pieces;
    public ReadOnlySpan<Mesh> Water => water;
}
