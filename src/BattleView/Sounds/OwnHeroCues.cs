/*
 * Plays cues without a place for the player's own hero, from danger and blows to skill choices,
 * pickups and cooldowns. The public Bind wires the hero's signals; the private one wires a single
 * skill, both for those he has at the start and for those he learns later.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>What only the player hears, because it asks something of him.</summary>
internal static class OwnHeroCues
{
    private const int Slots = 5;

    /// <summary>Seconds: under a hail of blows each one would only be noise.</summary>
    private const double BetweenBlows = 0.4;

    public static void Bind(HeroEntity hero)
    {
        EntitySignalSet signals = hero.SignalSet;
        signals.OnHpChangeSignal.AddListener((before, now) =>
        {
            // Sounds on crossing into danger, not with each further loss while he is in it.
            if (IsInDanger(hero, now) && !IsInDanger(hero, before)) BattleCue.Play(BattleCue.Danger);
        });
        // Captured by the handler, so it lives on between blows. After a sound at 10.0 a blow at
        // 10.3 is silent and does not prolong the quiet; one at 10.5 sounds.
        double quietUntil = 0;
        signals.OnBeHurtSignal.AddListener(_ =>
        {
            if (Clock.Time < quietUntil) return;
            quietUntil = Clock.Time + BetweenBlows;
            BattleCue.Play(BattleCue.Struck);
        });
        signals.OnShowPassiveSkillSignal.AddListener(static _ => BattleCue.Play(BattleCue.Offer));
        signals.OnShowBattleSkillSignal.AddListener(static _ => BattleCue.Play(BattleCue.Offer));
        signals.OnShowReinforceSkillSignal.AddListener(static _ => BattleCue.Play(BattleCue.Offer));
        signals.OnSelectSkillBattlegroundSignal.AddListener(static (_, _) => BattleCue.Play(BattleCue.Chosen));
        signals.OnSelectSkillInitiativeSignal.AddListener(static (_, _) => BattleCue.Play(BattleCue.Chosen));
        signals.OnSelectSkillReinforceSignal.AddListener(static (_, _) => BattleCue.Play(BattleCue.Chosen));
        signals.OnGetAPaperSignal.AddListener(static (_, _) => BattleCue.Play(BattleCue.PickedUp));
        signals.OnUpdatePropUISignal.AddListener(() =>
        {
            if (hero.CanUseProp()) BattleCue.Play(BattleCue.PickedUp);
        });
        signals.OnAddBuffSignal.AddListener(static buff =>
        {
            if (buff.BuffGain == EBuffGain.EReduction && buff.BuffInfo.BuffEffect > 0) BattleCue.Play(BattleCue.Weaken);
        });
        // Slots 1 to 4, without slot 0; the private Bind skips a null skill.
        for (int slot = 1; slot < Slots; slot++) Bind(hero.UnitSkill.GetSkill(slot));
        signals.OnLearnBattleSkillSignal.AddListener(Bind);
    }

    /// <summary>
    /// Zero is not danger, so dying does not set off the warning.
    /// </summary>
    private static bool IsInDanger(HeroEntity hero, int hp) => hp > 0 && hero.IsEndangeredWith(hp);

    private static void Bind(BaseSkillCtrl? skill) =>
        skill?.SignalSet.OnLeaveSkillCdSignal.AddListener(static () => BattleCue.Play(BattleCue.CooledDown));
}
