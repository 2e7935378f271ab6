using System.Collections;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Battles in which scripts play every seat, step by step and without a picture.</summary>
public static class ScriptedBattle
{
    private const int MicrosecondsOfAFrame = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;
    private const int FirstUid = 1001;
    private const int Gusto = 1001;
    private const int Seats = 6;

    private static readonly string[] _names = ["星落之刃Zoë", "南风", "铁壁阿诚", "鸦羽", "RedFang", "Mirabel"];

    public static List<int> AllHeroes => TableBattleTool.GetHeroTable().ConvertAll(static row => row.Id);

    /// <summary>Three against three. The first player leads Gusto, the others are drawn.</summary>
    public static BattleStart ThreeAgainstThree(int seed) => WithGusto(seed, Seats);

    public static BattleStart OneAgainstOne(int seed) => WithGusto(seed, 2);

    /// <summary>Three against three, drawn from all heroes.</summary>
    public static BattleStart Mixed(int seed)
    {
        SeededRandom chance = new(seed);
        return Between(seed, new Lots(AllHeroes, chance).Deal(Seats), chance);
    }

    /// <summary>The first half of the heroes is blue, the second red. Their pets are drawn from all.</summary>
    public static BattleStart Between(int seed, int[] heroes, SeededRandom? chance = null)
    {
        int[] pets = new Lots(TableBattleTool.GetPetTable().ConvertAll(static row => row.Id), chance ?? new SeededRandom(seed)).Deal(heroes.Length);
        List<PlayerInfo> players = [];
        for (int i = 0; i < heroes.Length; i++)
        {
            ECamp camp = i < heroes.Length / 2 ? ECamp.EBlue : ECamp.ERed;
            PlayerInfo player = LocalPlayers.Create(FirstUid + i, _names[i], (int)camp, i);
            player.HeroId = heroes[i];
            player.HeroSkinId = LocalPlayers.FirstSkinOf(heroes[i]);
            player.HeroLevel = 1;
            player.PetId = pets[i];
            player.PetSkinId = LocalPlayers.FirstSkinOf(pets[i]);
            player.PetLevel = 1;
            LocalPlayers.UnlockAllSkills(player);
            players.Add(player);
        }

        return new BattleStart { RandomSeed = seed, PlayerInfos = players, UserId = FirstUid };
    }

    /// <summary>Loads and starts the battle and takes the seats of its start, but for that of a person.</summary>
    public static void Begin(
        EBattleMode mode, BattleStart? start = null, SandboxSettings? sandbox = null, IFrameWitness? witness = null, int uidOfPerson = 0)
    {
        MobaGameSys battle = MobaGameSys.Open();
        for (IEnumerator load = battle.LoadSteps(bLocal: true, mode, start, sandbox); load.MoveNext();)
        {
        }

        battle.Start(witness: witness);
        if (start is not null) TakeSeats(start, uidOfPerson);
    }

    /// <summary>From now on a script plays every seat, but for that of a person who plays with them.</summary>
    public static void TakeSeats(BattleStart start, int uidOfPerson = 0)
    {
        List<PlayerInfo> people = start.PlayerInfos.FindAll(player => player.Uid == uidOfPerson);
        foreach (PlayerInfo player in start.PlayerInfos)
        {
            if (player.Uid == uidOfPerson) continue;
            ScriptedTalent talent = ScriptedTalent.Against(people.FindAll(person => person.Camp != player.Camp).ConvertAll(static person => person.Score), isDuel: start.PlayerInfos.Count == 2);
            LocalNetSys.instance.AddScript(new ScriptedHero(player.Uid, start.RandomSeed + player.Uid, talent: talent));
        }
    }

    /// <summary>One logic frame further; false when the battle is over.</summary>
    public static bool Step()
    {
        MobaGameSys.instance.OnFrameUpdate(MicrosecondsOfAFrame);
        return MobaGameSys.instance.IsRunning;
    }

    /// <summary>The winner; nobody when it still runs, and then it is broken off.</summary>
    public static ECamp End()
    {
        if (!MobaGameSys.instance.IsRunning) return CampTool.GetEnemyCamp(MobaGameSys.instance.EndGameCamp);
        MobaGameSys.instance.UnLoadGame();
        return ECamp.ENone;
    }

    private static BattleStart WithGusto(int seed, int seats)
    {
        SeededRandom chance = new(seed);
        int[] others = new Lots(AllHeroes.FindAll(static hero => hero != Gusto), chance).Deal(seats - 1);
        return Between(seed, [Gusto, .. others], chance);
    }
}
