/*
 * Compares the type numbers in the skill and buff tables with the classes that can carry them out.
 * KindsOf finds those by reflection, through the attribute on each class, so a new class is known
 * here as soon as it carries one. For buffs the attribute also says how many arguments a row must
 * bring.
 */
using System.Reflection;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Each skill and buff names the class of the battle that carries it out. Without one, nothing happens in the game.</summary>
internal static class SkillCheck
{
    public static IEnumerable<Fault> Run(TableSet tables) => [.. Skills(tables), .. Buffs(tables)];

    private static IEnumerable<Fault> Skills(TableSet tables)
    {
        Dictionary<int, SkillAttribute> kinds = KindsOf<SkillAttribute>();
        foreach (TableRow row in tables.Rows(typeof(Skillinfo)))
        {
            Skillinfo skill = (Skillinfo)row.Record;
            if (!kinds.ContainsKey(skill.SkillType)) yield return row.Fault(nameof(skill.SkillType), $"there is no skill of type {skill.SkillType}");
        }
    }

    private static IEnumerable<Fault> Buffs(TableSet tables)
    {
        Dictionary<int, BuffAttribute> kinds = KindsOf<BuffAttribute>();
        foreach (TableRow row in tables.Rows(typeof(Buffinfo)))
        {
            Buffinfo buff = (Buffinfo)row.Record;
            // Such a row only holds numbers for a skill.
            if (buff.BuffType == (int)EBuffType.ENone) continue;
            // Only the first failing test is reported. Args is a least number: with Args 3, two
            // arguments are a fault and four are not. Growth is asked for only when BuffLevel is
            // above 0.
            if (!kinds.TryGetValue(buff.BuffType, out BuffAttribute? kind)) yield return row.Fault(nameof(buff.BuffType), $"there is no buff of type {buff.BuffType}");
            else if (buff.BuffArgs.Count < kind.Args) yield return row.Fault(nameof(buff.BuffArgs), $"a buff of type {buff.BuffType} takes {kind.Args} arguments, not {buff.BuffArgs.Count}");
            else if (buff.BuffLevel > 0 && buff.AddBuffArgs.Count < kind.Args) yield return row.Fault(nameof(buff.AddBuffArgs), $"a buff of type {buff.BuffType} grows by {kind.Args} arguments, not {buff.AddBuffArgs.Count}");
        }
    }

    /// <summary>
    /// Searches just the assembly that declares the attribute, and OfType drops the nulls of
    /// classes without one. Two classes with the same IntTag make ToDictionary throw, so tags must
    /// be unique within a kind.
    /// </summary>
    private static Dictionary<int, T> KindsOf<T>() where T : ManagerAtrribute =>
        typeof(T).Assembly.GetTypes().Select(type => type.GetCustomAttribute<T>()).OfType<T>().ToDictionary(kind => kind.IntTag);
}
