using Valley.Foundation;

namespace Valley.Battle;

public static class BuffInfoExtensions
{
    /// <summary>Whether the row has the arguments that its buff type reads, and at least `needArgCount`.</summary>
    public static bool IsValid(this Buffinfo? buffInfo, int needArgCount)
    {
        if (buffInfo is null) return false;
        int has = buffInfo.BuffArgs?.Count ?? 0;
        if (needArgCount > 0 && has < needArgCount)
            return Refuse($"[策划]: BuffInfo表 [数据] 配置错误, Id[{buffInfo.Id}], 配置参数不足[{needArgCount}]个");

        int needs = ArgsOf(buffInfo.BuffType);
        if (has < needs)
            return Refuse($"[策划]: BuffInfo表 [Buff] 配置错误, Id[{buffInfo.Id}], BuffArgs参数不足[{needs}]个");
        if (buffInfo.AddBuffArgs is null || (buffInfo.BuffLevel >= 1 && buffInfo.AddBuffArgs.Count < needs))
            return Refuse($"[策划]: BuffInfo表 [Buff] 配置错误, Id[{buffInfo.Id}], AddBuffArgs参数不足[{needs}]个");
        return true;
    }

    /// <summary>A row of one's own: its lists may be changed too.</summary>
    public static Buffinfo Clone(this Buffinfo row) => row with
    {
        EndConditions = Copy(row.EndConditions),
        BuffTarget = Copy(row.BuffTarget),
        buffTargetType = Copy(row.buffTargetType),
        BuffArgs = Copy(row.BuffArgs),
        AddBuffArgs = Copy(row.AddBuffArgs),
    };

    /// <summary>The same row with another first argument, for one unit alone.</summary>
    public static Buffinfo WithFirstArg(this Buffinfo row, int value) => row with { BuffArgs = [value, .. row.BuffArgs[1..]] };

    private static List<int> Copy(List<int>? list) => list is null ? null! : [.. list];

    private static int ArgsOf(int type) => BuffManager.instance.GetClassData(type)?.Attribute is BuffAttribute kind ? kind.Args : 0;

    private static bool Refuse(string fault)
    {
        BDebug.LogError(fault, LogType.UI);
        return false;
    }
}
