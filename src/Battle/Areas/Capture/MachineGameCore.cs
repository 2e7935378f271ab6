/*
 * Drives the capture point in a circle of timers and signals. WakeGuards opens the area, the
 * deaths of the guards unlock it, the capture signal closes it and revives the towers, and the
 * death of the last tower starts the timer for WakeGuards again. Two counters decide when the
 * guards or the towers are all gone, and each is set anew when its phase begins. Enter adds the
 * first listeners and the first timer only after it has found the area, so the later steps can
 * rely on it.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The course of the capture point: it opens with its guards; once they are dead it can be taken; that brings the
/// attack towers of the side to life; when the last of them has fallen, the guards return after a while.
/// </summary>
public sealed class MachineGameCore : IGameCore
{
    private readonly List<GuardEntity> _guards = [];
    private AreaMachine? _areaMachine;
    private int _openAgainFrom;
    private int _guardCount;
    private int _attackTowerCount;

    public EMachineState MachineState { get; private set; }

    /// <summary>The time at which the guards wake next, while they sleep.</summary>
    public int OpensAt { get; private set; }

    public void Enter()
    {
        _areaMachine = BattleScene.instance.FindMachine();
        if (_areaMachine is null)
        {
            Log.Error("MachineGameCore 没有找到机关地形!");
            return;
        }

        ChangeMachineState(EMachineState.EUnMachineUnGuardUnOccupy);
        _areaMachine.SignalSet.OnCaptureCompleteSignal.AddListener(OnCaptureComplete);
        foreach (BaseEntity unit in BattleScene.instance.GetEntitiesByUnitType([EUnitType.EGuard]))
        {
            if (unit is GuardEntity guard) _guards.Add(guard);
        }

        // The guards are put down before the listener is added, so this first death cannot reach
        // OnGuardDeath. The listener then stays for all later rounds.
        foreach (GuardEntity guard in _guards)
        {
            guard.SetDie(true);
            guard.SignalSet.OnDeath2Signal.AddListener(OnGuardDeath);
        }

        WakeGuardsIn(_areaMachine.StartGameActiveTime);
    }

    private void WakeGuardsIn(int wait)
    {
        OpensAt = FrameSyncSys.time + wait;
        TimerFrameSys.instance.AddTimerAction(wait, WakeGuards, BattleScene.instance.SignalSet.OnMachineActiveCountDownSignal.Dispatch);
    }

    private void WakeGuards()
    {
        BDebug.Log("启动机关启动", LogType.Battle);
        BDebug.Log("MachineGameCore 中立守卫复活", LogType.UI);
        foreach (GuardEntity guard in _guards) guard.Revive();
        // AreaMachine lets nobody push while this is false, so it is reset before the area opens.
        // SetEnable also puts the bar back to the middle.
        _areaMachine!.IsAllGuardDie = false;
        _areaMachine.SetEnable(true);
        _guardCount = _guards.Count;
        ChangeMachineState(EMachineState.EActMachineActGuardUnOccupy);
    }

    private void OnGuardDeath(BaseEntity guard, BaseEntity? killer)
    {
        _guardCount--;
        if (_guardCount > 0) return;
        _areaMachine!.IsAllGuardDie = true;
        ChangeMachineState(EMachineState.EActMachineUnGuardUnOccupy);
    }

    private void OnCaptureComplete(ECamp camp)
    {
        BDebug.Log($"MachineGameCore {camp}方占领成功", LogType.UI);
        _areaMachine!.SetEnable(false);
        _openAgainFrom = FrameSyncSys.time + _areaMachine.AgainActiveTime2;

        List<AtkTowerEntity> towers = BattleScene.instance.GetBattleCamp(camp)!.AtkTowerEntities;
        _attackTowerCount = towers.Count;
        foreach (AtkTowerEntity tower in towers)
        {
            tower.Revive();
            tower.SignalSet.OnDeath2Signal.AddListener(OnAtkTowerDeath);
        }

        ChangeMachineState(EMachineState.EActMachineUnGuardActOccupy);
    }

    private void OnAtkTowerDeath(BaseEntity tower, BaseEntity? killer)
    {
        // The next capture adds the listener again, so it is removed at each death.
        tower.SignalSet.OnDeath2Signal.RemoveListener(OnAtkTowerDeath);
        _attackTowerCount--;
        BDebug.Log($"MachineGameCore 进攻塔死亡一个{tower.EntityId}, 剩余{_attackTowerCount}个机关塔", LogType.UI);
        if (_attackTowerCount > 0) return;

        // The first wait counts from the fall of the last tower, but not before _openAgainFrom.
        // With 30000 and 60000 as the two times, a last fall 20000 after the capture gives 30000 +
        // 40000 = 70000; a fall after 60000 or more gives 30000.
        int wait = _areaMachine!.AgainActiveTime1 + CMath.Max(0, _openAgainFrom - FrameSyncSys.time);
        BDebug.Log($"MachineGameCore 进攻塔全部死亡, {wait}ms后复活守卫", LogType.UI);
        ChangeMachineState(EMachineState.EUnMachineUnGuardUnOccupy);
        WakeGuardsIn(wait);
    }

    private void ChangeMachineState(EMachineState state)
    {
        MachineState = state;
        BattleScene.instance.SignalSet.OnChangeMachineStateSignal.Dispatch(state);
    }
}
