/*
 * Puts one person into a seat of a given battle, plays it to the end and reports what the counters
 * saw. The constructor starts the battle as soon as Play is called, but Measure is lazy and steps
 * it only while the figures are read. Since the battle lives in shared singletons, they must be
 * read to the end before another one begins.
 */
namespace Valley.Battle;

/// <summary>
/// Battles of three against three in which one seat is played as people play, so that it shows what becomes of them, and
/// of the machine's heroes beside them.
/// </summary>
internal sealed class PersonBench
{
    private const int MostTime = 20 * 60 * 1000;

    private readonly PlayerInfo _player;
    private readonly List<TimeCount> _times;
    private readonly CompanyCount _company;
    private readonly List<IdleCount> _machines;

    private PersonBench(BattleStart start, Person person, int seat)
    {
        _player = start.PlayerInfos[seat];
        // The score goes into the start data before Begin reads it.
        _player.Score = person.Trophies;
        ScriptedBattle.Begin(EBattleMode.ESever3v3, start, uidOfPerson: _player.Uid);
        // A person without talent yields null, so no script is added for his seat.
        if (person.CreateScript(_player.Uid, start.RandomSeed + _player.Uid) is { } script) LocalNetSys.instance.AddScript(script);
        HeroEntity hero = BattleScene.instance.GetHeroEntityByServerId(_player.Uid)!;
        _company = new CompanyCount(hero);
        List<HeroEntity> others = BattleScene.instance.AllHeroEntities.FindAll(other => other != hero);
        // The person's hero must stay first: Measure reads entry 0 as his and the rest as the
        // others.
        _times = [new TimeCount(hero), .. others.Select(static other => new TimeCount(other))];
        _machines = others.ConvertAll(static other => new IdleCount(other));
    }

    /// <summary>Times in milliseconds, shares in thousandths.</summary>
    public static IEnumerable<(string Figure, int Value)> Play(BattleStart start, Person person, int seat) =>
        new PersonBench(start, person, seat).Measure().Select(figure => ($"{person.Name}.{figure.Name}", figure.Value));

    private IEnumerable<(string Name, int Value)> Measure()
    {
        int length;
        do
        {
            // Taken before the step, so the length is the last moment the counters looked at, not
            // the time after the final step.
            length = FrameSyncSys.time;
            _times.ForEach(static time => time.Look());
            _company.Look();
            _machines.ForEach(static machine => machine.Look());
        }
        while (ScriptedBattle.Step() && FrameSyncSys.time < MostTime);

        yield return ("wins", ScriptedBattle.End() == (ECamp)_player.Camp ? 1000 : 0);
        yield return ("length", length);
        yield return ("idle", _machines.Max(static machine => machine.Longest));
        foreach ((string, int) share in _times[0].Shares) yield return share;
        yield return ("deaths", _times[0].Deaths * 1000);
        foreach (TimeCount other in _times.Skip(1)) yield return ("others-deaths", other.Deaths * 1000);
        if (_company.Share is { } company) yield return ("company", company);
    }
}
