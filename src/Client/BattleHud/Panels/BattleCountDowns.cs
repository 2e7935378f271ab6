using Valley.Battle;

namespace Valley.Client;

/// <summary>Waits on the wall clock that only the panels know of. They begin anew with each battle.</summary>
public static class BattleCountDowns
{
    private static MobaBattleData? _battle;
    private static long _surrenderEnd, _orderCampEnd;

    private static long Now => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    extension(MobaBattleData data)
    {
        public void StartSurrenderCountDown()
        {
            Turn(data);
            _surrenderEnd = Now + data.SURRENDER_TIME_CD;
        }

        /// <summary>Seconds; negative when it has passed.</summary>
        public int GetSurrenderRemainTime()
        {
            Turn(data);
            return (int)(_surrenderEnd - Now);
        }

        public void StartOrderCampCountDown()
        {
            Turn(data);
            _orderCampEnd = Now + data.ORDER_CAMP_CD;
        }

        /// <summary>Seconds; negative when it has passed.</summary>
        public int GetOrderCampRemainTime()
        {
            Turn(data);
            return (int)(_orderCampEnd - Now);
        }
    }

    private static void Turn(MobaBattleData battle)
    {
        if (_battle == battle) return;
        (_battle, _surrenderEnd, _orderCampEnd) = (battle, 0, 0);
    }
}
