using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// What the unit may do now. Controls that forbid the same ability are counted by id, so that it comes back only with
/// the end of the last one.
/// </summary>
public sealed class UnitState
{
    private readonly List<int>[] _dicStateTimes = [[], [], [], [], []];
    private int _abilityState = int.MaxValue;

    public UnitState(BaseEntity master)
    {
        Master = master;
        master.SignalSet.OnUnitStateChangeSignal.AddListener(OnUnitStateChange);
    }

    public BaseEntity Master { get; }

    public bool GetState(EUnitState mask) => (_abilityState & (int)mask) == (int)mask;

    public void SetState(EUnitState mask, bool on)
    {
        if (GetState(mask) != on) ChangeState(mask, on);
    }

    public void ChangeState(EUnitState mask, bool on)
    {
        _abilityState = on ? _abilityState | (int)mask : _abilityState & ~(int)mask;
        Master.SignalSet.OnUnitStateChangeSignal.Dispatch(mask, on);
    }

    public void RegisterStateTime(EUnitState state, int uid)
    {
        if (GetTimes(state) is not { } times) return;

        times.Add(uid);
        if (BDebug.isLog) BDebug.Log($"Entity[{Master.EntityId}], 注册控制 EUnitState=[{state}], uid=[{uid}]", LogType.UI);
    }

    public void RemoveStateTime(EUnitState state, int uid)
    {
        if (GetTimes(state) is not { } times) return;

        times.Remove(uid);
        if (BDebug.isLog) BDebug.Log($"Entity[{Master.EntityId}], 移除控制 EUnitState=[{state}], uid=[{uid}]", LogType.UI);
    }

    public bool GetStateIsForbid(EUnitState state) => GetTimes(state) is { Count: > 0 };

    /// <summary>Begins a control; the ids that end it come from the shared pool.</summary>
    public void RegisterChangeState(List<int> states, out List<int> uids)
    {
        uids = ListPool<int>.Get();
        for (int i = 0; i < states.Count; i++)
        {
            EUnitState state = (EUnitState)states[i];
            if (GetState(state)) ChangeState(state, false);
            int uid = PvpTool.GenerateStateId();
            uids.Add(uid);
            RegisterStateTime(state, uid);
        }
    }

    /// <summary>Ends a control and returns its ids to the pool.</summary>
    public void ResetChangeState(List<int> states, List<int> uids)
    {
        for (int i = 0; i < states.Count; i++)
        {
            EUnitState state = (EUnitState)states[i];
            RemoveStateTime(state, uids[i]);
            if (!GetStateIsForbid(state) && !GetState(state)) ChangeState(state, true);
        }

        ListPool<int>.Recycle(uids);
    }

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        // A dead unit stays dead: control would stand it up again.
        if (state == EUnitState.EMoveAbility && !on && !Master.IsDie) Master.ChangeState(EFsmStateType.InControl, true);
    }

    private List<int>? GetTimes(EUnitState state) => state switch
    {
        EUnitState.EMoveAbility => _dicStateTimes[0],
        EUnitState.ENormalAttackAbility => _dicStateTimes[1],
        EUnitState.ESkillAbility => _dicStateTimes[2],
        EUnitState.EPagodaAbility => _dicStateTimes[3],
        EUnitState.EUsePropAbility => _dicStateTimes[4],
        _ => null,
    };
}
