using Valley.Battle;

namespace Valley.Client;

/// <summary>Waits that only the panels know of. They go on while the battle stands still, and whoever sets his clock changes none.</summary>
public sealed class BattleCountDowns
{
    internal long SurrenderEnd { get; set; }

    internal long OrderCampEnd { get; set; }
}

public static class CountDownsOfBattle
{
    private static long Now => Environment.TickCount64 / 1000;

    private static BattleCountDowns Current => MobaGameSys.instance.Part<BattleCountDowns>();

    extension(MobaBattleData data)
    {
        public void StartSurrenderCountDown() => Current.SurrenderEnd = Now + data.SURRENDER_TIME_CD;

        /// <summary>Seconds; negative when it has passed.</summary>
        public int GetSurrenderRemainTime() => (int)(Current.SurrenderEnd - Now);

        public void StartOrderCampCountDown() => Current.OrderCampEnd = Now + data.ORDER_CAMP_CD;

        /// <summary>Seconds; negative when it has passed.</summary>
        public int GetOrderCampRemainTime() => (int)(Current.OrderCampEnd - Now);
    }
}
