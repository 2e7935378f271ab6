/*
 * Ties a hero's signals to cues played at his model, and hangs FootSteps on that model so that his
 * walking is heard too.
 */
using Valley.Battle;

namespace Valley.BattleView;

/// <summary>What is heard from where a hero stands.</summary>
internal static class HeroCues
{
    public static void Bind(HeroEntity hero)
    {
        EntitySignalSet signals = hero.SignalSet;
        signals.OnDeathSignal.AddListener(_ => Play(BattleCue.Death));
        signals.OnReviveSignal.AddListener(() => Play(BattleCue.Return));
        signals.OnLevelUpSignal.AddListener((_, _) => Play(BattleCue.LevelUp));
        signals.OnTransmitSuccessSignal.AddListener(_ => Play(BattleCue.Portal));
        signals.OnShieldChangeSignal.AddListener((before, now) =>
        {
            // Only the drop to nothing counts: 30 to 0 sounds, 30 to 10 does not, and a dead
            // hero's shield breaks in silence.
            if (before > 0 && now <= 0 && !hero.IsDie) Play(BattleCue.ShieldBreak);
        });
        signals.OnCleanseSignal.AddListener(() => Play(BattleCue.Cleanse));
        signals.OnAddBuffSignal.AddListener(buff =>
        {
            if (IsBurning(buff)) Play(BattleCue.Fire);
        });
        hero.View.transform?.Add<FootSteps>().Walker = hero;

        // The model is read anew at each cue, because a view lets go of it when cleared.
        void Play(string cue) => BattleCue.Play(cue, hero.View.transform);
    }

    /// <summary>Not a single blow of the same kind.</summary>
    private static bool IsBurning(BaseBuff buff) => buff is { BuffType: EBuffType.E90, BuffTime: > 0 };
}
