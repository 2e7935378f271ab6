namespace Valley.Battle;

/// <summary>How well a scripted hero plays: how many frames pass before he looks up again, and whether he knows when to retreat and what blueprints are for.</summary>
public sealed record ScriptedTalent(int FramesOfAGlance, bool IsExperienced = true)
{
    private const int TrophiesOfANewcomer = 100;

    public static readonly ScriptedTalent Usual = new(3);

    /// <summary>Leaves his opponent the time to learn.</summary>
    public static readonly ScriptedTalent Patient = new(8);

    /// <summary>As a person plays his first battles.</summary>
    public static readonly ScriptedTalent Newcomer = new(23, IsExperienced: false);

    /// <param name="trophies">Those of each person on the other side.</param>
    public static ScriptedTalent Against(IReadOnlyList<int> trophies) => trophies.Any(static count => count < TrophiesOfANewcomer) ? Patient : Usual;
}
