/*
 * Keeps blueprints on the map in rounds. Enter wraps each blueprint area in an AreaPaperPaper and
 * starts one timer; from then on UpdatePaper and CheckHasPaper lead to each other through timers.
 * The queues on the spots advance apart from that, with the logic frames.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Lays out blueprints: the first ones early, the next ones when all are taken.</summary>
public sealed class PaperGameCore : IGameCore
{
    private readonly List<AreaPaperPaper> _spots = [];
    private readonly WeightedList _weights = new();
    private List<Skillpagoda> _rows = [];

    public List<AreaPaperPaper> GetAllAreaPaperPapers => _spots;

    private static MobaBattleData Data => MobaGameSys.instance.BattleData;

    public void Enter()
    {
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EPaper))
        {
            if (area is AreaPaper spot) _spots.Add(new AreaPaperPaper(spot));
        }

        BDebug.Log($"图纸地形有...{_spots.Count}...个", LogType.UI);
        _rows = TableBattleTool.GetSkillPagodaList() ?? [];
        if (_rows.Count == 0)
        {
            Log.Error("[策划]: SkillPagoda 表没有数据, 无法进行图纸刷新逻辑.");
            return;
        }

        // The weights go in in the order of the rows, so the index that Draw returns also picks
        // the row.
        foreach (Skillpagoda row in _rows) _weights.Add(row.Weight);
        TimerFrameSys.instance.AddTimerAction(Data.INIT_PRINT_REFRESH, () => UpdatePaper(Data.INIT_PRINT_QUANTITY), null);
    }

    public void OnLogicFrame()
    {
        for (int i = 0; i < _spots.Count; i++) _spots[i].OnLogicFrame();
    }

    private void UpdatePaper(int count)
    {
        BDebug.Log($"刷新[{count}]张图纸", LogType.UI);
        // A drawn spot leaves this copy, so none gets two in one round: with 5 spots a count of 3
        // fills 3, a count of 7 fills 5.
        List<AreaPaperPaper> free = [.. _spots];
        for (; count > 0 && free.Count > 0; count--)
        {
            int place = PvpTool.Random(0, free.Count);
            AreaPaperPaper spot = free[place];
            free.RemoveAt(place);
            int drawn = _weights.Draw();
            if (drawn < 0) BDebug.LogError("图纸权重初始化失败", LogType.UI);
            else spot.AddPaper(new BattlePaper(_rows[drawn], spot.Area.LogicPos));
        }

        TimerFrameSys.instance.AddTimerAction(Data.PRINT_REFRESH, CheckHasPaper, null);
    }

    private void CheckHasPaper()
    {
        // One blueprint left anywhere puts the round off, so AddPaper does not replace one that
        // still lies there.
        if (_spots.Exists(static spot => spot.HasPaper()))
        {
            TimerFrameSys.instance.AddTimerAction(Data.PRINT_MIN_REFRESH, CheckHasPaper, null);
            return;
        }

        UpdatePaper(PvpTool.Random(Data.PRINT_QUANTITY_MIN, Data.PRINT_QUANTITY_MAX + 1));
    }
}
