using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The only source of chance and of ids in a battle. Every client draws the same number at the same place, so only
/// the rules of the battle may draw here, and every draw counts, whatever its range.
/// </summary>
public static partial class PvpTool
{
    public static int DrawCount => Chance.DrawCount;

    public static int LastUnitId => Chance.LastUnitId;

    public static int LastBuffId => Chance.LastBuffId;

    public static int LastStateId => Chance.LastStateId;

    private static BattleChance Chance => MobaGameSys.instance.Chance;

    public static void InitRandom(int seed)
    {
        BDebug.Log($"初始化的随机种子为: {seed}", LogType.Battle);
        MobaGameSys.instance.Chance = new BattleChance(new SeededRandom(seed));
    }

    /// <summary>From min to below max; min itself when both are equal.</summary>
    public static int Random(int min, int max)
    {
        Chance.DrawCount++;
        int value = Chance.Generator.Next(min, max);
        if (BDebug.IsOn(LogType.Battle))
        {
            BDebug.Log($"PvpTool.Random: 第{DrawCount}次随机, 范围[{min}, {max}) 值为{value}", LogType.Battle);
        }
        return value;
    }

    public static int GenerateUnitId() => ++Chance.LastUnitId;

    public static int GenerateBuffId() => ++Chance.LastBuffId;

    public static int GeneratePetAvatarId() => ++Chance.LastPetAvatarId;

    public static int GenerateStateId() => ++Chance.LastStateId;
}
