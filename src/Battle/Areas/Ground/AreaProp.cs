/*
 * Runs a cycle with one item at a time: WaitCreate starts a timer, CreateProp draws an item and
 * lays it out, and OnBePickUp lets go of it and calls WaitCreate again. The steps share _prop,
 * where null means that the spot is empty and a timer may start.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Lays out one item, and the next some time after somebody has taken it.</summary>
[Area((int)EAreaType.EProp1)]
public sealed class AreaProp : BaseArea
{
    private readonly WeightedList _weights = new();
    private BattleProp? _prop;

    /// <summary>Milliseconds until an item comes.</summary>
    public int StartTime { get; private set; }

    public List<int> PropIds { get; private set; } = [];

    public List<int> Wights { get; private set; } = [];

    public override void InitData(int dataId)
    {
        Landform? row = TableBattleTool.GetLandformDataById(dataId);
        if (row is null) return;
        StartTime = row.Arg06;
        PropIds = row.Arg10 ?? [];
        Wights = row.Arg11 ?? [];
        // An index drawn from the weights is used on PropIds, so both lists must be equally long.
        // Otherwise the weights stay empty and OnLogicFrame starts nothing.
        if (PropIds.Count != Wights.Count)
        {
            Log.Error($"[策划]: Landform表id={dataId}, Arg10 与 Arg11 长度不同");
            return;
        }

        foreach (int weight in Wights) _weights.Add(weight);
    }

    public override void OnLogicFrame()
    {
        // Only the first frame starts the cycle; later rounds come from OnBePickUp.
        if (FrameSyncSys.instance.CurFrame == 1 && _weights.Count > 0) WaitCreate();
    }

    private void WaitCreate()
    {
        if (_prop is null) TimerFrameSys.instance.AddTimerAction(StartTime, CreateProp, OnRefreshCountDown);
    }

    private void OnRefreshCountDown(int elapsed, int wait) =>
        SignalSet.OnRefreshPropCountDownSignal.Dispatch(this, elapsed, wait);

    private void CreateProp()
    {
        int drawn = CMath.Max(0, _weights.Draw()); // without any weight, the first
        Prop? row = TableBattleTool.GetPropDataById(PropIds[drawn]);
        if (row is null)
        {
            Log.Error($"[策划]: Landform表id={Id}, 的随机列表配置错误, 错误id为={PropIds[drawn]}");
            return;
        }

        _prop = new BattleProp();
        _prop.Init(row);
        _prop.SetPos(LogicPos);
        _prop.SignalSet.OnBePickUpSignal.AddListener(OnBePickUp);
        SignalSet.OnGeneratePropSignal.Dispatch(this, _prop);
        BattleScene.instance.AddProp(_prop);
    }

    private void OnBePickUp()
    {
        if (_prop is null) return;
        BattleProp taken = _prop;
        // Emptied before WaitCreate runs, which starts no timer while an item is held.
        _prop = null;
        taken.SignalSet.OnBePickUpSignal.RemoveListener(OnBePickUp);
        SignalSet.OnPickUpPropSignal.Dispatch(this, taken);
        WaitCreate();
    }
}
