namespace Valley.Battle;

/// <summary>
/// Battles of scripted heroes that show whether one of them is too strong: duels between every two, and teams that are
/// drawn by lot. All fight equally often.
/// </summary>
public static class BalanceBench
{
    /// <summary>Duels of each pair. With fourteen heroes each fights three hundred, and four times as many battles in teams, where chance has more to say.</summary>
    public const int BattlesOfAPair = 24;

    private const int TeamSize = 3;
    private const int TeamBattlesOfADuel = 4;
    private const int FramesOfAMinute = 1200;
    private const int MostMinutes = 20;
    private const int Seed = 1;

    /// <summary>
    /// Plays every battle whose number belongs to this part, so that several threads can share the work, and tells for
    /// each of its heroes the kind of battle and whether he won. Nobody wins a battle that takes too long.
    /// </summary>
    public static IEnumerable<(string Kind, string Hero, bool HasWon)> Play(int battlesOfAPair, int part, int parts)
    {
        int number = 0;
        foreach ((EBattleMode mode, int[] heroes) in ListBattles(ScriptedBattle.AllHeroes, battlesOfAPair))
        {
            number++;
            if (CMath.Div(number, parts) * parts + part != number) continue;
            ECamp winner = Fight(mode, ScriptedBattle.Between(number, heroes));
            for (int i = 0; i < heroes.Length; i++)
            {
                ECamp camp = i < heroes.Length / 2 ? ECamp.EBlue : ECamp.ERed;
                yield return (mode == EBattleMode.EServer1v1 ? "duel" : "team", NameOf(heroes[i]), camp == winner);
            }
        }
    }

    /// <summary>The same ones in the same order for every thread that shares the work.</summary>
    private static IEnumerable<(EBattleMode Mode, int[] Heroes)> ListBattles(List<int> heroes, int battlesOfAPair)
    {
        for (int round = 0; round < battlesOfAPair; round++)
        {
            for (int i = 0; i < heroes.Count; i++)
            {
                for (int j = 0; j < i; j++) yield return (EBattleMode.EServer1v1, round % 2 == 0 ? [heroes[i], heroes[j]] : [heroes[j], heroes[i]]);
            }
        }

        Lots lots = new(heroes, new SeededRandom(Seed));
        int duels = battlesOfAPair * (heroes.Count - 1);
        int battles = CMath.Div(duels * TeamBattlesOfADuel * heroes.Count, 2 * TeamSize);
        for (int i = 0; i < battles; i++) yield return (EBattleMode.ESever3v3, lots.Deal(2 * TeamSize));
    }

    private static ECamp Fight(EBattleMode mode, BattleStart start)
    {
        ScriptedBattle.Begin(mode, start);
        for (int frame = 0; frame < MostMinutes * FramesOfAMinute && ScriptedBattle.Step(); frame++)
        {
        }

        return ScriptedBattle.End();
    }

    private static string NameOf(int hero) => TableBattleTool.GetHeroDataById(hero)!.sss.ToLowerInvariant();
}
