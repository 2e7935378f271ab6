/*
 * Counts the offers a hero closes in a round and picks for him by lot once the fight has begun.
 * Each offer shown starts a short timer, and each one hidden counts towards TimesMax, at which
 * OnAllSelectSkillSignal is dispatched. Mode1v1GameCore calls BeginRound before it raises the
 * levels and BeginFight when the walls open.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The skill offers of one hero in a round. In the preparation the player chooses; once the fight has begun, chance
/// does, so that nobody stands and reads.
/// </summary>
public sealed class HeroEntityData
{
    private const int PickDelay = 50;

    private bool _hasBegun;
    private int _times;
    private int _round;

    public HeroEntityData(HeroEntity hero)
    {
        HeroEntity = hero;
        hero.SetHasAutoRevive(false);
        EntitySignalSet signals = hero.SignalSet;
        signals.OnShowPassiveSkillSignal.AddListener(OnShowPassive);
        signals.OnShowBattleSkillSignal.AddListener(OnShowBattle);
        signals.OnShowReinforceSkillSignal.AddListener(OnShowReinforce);
        signals.OnHidePassiveSkillSignal.AddListener(OnHide);
        signals.OnHideBattleSkillSignal.AddListener(OnHide);
        signals.OnHideReinforceSkillSignal.AddListener(OnHide);
    }

    public HeroEntity HeroEntity { get; }

    public Signal OnAllSelectSkillSignal { get; } = new();

    /// <summary>How many offers a round brings.</summary>
    public int TimesMax { get; private set; } = 4;

    public void BeginRound()
    {
        _hasBegun = false;
        _times = 0;
        // _round still holds the rounds begun before this one, so only the first has four offers.
        TimesMax = _round == 0 ? 4 : 5;
        _round++;
    }

    public void BeginFight()
    {
        _hasBegun = true;
        // An offer left open from the preparation has usually used up its timer without a pick, so
        // it needs a new one.
        if (HeroEntity.UnitSkill.CurSelectSkill != UnitSkill.ESelectSkill.ENone) PickSoon();
    }

    private void OnShowPassive(List<Skillbattleground> rows) => PickSoon();

    private void OnShowBattle(List<Skillinitiative> rows) => PickSoon();

    private void OnShowReinforce(List<Skillreinforce> rows) => PickSoon();

    private void OnHide()
    {
        _times++;
        if (_times >= TimesMax) OnAllSelectSkillSignal.Dispatch();
    }

    private void PickSoon() => TimerFrameSys.instance.AddTimerAction(PickDelay, AutoSelectSkill, null);

    private void AutoSelectSkill()
    {
        // Checked when the timer fires, not when the offer appears, so one shown just before the
        // fight is picked as well.
        if (_hasBegun) HeroEntity.UnitSkill.PickByLot();
    }
}
