namespace Valley.Battle;

/// <summary>
/// Battles of three against three between all heroes, which show whether there is a fight: how long it lasts, how often
/// the sides meet, what becomes of the capture point and the towers, whether the heroes can be told apart, and what
/// becomes of people.
/// </summary>
public sealed class FightBench
{
    public const int Battles = 180;

    private const int MostTime = 20 * 60 * 1000;
    private const int Defence = 15000;
    private const int Seats = 6;

    public static readonly IReadOnlyList<string> People = [.. Person.All.Select(static person => person.Name)];

    private readonly List<MeetingCount> _heroes = BattleScene.instance.AllHeroEntities.ConvertAll(static hero => new MeetingCount(hero));
    private readonly HeapCount _heap = new(BattleScene.instance.AllHeroEntities);
    private readonly List<SiegeCount> _sieges = [];
    private readonly List<ECamp> _captures = [];
    private int _undefended;
    private int? _firstFall;

    private FightBench()
    {
        BattleScene.instance.FindMachine()!.SignalSet.OnCaptureCompleteSignal.AddListener(_captures.Add);
        foreach (ECamp camp in new[] { ECamp.EBlue, ECamp.ERed })
        {
            BattleCamp own = BattleScene.instance.GetBattleCamp(camp)!;
            _sieges.Add(new SiegeCount(own));
            foreach (TowerEntity tower in own.TowerEntities) tower.SignalSet.OnDeathSignal.AddListener(_ => CountFall(own, tower));
        }
    }

    /// <summary>
    /// Plays every battle whose number belongs to this part, so that several threads can share the work, and tells its
    /// figures: times in milliseconds, shares in thousandths. Each is fought again with each kind of person in one of the seats.
    /// </summary>
    public static IEnumerable<(string Figure, int Value)> Play(int battles, int part, int parts)
    {
        for (int number = part; number < battles; number += parts)
        {
            ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.Mixed(number));
            foreach ((string, int) figure in new FightBench().Measure()) yield return figure;
            foreach (Person person in Person.All)
            {
                foreach ((string, int) figure in PersonBench.Play(ScriptedBattle.Mixed(number), person, number % Seats)) yield return figure;
            }
        }
    }

    private void CountFall(BattleCamp own, TowerEntity tower)
    {
        _firstFall ??= FrameSyncSys.time;
        if (!own.HeroEntities.Exists(hero => !hero.IsDie && (hero.LogicPos - tower.LogicPos).magnitudeXz < Defence)) _undefended++;
    }

    private IEnumerable<(string Figure, int Value)> Measure()
    {
        int length;
        do
        {
            length = FrameSyncSys.time;
            foreach (MeetingCount hero in _heroes) hero.Look(length);
            _heap.Look();
            _sieges.ForEach(static siege => siege.Look());
        }
        while (ScriptedBattle.Step() && FrameSyncSys.time < MostTime);

        ECamp winner = ScriptedBattle.End();
        yield return ("length", length);
        yield return ("captures", _captures.Count * 1000);
        if (_captures.Count > 0) yield return ("first-capture", winner == _captures[0] ? 1000 : 0);
        if (_firstFall is { } fall) yield return ("first-tower", fall);
        if (_sieges.FindAll(static siege => siege.FirstBlow is not null) is { Count: > 0 } struck) yield return ("first-blow", struck.Min(static siege => siege.FirstBlow!.Value));
        yield return ("undefended", _undefended * 1000);
        yield return ("heap", _heap.Share);
        foreach (SiegeCount siege in _sieges.FindAll(static siege => siege.HasFallen))
        {
            yield return ("sieges", siege.Attacks * 1000);
            yield return ("siege", siege.Time);
            yield return ("last-siege", siege.LastAttack);
            yield return ("defended", siege.Defended);
        }

        int firstMeeting = length;
        foreach (MeetingCount hero in _heroes)
        {
            yield return ("contact", hero.Contact);
            yield return ("alone", hero.LongestAlone);
            firstMeeting = CMath.Min(firstMeeting, hero.FirstMeeting ?? length);
        }

        yield return ("first-meeting", firstMeeting);
    }
}
