/*
 * Turns a task from the server and the player's record of it into a goal with a text, a place to
 * go and prizes. The first argument is the amount to reach; the second, for some kinds, is a map,
 * hero, pet or level. The kind picks both the jump and the text, whose number is reckoned from the
 * enum's value.
 */
using System.Globalization;
using CsMsg;
using Valley.Foundation;
using Info = CsMsg.s2c_info_activity_getList.Types.I_info_exchange.Types;

namespace Valley.Client;

/// <summary>A task of the market, which brings tokens.</summary>
public sealed class ExchangeTaskInfo : TaskGoal
{
    /// <summary>The kinds' texts follow it in order.</summary>
    private const int TextBeforeFirst = 91500402;

    private readonly IReadOnlyList<int> _valueList;

    public ExchangeTaskInfo(Info.I_exhangeTaskOne info, Info.I_exhangeTaskMe? own)
    {
        (id, kind, _valueList, awardList) = (info.Id, (ExchangeTaskType)info.T, info.Args, info.Award);
        // It is 0 when the server sends no arguments.
        rate = _valueList.FirstOrDefault();
        // Without a record of the player the task stands at 0 and unclaimed.
        Advance(own?.Num ?? 0, own is { Get: not 0 });
    }

    public ExchangeTaskType kind { get; }

    public IReadOnlyList<Ibag> awardList { get; }

    public EJump Where => kind switch
    {
        ExchangeTaskType.JoinFB or ExchangeTaskType.KillFB => EJump.Maps,
        ExchangeTaskType.RechargeGold or ExchangeTaskType.ConsumeGold or ExchangeTaskType.ConsumeCoin or ExchangeTaskType.OpenBox => EJump.Store,
        ExchangeTaskType.Team or ExchangeTaskType.TeamWin => EJump.Team,
        ExchangeTaskType.UseHero or ExchangeTaskType.UseHeroWin or ExchangeTaskType.UpgradeHero => EJump.Heroes,
        ExchangeTaskType.UsePet or ExchangeTaskType.UsePetWin or ExchangeTaskType.UpgradePet => EJump.Pets,
        _ => EJump.None,
    };

    public string Name
    {
        get
        {
            int subject = _valueList.ElementAtOrDefault(1);
            string goal = rate.ToString(CultureInfo.InvariantCulture);
            (string? about, string lacking) = kind switch
            {
                ExchangeTaskType.JoinFB or ExchangeTaskType.KillFB => (TaskWords.Map(subject), "Copyattribute表未找到对应副本"),
                ExchangeTaskType.UseHero or ExchangeTaskType.UseHeroWin => (TaskWords.Hero(subject), "Hero表未找到对应英雄"),
                ExchangeTaskType.UsePet or ExchangeTaskType.UsePetWin => (TaskWords.Pet(subject), "Pet表未找到对应宠物"),
                ExchangeTaskType.LevelUp => (subject.ToString(CultureInfo.InvariantCulture), ""),
                _ => (null, ""),
            };
            // Kinds with a subject get its name and then the amount; the others get all arguments
            // as sent. UseHeroWin (11) with {2, 1002} takes text 91500413, filled with the name of
            // hero 1002 and then 2.
            string name = AnalysisInTranslate.GetTableInTranslate2(TextBeforeFirst + (int)kind, about is null ? [.. _valueList.Select(value => value.ToString(CultureInfo.InvariantCulture))] : [about, goal]);
            if (about == "") BDebug.Log($"[运营]兑换活动<{name}>{lacking}id:{subject} 请检查!!", LogType.UI);
            return name;
        }
    }
}
