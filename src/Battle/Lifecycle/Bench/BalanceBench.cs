using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Battles of scripted heroes that show whether one of them is too strong: duels between every two, and every way of
/// making two teams out of six. Each hero fights equally often in both.
/// </summary>
public static class BalanceBench
{
    /// <summary>Duels of each pair; every hero then fights a hundred, and four hundred battles in teams, where chance has more to say.</summary>
    public const int BattlesOfAPair = 20;

    private const int TeamSize = 3;
    private const int BattlesWithTheSamePets = 7;
    private const int FramesOfAMinute = 1200;
    private const int MostMinutes = 20;

    /// <summary>
    /// Plays every battle whose number belongs to this part, so that several processes can share the work, and tells for
    /// each of its heroes the kind of battle and whether he won. Nobody wins a battle that takes too long.
    /// </summary>
    public static IEnumerable<(string Kind, string Hero, bool HasWon)> Play(int battlesOfAPair, int part, int parts)
    {
        int number = 0;
        foreach ((EBattleMode mode, int[] heroes) in ListBattles(battlesOfAPair))
        {
            number++;
            if (CMath.Div(number, parts) * parts + part != number) continue;
            ECamp winner = Fight(mode, ScriptedBattle.Between(number, heroes, firstPet: number / BattlesWithTheSamePets));
            for (int i = 0; i < heroes.Length; i++)
            {
                ECamp camp = i < heroes.Length / 2 ? ECamp.EBlue : ECamp.ERed;
                yield return (mode == EBattleMode.EServer1v1 ? "duel" : "team", NameOf(heroes[i]), camp == winner);
            }
        }
    }

    private static IEnumerable<(EBattleMode Mode, int[] Heroes)> ListBattles(int battlesOfAPair)
    {
        List<Hero> rows = SqliteHelper.DB.GetTable<Hero>();
        int[] heroes = [.. rows.ConvertAll(static row => row.Id)];
        for (int round = 0; round < battlesOfAPair / 2; round++)
        {
            foreach (int blue in heroes)
            {
                foreach (int red in heroes)
                {
                    if (blue != red) yield return (EBattleMode.EServer1v1, [blue, red]);
                }
            }
        }

        for (int round = 0; round < battlesOfAPair; round++)
        {
            foreach (uint blue in ListTeams(heroes.Length))
            {
                foreach (uint red in ListTeams(heroes.Length))
                {
                    if ((blue & red) == 0) yield return (EBattleMode.ESever3v3, [.. Team(heroes, blue), .. Team(heroes, red)]);
                }
            }
        }
    }

    /// <summary>A bit for each member.</summary>
    private static IEnumerable<uint> ListTeams(int heroes)
    {
        for (uint team = 0; team < 1u << heroes; team++)
        {
            if (uint.PopCount(team) == TeamSize) yield return team;
        }
    }

    private static IEnumerable<int> Team(int[] heroes, uint members)
    {
        for (int i = 0; i < heroes.Length; i++)
        {
            if ((members >> i & 1) == 1) yield return heroes[i];
        }
    }

    private static ECamp Fight(EBattleMode mode, BattleStart start)
    {
        ScriptedBattle.Begin(mode, start);
        for (int frame = 0; ScriptedBattle.Step(); frame++)
        {
            if (frame < MostMinutes * FramesOfAMinute) continue;
            MobaGameSys.instance.UnLoadGame();
            return ECamp.ENone;
        }

        return CampTool.GetEnemyCamp(MobaGameSys.instance.EndGameCamp);
    }

    private static string NameOf(int hero) => TableBattleTool.GetHeroDataById(hero)!.sss.ToLowerInvariant();
}
