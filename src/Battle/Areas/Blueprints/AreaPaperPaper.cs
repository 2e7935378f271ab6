namespace Valley.Battle;

/// <summary>
/// The queue on one spot: whoever came first takes the blueprint once he has waited for it. The others wait anew from
/// the moment they are first.
/// </summary>
public sealed class AreaPaperPaper : ILogicFrame
{
    public const int MAX_TIME_PAPER = 3000;

    private readonly List<BaseEntity> _entities = [];

    /// <summary>When each would take the blueprint.</summary>
    private readonly List<int> _timers = [];

    private BattlePaper? _paper;

    public AreaPaperPaper(AreaPaper area)
    {
        Area = area;
        area.UpdateProgress(0);
        area.SignalSet.OnUnitEnter.AddListener(OnUnitEnter);
        area.SignalSet.OnUnitLeave.AddListener(OnUnitLeave);
    }

    public AreaPaper Area { get; }

    private static int FullWaitFromNow => FrameSyncSys.time + MAX_TIME_PAPER;

    public bool HasPaper() => _paper is not null;

    public void AddPaper(BattlePaper paper)
    {
        _paper = paper;
        Area.OnGeneratePaper(paper);
        SetTimers(FullWaitFromNow);
    }

    public void OnLogicFrame()
    {
        if (_paper is null || _entities.Count == 0) return;
        BaseEntity first = _entities[0];
        int left = _timers[0] - FrameSyncSys.time;
        if (first.IsDie) SendToTheEnd(first);
        else if (left <= 0) UsePaper(_paper, first);
        else Area.UpdateProgress((MAX_TIME_PAPER - left) * 1000 / MAX_TIME_PAPER);
    }

    /// <summary>Whoever fell takes nothing, but he may stand up again on the spot.</summary>
    private void SendToTheEnd(BaseEntity fallen)
    {
        OnUnitLeave(Area, fallen);
        OnUnitEnter(Area, fallen);
    }

    private void UsePaper(BattlePaper paper, BaseEntity target)
    {
        SetTimers(0);
        (target as HeroEntity)?.AddPaperId(paper.SkillPagodaId);
        Area.OnPickUpPaper(paper);
        Area.UpdateProgress(0);
        paper.Clear();
        _paper = null;
    }

    private void SetTimers(int time)
    {
        for (int i = 0; i < _timers.Count; i++) _timers[i] = time;
    }

    private void OnUnitEnter(BaseArea area, BaseEntity unit)
    {
        if (unit is HeroEntity hero && hero.HasMaxPaperBuff()) return;
        _entities.Add(unit);
        _timers.Add(FullWaitFromNow);
    }

    private void OnUnitLeave(BaseArea area, BaseEntity unit)
    {
        int index = _entities.IndexOf(unit);
        if (index < 0) return;
        _entities.RemoveAt(index);
        _timers.RemoveAt(index);
        if (index > 0) return;
        Area.UpdateProgress(0);
        if (_timers.Count > 0) _timers[0] = FullWaitFromNow;
    }
}
