namespace Valley.Battle;

/// <summary>
/// How well a scripted hero plays: how many frames pass before he looks up again, whether he knows when to retreat and what
/// blueprints are for, and how many of a hundred skills he aims beside the mark.
/// </summary>
public sealed record ScriptedTalent(int FramesOfAGlance, bool IsExperienced = true, int Misses = 0)
{
    private const int TrophiesOfAMaster = 1800;

    /// <summary>What some five won battles bring.</summary>
    private const int TrophiesOfABeginner = 150;

    public static readonly ScriptedTalent Usual = new(3);

    /// <summary>Leaves people the time to think.</summary>
    public static readonly ScriptedTalent Patient = new(9);

    /// <summary>Three at once leave a person more time: he can't watch them all.</summary>
    public static readonly ScriptedTalent PatientTeam = new(15, Misses: 7);

    /// <summary>As a person plays his first battles.</summary>
    public static readonly ScriptedTalent Newcomer = new(23, IsExperienced: false);

    /// <summary>
    /// Whoever plays middlingly wins more than half of his battles, until he has won very many. In a duel nobody helps a beginner:
    /// there he meets his like.
    /// </summary>
    /// <param name="trophies">Those of each person on the other side.</param>
    public static ScriptedTalent Against(IReadOnlyList<int> trophies, bool isDuel)
    {
        if (isDuel && trophies.Any(static count => count < TrophiesOfABeginner)) return Newcomer;
        if (!trophies.Any(static count => count < TrophiesOfAMaster)) return Usual;
        return isDuel ? Patient : PatientTeam;
    }
}
