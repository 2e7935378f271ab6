using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The only source of chance and of ids in a battle. Every client draws the same number at the same place, so only
/// the rules of the battle may draw here, and every draw counts, whatever its range.
/// </summary>
public static partial class PvpTool
{
    private static SeededRandom? _generator;
    private static int _drawCount;
    private static int _startUnitId;
    private static int _startBuffId;
    private static int _startPetAvatarId;
    private static int _startStateId;

    public static int DrawCount => _drawCount;

    public static int LastUnitId => _startUnitId;

    public static int LastBuffId => _startBuffId;

    public static int LastStateId => _startStateId;

    public static void InitRandom(int seed)
    {
        BDebug.Log($"初始化的随机种子为: {seed}", LogType.Battle);
        _generator = new SeededRandom(seed);
        _drawCount = 0;
        _startUnitId = 0;
        _startBuffId = 0;
        _startPetAvatarId = 0;
        _startStateId = 0;
    }

    /// <summary>From min to below max; min itself when both are equal.</summary>
    public static int Random(int min, int max)
    {
        _drawCount++;
        int value = Generator.Next(min, max);
        if (BDebug.IsOn(LogType.Battle))
        {
            BDebug.Log($"PvpTool.Random: 第{_drawCount}次随机, 范围[{min}, {max}) 值为{value}", LogType.Battle);
        }
        return value;
    }

    /// <summary>From 0 to below max.</summary>
    public static int Random(int max)
    {
        _drawCount++;
        return Generator.Next(max);
    }

    public static int GenerateUnitId() => ++_startUnitId;

    public static int GenerateBuffId() => ++_startBuffId;

    public static int GeneratePetAvatarId() => ++_startPetAvatarId;

    public static int GenerateStateId() => ++_startStateId;

    /// <summary>One line for whoever looks for the first difference between two logs.</summary>
    public static string GetPvpToolState() =>
        $"startUnitId:{_startUnitId} startBuffId:{_startBuffId} randomCount:{_drawCount}\n";

    private static SeededRandom Generator =>
        _generator ?? throw new InvalidOperationException("A number was drawn before the battle was seeded");
}
