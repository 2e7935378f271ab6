/*
 * Hooks sounds to the signals of a running battle. Bind loads the cues and the music first, then
 * listens for kills and capture progress itself and hands the units on: to DeathCues, heroes also
 * to HeroCues, and the player's own hero to OwnHeroCues as well.
 */
using Valley.Battle;

namespace Valley.BattleView;

/// <summary>Lets the turns of a battle be heard: its begin, kills, the capture point, and what befalls the heroes.</summary>
internal sealed class BattleCues
{
    private int _captureStep;

    public void Bind()
    {
        BattleCue.LoadAll();
        BattleMusic.Load();
        BattleScene scene = BattleScene.instance;
        scene.SignalSet.OneKillOtherSignal.AddListener(static (kind, _, _) => BattleCue.Play(SoundOf(kind)));
        scene.FindMachine()?.SignalSet.OnUpdateCaptureProgressSignal.AddListener(OnCaptureProgress);
        scene.AllEntitys.ForEach(DeathCues.Bind);
        // Units that join later get their death sounds here; the hero cues below reach only heroes
        // already in the scene.
        scene.SignalSet.AddEntitySignal.AddListener(DeathCues.Bind);
        foreach (HeroEntity hero in scene.AllHeroEntities) HeroCues.Bind(hero);
        if (InputSys.instance.MainHeroEntity is { } own) OwnHeroCues.Bind(own);
    }

    private static string SoundOf(EKillBroadcastType kind) => kind switch
    {
        EKillBroadcastType.FirstBlood => BattleCue.FirstBlood,
        EKillBroadcastType.Defeat or EKillBroadcastType.ShutDown => BattleCue.Kills[0],
        EKillBroadcastType.DoubleKill or EKillBroadcastType.KillingSpree => BattleCue.Kills[1],
        EKillBroadcastType.TripleKill or EKillBroadcastType.Rampage => BattleCue.Kills[2],
        EKillBroadcastType.Dominating or EKillBroadcastType.GodLike => BattleCue.Kills[3],
        _ => BattleCue.Kills[4],
    };

    /// <summary>A higher note with every sixth of the way to either end.</summary>
    private void OnCaptureProgress(int thousandths)
    {
        // With five cues, 670 gives 170 * 6 / 500 = 2 and plays Capture[1]. At either end the step
        // is 6, past the array, so no note sounds.
        int step = Math.Abs(thousandths - 500) * (BattleCue.Capture.Length + 1) / 500;
        if (step > _captureStep && step <= BattleCue.Capture.Length) BattleCue.Play(BattleCue.Capture[step - 1]);
        // Stored on the way down too, so a step lost and won again sounds anew.
        _captureStep = step;
    }
}
