namespace Valley.Battle;

/// <summary>The first thing that went another way than in the recording.</summary>
public sealed record ReplayDifference(int Frame, string Owner, string Field, int Recorded, int Played)
{
    public override string ToString() => $"frame {Frame}, {Owner}, {Field}: recorded {Recorded}, played {Played}";
}
