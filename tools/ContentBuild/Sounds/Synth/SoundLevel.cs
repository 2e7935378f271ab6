namespace Valley.ContentBuild;

/// <summary>
/// How loud things are, in LUFS of their loudest moment. What matters more is louder; what repeats often is soft.
/// </summary>
public static class SoundLevel
{
    public const double Trace = -36, Small = -29, Normal = -24, Strong = -20, Grand = -17;
}
