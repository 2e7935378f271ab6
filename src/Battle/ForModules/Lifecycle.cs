/*
 * Short entry points of several battle classes, for random draws, test input, systems, grass and
 * an abnormal end of the game.
 */
namespace Valley.Battle;

public static partial class PvpTool
{
    /// <summary>From 0 to below max.</summary>
    public static int Random(int max)
    {
        // Each draw moves the generator on, so one call more or less changes what later callers
        // get; the count rises with it.
        Chance.DrawCount++;
        return Chance.Generator.Next(max);
    }

    /// <summary>One line for whoever looks for the first difference between two logs.</summary>
    public static string GetPvpToolState() =>
        $"startUnitId:{LastUnitId} startBuffId:{LastBuffId} randomCount:{DrawCount}\n";
}

public sealed partial class InputSys
{
    public void ReqTest() => Request(InputType.Test);
}

public abstract partial class GameSystem
{
    public void RemoveGameCore(EGameCore key) => _cores.Remove(key);
}

public sealed partial class CampFieldView
{
    /// <summary>
    /// An entity without a field view is reported as standing in no grass.
    /// </summary>
    public int GetGrassId(BaseEntity entity) => GetEntityFieldView(entity)?.GrassId ?? EntityFieldView.NoGrass;
}

public sealed partial class MobaGameSys
{
    public void AbnormalUnLoadGame()
    {
        AllEnd();
        Stage.Host.BackToHall(abnormal: true);
    }
}
