/*
 * Builds the battle scene from a template, makes it active, and starts a scripted battle in it
 * once loading is complete. The seed is handed to the scripted line-up.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>An offline battle of three against three that scripts play and a person watches.</summary>
public static class ScriptedBattleScene
{
    private const string SceneName = "MobaBattleScene";

    public static void Open(int seed)
    {
        Template scene = BResources.Load<Template>($"MobaBattle/{SceneName}")
            ?? throw new InvalidDataException($"There is no scene \"{SceneName}\".");
        // Made active before Init, which takes its roots from the active scene.
        Scenes.MakeActive(scene.CopyScene(SceneName));

        MobaGameSys battle = MobaGameSys.instance;
        battle.Init(Scenes.Active.Roots);
        BattleStart start = ScriptedBattle.ThreeAgainstThree(seed);
        // Subscribed before Load, so the signal can't be missed however quickly loading ends; the
        // scripts take their seats only in a started battle.
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() =>
        {
            battle.Start();
            ScriptedBattle.TakeSeats(start);
        });
        battle.Load(bLocal: true, EBattleMode.ESever3v3, start);
    }
}
