using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The only source of chance and of ids in a battle. Every client draws the same number at the same place, so only
/// the rules of the battle may draw here, and every draw counts, whatever its range.
/// </summary>
public static partial class PvpTool
{
    private static SeededRandom? s_generator;
    private static int s_drawCount;
    private static int startUnitId;
    private static int startBuffId;
    private static int startPetAvatarId;
    private static int startStateId;

    public static int DrawCount => s_drawCount;

    public static int LastUnitId => startUnitId;

    public static int LastBuffId => startBuffId;

    public static int LastStateId => startStateId;

    public static void InitRandom(int seed)
    {
        BDebug.Log($"初始化的随机种子为: {seed}", LogType.Battle);
        s_generator = new SeededRandom(seed);
        s_drawCount = 0;
        startUnitId = 0;
        startBuffId = 0;
        startPetAvatarId = 0;
        startStateId = 0;
    }

    /// <summary>From min to below max; min itself when both are equal.</summary>
    public static int Random(int min, int max)
    {
        s_drawCount++;
        int value = Generator.Next(min, max);
        if (BDebug.IsOn(LogType.Battle))
        {
            BDebug.Log($"PvpTool.Random: 第{s_drawCount}次随机, 范围[{min}, {max}) 值为{value}", LogType.Battle);
        }
        return value;
    }

    /// <summary>From 0 to below max.</summary>
    public static int Random(int max)
    {
        s_drawCount++;
        return Generator.Next(max);
    }

    public static int GenerateUnitId() => ++startUnitId;

    public static int GenerateBuffId() => ++startBuffId;

    public static int GeneratePetAvatarId() => ++startPetAvatarId;

    public static int GenerateStateId() => ++startStateId;

    /// <summary>One line for whoever looks for the first difference between two logs.</summary>
    public static string GetPvpToolState() =>
        $"startUnitId:{startUnitId} startBuffId:{startBuffId} randomCount:{s_drawCount}\n";

    private static SeededRandom Generator =>
        s_generator ?? throw new InvalidOperationException("A number was drawn before the battle was seeded");
}
