/*
 * Gives buffs at a fixed interval to the units that stand in the area. InitData reads the interval
 * and the two buffs from a landform row. OnLogicFrame counts time and, on each pulse, gives the
 * enemy buff to living units of another camp and the own buff to wounded ones of its camp.
 * GetBornPos plays no part in this and only places seats.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Where the heroes of a side start: its fountain heals them and hurts the others.</summary>
[Area((int)EAreaType.EBorn)]
public sealed class AreaBorn : BaseArea
{
    private const int PlaceDistance = 3;

    private int _maxInterval = 200;
    private int _timer;
    private Buffinfo? _ownBuff;
    private Buffinfo? _enemyBuff;

    /// <summary>The middle for the first seat, 3 m to either side of it for the next two.</summary>
    public SVector3 GetBornPos(int sitId) => (sitId % 3) switch
    {
        1 => LogicPos + SVector3.left * PlaceDistance,
        2 => LogicPos + SVector3.right * PlaceDistance,
        _ => LogicPos,
    };

    public override void InitData(int dataId)
    {
        Landform? row = TableBattleTool.GetLandformDataById(dataId);
        if (row is null)
        {
            Log.Error($"[策划]: 复活点地形的数据没有配置, Landform 无此 id= {dataId}");
            // The interval stays 200 and both buffs stay null.
            return;
        }

        _maxInterval = row.Arg01;
        _ownBuff = AreaBuff.Find(row.Arg02, "[策划]: Buff表无此id=复活点地形的Arg02参数");
        _enemyBuff = AreaBuff.Find(row.Arg03, "[策划]: Buff表无此id=复活点地形的Arg03参数");
    }

    public override void OnLogicFrame()
    {
        // The frame that finds the timer full adds nothing and pulses: with a delta of 50 and an
        // interval of 200, four frames fill it and the fifth pulses.
        if (_timer < _maxInterval)
        {
            _timer += FrameSyncSys.LOGIC_FRAME_DELTA;
            return;
        }

        _timer = 0;
        for (int i = 0; i < InAreaEntities.Count; i++)
        {
            BaseEntity unit = InAreaEntities[i];
            if (unit.IsDie) continue;
            // Units of the own camp at full health get nothing.
            if (unit.Camp != Camp) AreaBuff.Give(_enemyBuff, unit);
            else if (IsWounded(unit)) AreaBuff.Give(_ownBuff, unit);
        }
    }

    protected override void OnUnitEnter(BaseEntity unit)
    {
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"角色{unit.EntityId}进入泉水 ==<<<<<<<<<", LogType.UI);
    }

    protected override void OnUnitLeave(BaseEntity unit)
    {
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"角色{unit.EntityId}离开泉水 ==>>>>>", LogType.UI);
    }

    private static bool IsWounded(BaseEntity unit) =>
        unit.UnitAttr.GetValue(EAttrType.Hp) < unit.UnitAttr.GetValue(EAttrType.HpLimit);
}
