using Valley.Battle;
using Valley.Engine;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>Sounds of the battle that no table names.</summary>
public static class BattleCue
{
    private const string Folder = "AudioClip/battle/";

    public const string Fight = Folder + "fight", FirstBlood = Folder + "first-blood";
    public const string Death = Folder + "death", Return = Folder + "return", LevelUp = Folder + "level-up", Portal = Folder + "portal";
    public const string ShieldBreak = Folder + "shield-break", Weaken = Folder + "weaken", Danger = Folder + "danger", Struck = Folder + "struck";
    public const string Fire = Folder + "fire", Cleanse = Folder + "cleanse";
    public const string Offer = Folder + "offer", Chosen = Folder + "chosen", CooledDown = Folder + "cooled-down", PickedUp = Folder + "picked-up";
    public const string StepOnGrass = Folder + "step-grass", StepOnStone = Folder + "step-stone", CaptureLost = Folder + "capture-lost";
    public const string Alarm = Folder + "alarm", TowerLost = Folder + "tower-lost", TowerWon = Folder + "tower-won";

    public static readonly string[] Kills = [Folder + "kill-1", Folder + "kill-2", Folder + "kill-3", Folder + "kill-4", Folder + "kill-5"];
    public static readonly string[] Capture =
        [Folder + "capture-1", Folder + "capture-2", Folder + "capture-3", Folder + "capture-4", Folder + "capture-5"];

    /// <summary>So that nothing is read from the disk in the middle of a fight.</summary>
    public static void LoadAll()
    {
        IEnumerable<string> single = typeof(BattleCue).GetFields().Where(static field => field.IsLiteral).Select(static field => (string)field.GetRawConstantValue()!);
        foreach (string path in single.Concat(Kills).Concat(Capture)) AudioMgr.Inst.LoadAudio(EAudioType.Effect, path);
    }

    /// <summary>Without a source it is heard everywhere the same. While the battle catches up there is nothing to hear.</summary>
    public static void Play(string path, Node? source = null)
    {
        if (!MobaGameSys.instance.IsChaseFrame) AudioMgr.Inst.PlayEffectSound(path, source: source);
    }
}
