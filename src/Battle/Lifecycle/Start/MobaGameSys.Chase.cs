/*
 * Turns each reported frame offset into two states: the notice on the reconnect panel and the
 * IsChaseFrame flag. An offset above 600 starts the chase, one above 100 means waiting, and a
 * lower one clears the notice. The flag outlives the notice by one report.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>How far the battle lies behind its newest frame, and what the player is told of it.</summary>
public sealed partial class MobaGameSys
{
    private const int ChaseFrom = 600;
    private const int WaitFrom = 100;
    private const int ShowChasing = 1;
    private const int ShowWaiting = 2;

    private enum EReconnectType
    {
        None = 0,
        Waiting = 1,
        Chasing = 2,
    }

    private EReconnectType _reconnectType;

    /// <summary>While the battle catches up, models, effects and sounds keep still.</summary>
    public bool IsChaseFrame { get; private set; }

    private void OnFrameSyncOffsetFrame(int offset)
    {
        if (offset > ChaseFrom) BeginChase();
        else Approach(offset);
        SignalSet.OnUpdateChaseOffsetFrameSignal.Dispatch(offset);
    }

    private void BeginChase()
    {
        if (_reconnectType == EReconnectType.Chasing) return;
        _reconnectType = EReconnectType.Chasing;
        BDebug.Log("开始追帧", LogType.UI);
        SignalSet.OnUpdateReconnectPanelSignal.Dispatch(ShowChasing);
        // The flag is still set when the offset climbs past 600 again from waiting; a second start
        // signal would have no matching end.
        if (IsChaseFrame) return;
        IsChaseFrame = true;
        SignalSet.OnStartChaseFrameSignal.Dispatch();
    }

    private void Approach(int offset)
    {
        // Tests the state left by the previous report. With offsets 700, 300, 80, 50 the third
        // clears the state and the fourth ends the chase.
        if (_reconnectType == EReconnectType.None && IsChaseFrame)
        {
            BDebug.Log("结束追帧", LogType.UI);
            IsChaseFrame = false;
            SignalSet.OnEndChaseFrameSignal.Dispatch();
        }

        if (offset <= WaitFrom)
        {
            _reconnectType = EReconnectType.None;
        }
        else if (_reconnectType != EReconnectType.Waiting)
        {
            _reconnectType = EReconnectType.Waiting;
            SignalSet.OnUpdateReconnectPanelSignal.Dispatch(ShowWaiting);
        }
    }
}
