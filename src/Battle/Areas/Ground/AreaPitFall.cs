/*
 * Gives a buff in rounds to the units that have stood in the area long enough. Each unit has its
 * own countdown, at the same index in _timers as the unit in _units, while the shared _timer sets
 * the rhythm of the rounds.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A trap: whoever stays in it for a while gets its buff, again and again.</summary>
[Area((int)EAreaType.EPitFall1)]
public sealed class AreaPitFall : BaseArea
{
    private readonly List<BaseEntity> _units = [];
    private readonly List<int> _timers = [];
    private int _maxInterval = 200;
    private int _triggerTime;
    private int _timer;
    private Buffinfo? _buff;

    public override void InitData(int dataId)
    {
        Landform? row = TableBattleTool.GetLandformDataById(dataId);
        if (row is null)
        {
            Log.Error($"[策划]: 陷阱地形 Landform表 无此 id= {dataId}");
            return;
        }

        _maxInterval = row.Arg01;
        _triggerTime = row.Arg04;
        _buff = AreaBuff.Find(row.Arg02, $"[策划]: 陷阱地形 {dataId}, Buff表无此id");
    }

    public override void OnLogicFrame()
    {
        for (int i = 0; i < _timers.Count; i++) _timers[i] -= FrameSyncSys.LOGIC_FRAME_DELTA;
        // The frame that fills the timer does not give yet, the next one does: with an interval of
        // 200 and frames of 50, four frames count up and the fifth gives.
        if (_timer < _maxInterval)
        {
            _timer += FrameSyncSys.LOGIC_FRAME_DELTA;
            return;
        }

        _timer = 0;
        for (int i = 0; i < _units.Count; i++)
        {
            // The countdown is not wound up again, so a unit that has waited once gets the buff in
            // each round until it leaves. A dead one is passed over but keeps its place.
            if (_timers[i] <= 0 && !_units[i].IsDie) AreaBuff.Give(_buff, _units[i]);
        }
    }

    protected override void OnUnitEnter(BaseEntity unit)
    {
        BDebug.Log("进入陷阱 ==<<<<<<<<<", LogType.UI);
        _units.Add(unit);
        _timers.Add(_triggerTime);
    }

    protected override void OnUnitLeave(BaseEntity unit)
    {
        BDebug.Log("离开陷阱 ==<<<<<<<<<", LogType.UI);
        int index = _units.IndexOf(unit);
        if (index < 0) return;
        _units.RemoveAt(index);
        _timers.RemoveAt(index);
    }
}
