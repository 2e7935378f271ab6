/*
 * Runs a duel as a chain of timers and signals. EnterFinish needs the heroes and areas to be in
 * the scene; it collects them, subscribes to deaths and captures, and schedules the first round.
 * Each round passes from reset and preparation to the fight, until a death or capture names a
 * winner and OnRoundEnd either schedules the next round or ends the game. _isRoundEnd guards this
 * chain, so that a round is counted once, and every stage is announced through SignalSet.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Best of three: a round goes to whoever kills the other hero or takes the capture point. Before each round both
/// heroes are brought to the round's level and prepare behind their walls.
/// </summary>
public sealed class Mode1v1GameCore : IGameCore
{
    private const int FirstRoundDelay = 5000;
    private const int PrepareTime = 15000;
    private const int NextRoundDelay = 3000;
    private const int GameEndDelay = 1000;
    private const int WinsNeeded = 2;

    /// <summary>
    /// Indexed by the number of rounds begun before; two wins are needed, so the third round is the
    /// last that can be required.
    /// </summary>
    private static readonly int[] _levelsOfRounds = [5, 10, 15];

    private readonly List<HeroEntity> _heroes = [];
    private readonly List<HeroEntityData> _heroData = [];
    private readonly List<AreaAirWall> _airWalls = [];
    private AreaMachine? _areaMachine;
    private bool _isRoundEnd;
    private int _battleTimer;

    public Round1v1SignalSet SignalSet { get; } = new();

    public HeroEntityData? MyHeroEntityData { get; private set; }

    public int GetBlueWinRound { get; private set; }

    public int GetRedWinRound { get; private set; }

    /// <summary>1 blue, 2 red, 0 before the first round has ended.</summary>
    public int GetWinCamp { get; private set; }

    /// <summary>Rounds begun.</summary>
    public int GetCurRound { get; private set; }

    public List<HeroEntity> GetAllHeroes => _heroes;

    public void EnterFinish()
    {
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities) AddHero(hero);

        _areaMachine = BattleScene.instance.FindMachine();
        if (_areaMachine is not null)
        {
            _areaMachine.IsAllGuardDie = true;
            _areaMachine.SetEnable(true);
            _areaMachine.SignalSet.OnCaptureCompleteSignal.AddListener(OnCaptureComplete);
        }
        else
        {
            Log.Error("MachineGameCore 没有找到机关地形!");
        }

        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EAirWall))
        {
            if (area is AreaAirWall wall) _airWalls.Add(wall);
        }

        ChangeState(ERoundState.EGameStart);
        TimerFrameSys.instance.AddTimerAction(FirstRoundDelay, NextRound, null);
        InputSys.instance.SetExcludeOrder([(int)InputType.OrderGather, (int)InputType.OrderAttack,
            (int)InputType.OrderRetreat, (int)InputType.OrderAnswer]);
    }

    public void NextRound() => OnRoundBeforePrepare();

    private void AddHero(HeroEntity hero)
    {
        _heroes.Add(hero);
        hero.SignalSet.OnDeath2Signal.AddListener(OnDeath);
        hero.UnitState.SetState(EUnitState.EPagodaAbility, false);
        hero.UnitState.SetState(EUnitState.EUsePropAbility, false);
        HeroEntityData data = new(hero);
        _heroData.Add(data);
        // Stays null when the main hero is not among the heroes of the scene.
        if (hero == InputSys.instance.MainHeroEntity) MyHeroEntityData = data;
    }

    private void OnRoundBeforePrepare()
    {
        ChangeState(ERoundState.ERoundBeforePrepare);
        // From here on a death or capture can decide a round again; since the last OnRoundEnd they
        // were ignored.
        _isRoundEnd = false;
        // Must come before RaiseTo, whose offers already count towards the new round.
        foreach (HeroEntityData data in _heroData) data.BeginRound();
        foreach (HeroEntity hero in _heroes) hero.Reborn();
        foreach (HeroEntity hero in _heroes) ResetSkills(hero);
        foreach (AreaAirWall wall in _airWalls) wall.SetEnable(true);
        _areaMachine?.SetEnable(false);
        _areaMachine?.Release();

        // GetCurRound is raised only below, so it is 0 in the first round and gives level 5, then
        // 10, then 15. The minimum keeps any further round at 15.
        int level = _levelsOfRounds[CMath.Min(GetCurRound, _levelsOfRounds.Length - 1)];
        foreach (HeroEntity hero in _heroes) RaiseTo(hero, level);
        GetCurRound++;
        OnRoundPrepare();
    }

    private static void ResetSkills(HeroEntity hero)
    {
        for (int slot = 0; slot < 5; slot++) hero.UnitSkill.GetSkill(slot)?.ResetSkillCool();
    }

    /// <summary>Level by level, because each brings its own offers.</summary>
    private static void RaiseTo(HeroEntity hero, int level)
    {
        // A hero at level 5 who is raised to 10 gets 6, 7, 8, 9 and 10 in turn; one already at the
        // level or above it is left as he is.
        for (int next = hero.UnitAttr.GetValue(EAttrType.Level) + 1; next <= level; next++)
        {
            hero.UnitAttr.SetValue(EAttrType.Level, next);
        }
    }

    private void OnRoundPrepare()
    {
        ChangeState(ERoundState.ERoundPrepare);
        // They may walk but not strike while the walls are up.
        foreach (HeroEntity hero in _heroes) SetAbilities(hero, move: true, fight: false);
        // The id is kept because a capture or death may end the round early, and OnRoundEnd must
        // then stop this timer from opening the fight.
        _battleTimer = TimerFrameSys.instance.AddTimerAction(PrepareTime, OnRoundBattle, SignalSet.OnCountDownProgress.Dispatch);
    }

    private void OnRoundBattle()
    {
        ChangeState(ERoundState.ERoundStart);
        foreach (AreaAirWall wall in _airWalls) wall.SetEnable(false);
        _areaMachine?.SetEnable(true);
        foreach (HeroEntity hero in _heroes) SetAbilities(hero, move: true, fight: true);
        // Offers still open are now picked by lot, as are those that come during the fight.
        foreach (HeroEntityData data in _heroData) data.BeginFight();
    }

    private static void SetAbilities(HeroEntity hero, bool move, bool fight)
    {
        hero.UnitState.SetState(EUnitState.EMoveAbility, move);
        hero.UnitState.SetState(EUnitState.ENormalAttackAbility, fight);
        hero.UnitState.SetState(EUnitState.ESkillAbility, fight);
    }

    /// <summary>
    /// The victim's camp alone decides, so a death without a killer also gives the round to the
    /// enemy.
    /// </summary>
    private void OnDeath(BaseEntity dead, BaseEntity? killer) => OnRoundWon(CampTool.GetEnemyCamp(dead.Camp));

    private void OnCaptureComplete(ECamp camp) => OnRoundWon(camp);

    /// <summary>
    /// The round ends after the world's part of the frame; until then a later event of the frame still counts. Whoever dies
    /// of his wounds after the end must not decide the next one.
    /// </summary>
    private void OnRoundWon(ECamp camp)
    {
        if (_isRoundEnd) return;

        // A later event of the same frame overwrites this: if blue's hero dies first and red's
        // after him, the value goes from 2 to 1 and blue wins.
        GetWinCamp = camp == ECamp.EBlue ? 1 : 2;
        TimerFrameSys.instance.AddTimerAction(0, OnRoundEnd, null);
    }

    private void OnRoundEnd()
    {
        // Two events in one frame leave two timers; the second finds the flag set, so only one win
        // is counted.
        if (_isRoundEnd) return;
        _isRoundEnd = true;
        TimerFrameSys.instance.RemoveTimerAction(_battleTimer);
        _areaMachine?.SetEnable(false);
        foreach (HeroEntity hero in _heroes) SetAbilities(hero, move: false, fight: false);

        // Raised before it is read, so wins already includes this round.
        int wins = GetWinCamp == 2 ? ++GetRedWinRound : ++GetBlueWinRound;
        ChangeState(ERoundState.ERoundEnd);
        if (wins >= WinsNeeded) OnGameEnd();
        else TimerFrameSys.instance.AddTimerAction(NextRoundDelay, NextRound, null);
    }

    private void OnGameEnd()
    {
        // ReqGameEnd is given the camp that lost, so the winner is turned round here.
        ECamp loser = GetWinCamp == 1 ? ECamp.ERed : ECamp.EBlue;
        ChangeState(ERoundState.EGameEnd);
        TimerFrameSys.instance.AddTimerAction(GameEndDelay, () => MobaGameSys.instance.ReqGameEnd(loser), null);
    }

    private void ChangeState(ERoundState state) => SignalSet.OnChange1v1RoundStateSignal.Dispatch(state);
}
