using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Buffs that the ground gives.</summary>
internal static class AreaBuff
{
    /// <summary>The row, or nothing when none is wanted or it is missing.</summary>
    public static Buffinfo? Find(int buffId, string complaint)
    {
        if (buffId == 0) return null;
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(buffId);
        if (row is null) Log.Error($"{complaint}={buffId}");
        return row;
    }

    public static void Give(Buffinfo? row, BaseEntity unit)
    {
        if (row is not null) BuffManager.Inst.AddBuff(NaturalEntity.Get(), unit, row);
    }
}
