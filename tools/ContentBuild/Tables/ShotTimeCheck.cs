using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Some skills fire for several frames. What they have not fired when the cast ends is lost.</summary>
internal static class ShotTimeCheck
{
    private const int Frame = 50;

    /// <summary>So many more shots a reinforcement of the volley brings.</summary>
    private const int MoreOfTheVolley = 2;

    public static IEnumerable<Fault> Run(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Skillinfo)))
        {
            Skillinfo skill = (Skillinfo)row.Record;
            int needed = Frame * FramesOfFire(skill);
            int left = skill.SkillActTotalTime - skill.SkillAtkTime;
            if (needed > 0 && left < needed)
                yield return row.Fault(nameof(skill.SkillActTotalTime), $"skill {skill.Id} fires for {needed} ms, but its cast ends {left} ms after the hit");
        }
    }

    private static int FramesOfFire(Skillinfo skill)
    {
        int interval = (skill.BulletInterval + Frame - 1) / Frame;
        return skill.SkillType switch
        {
            113 => interval + 2,
            10001 => skill.BulletNum,
            10002 => (skill.BulletNum + MoreOfTheVolley) * interval,
            _ => 0,
        };
    }
}
