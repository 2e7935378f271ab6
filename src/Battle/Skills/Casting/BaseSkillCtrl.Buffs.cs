using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The buffs that a skill gives by itself, besides those of its cast.</summary>
public partial class BaseSkillCtrl
{
    /// <summary>The id in column `ReinforBuff1` to `5` of the row, counted from 0; -1 for any other.</summary>
    public int GetReinforBuffId(int index) => index switch
    {
        0 => SkillInfoData.ReinforBuff1,
        1 => SkillInfoData.ReinforBuff2,
        2 => SkillInfoData.ReinforBuff3,
        3 => SkillInfoData.ReinforBuff4,
        4 => SkillInfoData.ReinforBuff5,
        _ => -1,
    };

    /// <summary>A row of the skill's own, lists too. A missing one is named here, once; the steps that need it are left out.</summary>
    protected Buffinfo? FindReinforceRow(int index)
    {
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(GetReinforBuffId(index))?.Clone();
        if (row is null) Log.Error($"[策划]:技能{Id}, ReinforBuff{index + 1}字段配置错误");
        return row;
    }

    /// <summary>Answers null when there is no such row or the unit refuses the buff.</summary>
    protected BaseBuff? GiveBuff(BaseEntity unit, Buffinfo? row) =>
        row is null ? null : BuffManager.instance.AddBuff(Master, unit, row);

    protected void GiveBuff(List<BaseEntity> units, Buffinfo? row)
    {
        if (row is null) return;
        for (int i = 0; i < units.Count; i++) BuffManager.instance.AddBuff(Master, units[i], row);
    }

    /// <summary>Frees the unit from one buff that harms it: from one of this type if it can.</summary>
    protected static void TakeOneHarm(BaseEntity unit, EBuffType preferred = EBuffType.ENone)
    {
        List<BaseBuff> harms = unit.UnitBuff.GetBuffList(EBuffGain.EReduction);
        if (harms.Count == 0) return;
        BuffManager.instance.RemoveBuff(unit, harms.Find(buff => buff.BuffType == preferred) ?? harms[0]);
        unit.SignalSet.OnCleanseSignal.Dispatch();
    }

    /// <summary>Empties the buffs that casts bring and answers the first: the skill gives it by itself.</summary>
    protected Buffinfo? TakeCastBuff() => TakeCastBuffs().First;

    /// <summary>The same for a skill that gives the first two.</summary>
    protected (Buffinfo? First, Buffinfo? Second) TakeCastBuffs()
    {
        (Buffinfo?, Buffinfo?) rows = (BuffDataList.ElementAtOrDefault(0), BuffDataList.ElementAtOrDefault(1));
        BuffDataList.Clear();
        return rows;
    }
}
