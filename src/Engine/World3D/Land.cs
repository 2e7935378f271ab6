namespace Valley.Engine;

/// <summary>The still part of a map: ground pieces with all that stands on them, water, and the light.</summary>
public sealed class Land(Mood mood, Mesh[] pieces, Mesh[] water) : EngineObject
{
    public Mood Mood { get; } = mood;
    public ReadOnlySpan<Mesh> Pieces => pieces;
    public ReadOnlySpan<Mesh> Water => water;
}
