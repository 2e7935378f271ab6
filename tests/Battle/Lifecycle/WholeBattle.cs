/*
 * Fights one battle in the constructor and keeps what the tests ask about later, so they need no
 * running game. Listeners are hung on the units once Begin has made them and before the first
 * frame, and they fill Seen, FallenBase and Report during the fight. The recording stays in a
 * temporary folder until Dispose deletes it.
 */
using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>A battle of three against three on the real map, fought by scripts to its end and recorded on the way.</summary>
public sealed class WholeBattle : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("battle-replays-");

    public WholeBattle()
    {
        using LogCatcher log = new();
        using (new Headless(_folder.FullName))
        {
            ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 9));
            ScanForLosses();
            while (ScriptedBattle.Step() && FrameSyncSys.time < 20 * 60 * 1000)
            {
                // Keeps the last time above 0, so a clock that reads 0 cannot wipe out the length.
                if (FrameSyncSys.time > 0) Length = FrameSyncSys.time;
            }

            MobaGameSys.instance.UnLoadGame();
        }

        Loser = MobaGameSys.instance.EndGameCamp;
        Errors = log.Errors;
        // Read after the Headless is closed; Single throws unless the battle left exactly one
        // file.
        File = _folder.GetFiles().Single().FullName;
    }

    public string File { get; }

    public int Length { get; private set; }

    public ECamp Loser { get; }

    public ECamp FallenBase { get; private set; }

    /// <summary>The message for the server, made when the base fell.</summary>
    public c2s_info_game_gameOver Report { get; } = new();

    /// <summary>Which of the map's offers somebody took.</summary>
    public HashSet<string> Seen { get; } = [];

    public IReadOnlyList<string> Errors { get; }

    public void Dispose() => _folder.Delete(recursive: true);

    private void ScanForLosses()
    {
        BattleScene scene = BattleScene.instance;
        foreach (ECamp camp in new[] { ECamp.EBlue, ECamp.ERed })
        {
            scene.GetBattleCamp(camp)!.SignalSet.OnMainBaseEntityDieSignal.AddListener(OnBaseFalls);
        }

        // The entries are enum names with a word added, as in "ETower dies", and the tests look
        // for these exact strings.
        foreach (BaseEntity unit in scene.AllEntitys) unit.SignalSet.OnDeathSignal.AddListener(_ => Seen.Add($"{unit.UnitType} dies"));
        foreach (HeroEntity hero in scene.AllHeroEntities)
        {
            hero.SignalSet.OnEnterAreaSignal.AddListener(area => Seen.Add($"{area.AreaType} entered"));
            hero.SignalSet.OnGetAPaperSignal.AddListener((_, _) => Seen.Add("blueprint taken"));
            hero.SignalSet.OnUpdatePropUISignal.AddListener(() => Seen.Add("item taken"));
            hero.SignalSet.OnUseCreateArtificialGunSkillSignal.AddListener((_, _) => Seen.Add("turret built"));
        }

        scene.SignalSet.OnChangeMachineStateSignal.AddListener(state => Seen.Add($"{state}"));
    }

    /// <summary>
    /// Runs within the signal, so the report shows the battle as it stood at the fall of the base,
    /// before the game is unloaded.
    /// </summary>
    private void OnBaseFalls(ECamp camp)
    {
        FallenBase = camp;
        GameOverReport.Fill(Report);
    }
}
