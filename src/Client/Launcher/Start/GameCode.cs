using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public static class GameCode
{
    /// <summary>From now on whoever looks for classes finds those of the whole game.</summary>
    public static void Use() =>
        OwnCode.Add(typeof(Node).Assembly, typeof(MobaGameSys).Assembly, typeof(UIManager).Assembly, typeof(ChaseCamera).Assembly, typeof(GameCode).Assembly);
}
