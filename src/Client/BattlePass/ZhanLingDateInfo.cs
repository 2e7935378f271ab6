using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One reward of the battle pass.</summary>
/// <param name="itemID">0 where a lane has nothing at a level.</param>
public sealed record ZhanLingDateItem(int awardLv, int itemID, int Count)
{
    public bool isHave { get; set; }
}

/// <summary>The player's level in the battle pass, and the rewards of its three lanes.</summary>
public sealed class ZhanLingDateInfo
{
    public const int Lanes = 3;

    private readonly List<Minerreward> _levels = SqliteHelper.DB.GetTable<Minerreward>();
    private readonly ZhanLingDateItem[][] _awardsDate;

    public ZhanLingDateInfo(roleInfo.Types.IminerInfo pass)
    {
        unlockWay = [true, pass.Unlocked.ElementAtOrDefault(0) == 1, pass.Unlocked.ElementAtOrDefault(1) == 1];
        _awardsDate =
        [
            Lane(row => new ZhanLingDateItem(row.KgLevel, row.Prize1, row.PrizeNum1), pass.Award1),
            Lane(row => new ZhanLingDateItem(row.KgLevel, row.Prize2, row.PrizeNum2), pass.Award2),
            Lane(row => new ZhanLingDateItem(row.KgLevel, row.Prize3, row.PrizeNum3), pass.Award3),
        ];
        SetLevel(pass.Lv, pass.Exp);
    }

    public int MaxLevel => _levels.Count;

    public int lv { get; private set; }

    /// <summary>Points gathered within the level.</summary>
    public int lvAt { get; private set; }

    /// <summary>Points that the level takes.</summary>
    public int nextExp { get; private set; } = int.MaxValue;

    /// <summary>Which lanes are open to the player; the first one always is.</summary>
    public bool[] unlockWay { get; }

    /// <summary>Levels whose rewards the player is to look forward to.</summary>
    public IEnumerable<int> Milestones => _levels.Where(row => row.StageShow == 1).Select(row => row.KgLevel);

    public int Claimable => Enumerable.Range(1, MaxLevel).Sum(level => Enumerable.Range(0, Lanes).Count(lane => CanGetReward(lane, level)));

    public void SetLevel(int level, int points)
    {
        (lv, lvAt) = (level, points);
        if (_levels.Find(row => row.KgLevel == level) is { } row) nextExp = row.KgExp;
        else if (level > 0) BDebug.Log("Minerreward表异常", "red", LogType.UI);
    }

    /// <summary>The reward of a lane, from 0, at a level, from 1.</summary>
    public ZhanLingDateItem? Convert(int lane, int level) => _awardsDate.ElementAtOrDefault(lane)?.ElementAtOrDefault(level - 1);

    public bool CanGetReward(int lane, int level) =>
        Convert(lane, level) is { itemID: not 0, isHave: false } reward && unlockWay[lane] && lv >= reward.awardLv;

    private ZhanLingDateItem[] Lane(Func<Minerreward, ZhanLingDateItem> reward, IEnumerable<int> taken)
    {
        ZhanLingDateItem[] lane = [.. _levels.Select(reward)];
        foreach (int level in BitTool.GetFlags(taken).Where(level => level > 0 && level <= lane.Length)) lane[level - 1].isHave = true;
        return lane;
    }
}
