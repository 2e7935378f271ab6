using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hero's own skill. Its extra buffs stand in the columns `ReinforBuff1` and `ReinforBuff2` of its row.</summary>
public abstract class BaseRoleSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : BaseSkillCtrl(entity, skillInfoData)
{
    protected Buffinfo? buffInfo1 { get; private set; }
    protected Buffinfo? buffInfo2 { get; private set; }

    /// <summary>The buff of the column joins those that casts bring. Answers whether there is one.</summary>
    protected bool AddColumnBuff()
    {
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(SkillInfoData.ReinforBuff1);
        AddBuffInfo(row);
        return row is not null;
    }

    /// <summary>The column names a row whose arguments are the ids of two buffs.</summary>
    protected void ReadContainer()
    {
        List<int>? container = TableBattleTool.GetBuffInfoDataById(SkillInfoData.ReinforBuff1)?.BuffArgs;
        if (container is not { Count: > 1 }) return;
        buffInfo1 = TableBattleTool.GetBuffInfoDataById(container[0]);
        buffInfo2 = TableBattleTool.GetBuffInfoDataById(container[1]);
    }

    /// <summary>The columns name the buffs themselves.</summary>
    protected void ReadColumns(int count)
    {
        buffInfo1 = FindReinforceRow(0);
        if (count > 1) buffInfo2 = FindReinforceRow(1);
    }
}
