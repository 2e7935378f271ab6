using System.Collections;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Battles in which scripts play every seat, step by step and without a picture.</summary>
public static class ScriptedBattle
{
    private const int MicrosecondsOfAFrame = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;
    private const int FirstUid = 1001;

    private static readonly string[] _names = ["星落之刃Zoë", "南风", "铁壁阿诚", "鸦羽", "RedFang", "Mirabel"];

    /// <summary>The six heroes, one of each kind, three a side.</summary>
    public static BattleStart ThreeAgainstThree(int seed) => Between(seed, [1001, 1002, 1005, 1006, 1003, 1004]);

    public static BattleStart OneAgainstOne(int seed) => Between(seed, [1001, 1004]);

    /// <summary>The first half of the heroes is blue, the second red. The pets go round, beginning with one of the four.</summary>
    public static BattleStart Between(int seed, int[] heroes, int firstPet = 0)
    {
        List<PlayerInfo> players = [];
        for (int i = 0; i < heroes.Length; i++)
        {
            ECamp camp = i < heroes.Length / 2 ? ECamp.EBlue : ECamp.ERed;
            PlayerInfo player = LocalPlayers.Create(FirstUid + i, _names[i], (int)camp, i);
            player.HeroId = heroes[i];
            player.HeroSkinId = (heroes[i] - 1000) * 100 + 1;
            player.HeroLevel = 1;
            player.PetId = 1001 + (i + firstPet) % 4;
            player.PetSkinId = (player.PetId - 1000) * 100 + 1;
            player.PetLevel = 1;
            LocalPlayers.UnlockAllSkills(player);
            players.Add(player);
        }

        return new BattleStart { RandomSeed = seed, PlayerInfos = players, UserId = FirstUid };
    }

    /// <summary>Three against three, drawn from all heroes and pets.</summary>
    public static BattleStart Mixed(int seed)
    {
        SeededRandom random = new(seed);
        List<int> heroes = SqliteHelper.DB.GetTable<Hero>().ConvertAll(static row => row.Id);
        List<int> pets = SqliteHelper.DB.GetTable<Pet>().ConvertAll(static row => row.Id);
        BattleStart start = Between(seed, [.. _names.Select(_ => Draw(heroes))]);
        foreach (PlayerInfo player in start.PlayerInfos)
        {
            player.PetId = Draw(pets);
            player.PetSkinId = (player.PetId - 1000) * 100 + 1;
        }

        return start;

        int Draw(List<int> left)
        {
            int drawn = left[random.Next(left.Count)];
            left.Remove(drawn);
            return drawn;
        }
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
            ScriptedTalent talent = ScriptedTalent.Against(people.FindAll(person => person.Camp != player.Camp).ConvertAll(static person => person.Score));
            LocalNetSys.instance.AddScript(new ScriptedHero(player.Uid, start.RandomSeed + player.Uid, talent: talent));
        }
    }

    /// <summary>One logic frame further; false when the battle is over.</summary>
    public static bool Step()
    {
        MobaGameSys.instance.OnFrameUpdate(MicrosecondsOfAFrame);
        return MobaGameSys.instance.IsRunning;
    }
}
