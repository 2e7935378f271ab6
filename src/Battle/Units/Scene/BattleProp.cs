/*
 * Tracks one prop through lying, being carried and being used, and keeps its model in step with
 * that state. Init must come first, because ShowModel reads PropData. BeDrop starts a countdown
 * that ends in Clear, and BePickUp stops it.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A thing that lies on the map until a hero picks it up, or that a hero carries.</summary>
public sealed class BattleProp
{
    /// <summary>How long a dropped prop lies, ms.</summary>
    private const int DropTime = 15000;

    /// <summary>
    /// Negative while no countdown is registered.
    /// </summary>
    private int _timerId = -1;
    /// <summary>
    /// Handle of the shown model, 0 while there is none.
    /// </summary>
    private int _effect;

    public int BuffId { get; private set; }

    public SVector3 LogicPos { get; private set; }

    public bool IsUsed { get; private set; }

    public bool IsHasMaster { get; private set; }

    public Prop PropData { get; private set; } = null!;

    public BattlePropSignalSet SignalSet { get; } = new();

    public void Init(Prop row)
    {
        PropData = row;
        BuffId = row.BuffId;
        IsUsed = false;
        IsHasMaster = false;
    }

    public void SetPos(SVector3 pos)
    {
        LogicPos = pos;
        // A carried prop only records its place; one without a master is shown anew there, which
        // is why LogicPos is set first.
        if (!IsHasMaster) ShowModel();
    }

    public void BePickUp()
    {
        IsHasMaster = true;
        HideModel();
        SignalSet.OnBePickUpSignal.Dispatch();
        StopDropCountDown();
    }

    public void BeDrop()
    {
        IsHasMaster = false;
        ShowModel();
        StartDropCountDown();
    }

    public void StartDropCountDown()
    {
        if (_timerId <= 0) _timerId = TimerFrameSys.instance.AddTimerAction(DropTime, Clear, null);
    }

    public void StopDropCountDown()
    {
        if (_timerId < 0) return;

        TimerFrameSys.instance.RemoveTimerAction(_timerId);
        _timerId = -1;
    }

    public void Use()
    {
        if (IsUsed)
        {
            BDebug.Log("该道具已经使用过", LogType.UI);
            return;
        }

        // A second use ends above, so OnBeUseSignal goes out once per Init at most.
        HideModel();
        IsUsed = true;
        SignalSet.OnBeUseSignal.Dispatch();
    }

    public void Clear()
    {
        IsUsed = true;
        IsHasMaster = false;
        HideModel();
    }

    private void ShowModel()
    {
        // Removes the previous model first, or its handle would be overwritten and it could no
        // longer be hidden.
        HideModel();
        _effect = Stage.Effects.Show(PropData.Model, new EffectPlace(null, Pos: LogicPos), 0);
    }

    private void HideModel()
    {
        if (_effect != 0) Stage.Effects.Hide(_effect);
        _effect = 0;
    }
}
