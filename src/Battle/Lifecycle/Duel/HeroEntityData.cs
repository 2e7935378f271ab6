using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The skill offers of one hero in a round. In the preparation the player chooses; once the fight has begun, chance
/// does, so that nobody stands and reads.
/// </summary>
public sealed class HeroEntityData
{
    private const int PickDelay = 50;

    private enum EOffer
    {
        None = 0,
        Passive = 1,
        Battle = 2,
        Reinforce = 3,
    }

    private EOffer _offer;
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
        TimesMax = _round == 0 ? 4 : 5;
        _round++;
    }

    public void BeginFight()
    {
        _hasBegun = true;
        if (_offer != EOffer.None) PickSoon();
    }

    private void OnShowPassive(List<Skillbattleground> rows) => OnShow(EOffer.Passive);

    private void OnShowBattle(List<Skillinitiative> rows) => OnShow(EOffer.Battle);

    private void OnShowReinforce(List<Skillreinforce> rows) => OnShow(EOffer.Reinforce);

    private void OnShow(EOffer offer)
    {
        _offer = offer;
        PickSoon();
    }

    private void OnHide()
    {
        _offer = EOffer.None;
        _times++;
        if (_times >= TimesMax) OnAllSelectSkillSignal.Dispatch();
    }

    private void PickSoon() => TimerFrameSys.instance.AddTimerAction(PickDelay, AutoSelectSkill, null);

    private void AutoSelectSkill()
    {
        if (!_hasBegun) return;
        UnitSkill skills = HeroEntity.UnitSkill;
        switch (_offer)
        {
            case EOffer.Passive:
                skills.SelectPassiveSkill(PvpTool.Random(0, 3));
                break;
            case EOffer.Battle:
                skills.SelectBattleSkill(PvpTool.Random(0, 3));
                break;
            case EOffer.Reinforce:
                skills.SelectReinforceSkill(PvpTool.Random(0, 3));
                break;
        }
    }
}
