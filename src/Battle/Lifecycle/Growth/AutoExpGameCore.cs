/*
 * Gives experience to the heroes at a fixed interval. Timers set up in EnterFinish change the
 * amount as the battle goes on, and OnLogicFrame pays it out.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Every hero learns with time, dead or alive.</summary>
public sealed class AutoExpGameCore : IGameCore
{
    private readonly List<HeroEntity> _heroes = [];
    /// <summary>
    /// Stays 0 until the first row's time has come.
    /// </summary>
    private int _curAddExpValue;
    private int _intervalTime;
    private int _timer;

    public void EnterFinish()
    {
        _heroes.AddRange(BattleScene.instance.AllHeroEntities);
        _intervalTime = MobaGameSys.instance.BattleData.TABLE_63;
        foreach (Expautomatic row in TableBattleTool.GetExpAutomaticTable() ?? [])
        {
            TimerFrameSys.instance.AddTimerAction(row.Time, () => _curAddExpValue = row.AutoExp, null);
        }
    }

    public void OnLogicFrame()
    {
        _timer += FrameSyncSys.LOGIC_FRAME_DELTA;
        if (_timer < _intervalTime) return;
        // Starts from zero without carrying the rest over, so an interval of 120 ms pays every 150
        // ms.
        _timer = 0;
        for (int i = 0; i < _heroes.Count; i++)
        {
            UnitAttr attributes = _heroes[i].UnitAttr;
            attributes.SetValue(EAttrType.Exp, attributes.GetValue(EAttrType.Exp) + _curAddExpValue);
        }
    }
}
