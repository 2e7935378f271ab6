using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public static class GameCode
{
    /// <summary>From now on whoever looks for classes finds those of the whole game, and the engine's switches sound as the game's.</summary>
    public static void Use()
    {
        OwnCode.Add(typeof(Node).Assembly, typeof(MobaGameSys).Assembly, typeof(UIManager).Assembly, typeof(ChaseCamera).Assembly, typeof(GameCode).Assembly);
        Toggle.Pressed = InterfaceSound.PlaySwitch;
    }
}
