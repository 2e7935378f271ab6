using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// What the unit may do now. An ability comes back when no control forbids it any more, and the mode doesn't either:
/// controls are counted by id, and what the mode forbids stays so until the mode allows it.
/// </summary>
public sealed class UnitState
{
    private readonly List<int>[] _uidsByState = [[], [], [], [], []];
    private int _abilityState = int.MaxValue;
    private int _forbiddenByMode;

    public UnitState(BaseEntity master)
    {
        Master = master;
        master.SignalSet.OnUnitStateChangeSignal.AddListener(OnUnitStateChange);
    }

    public BaseEntity Master { get; }

    public bool GetState(EUnitState mask) => (_abilityState & (int)mask) == (int)mask;

    /// <summary>What the mode allows and forbids.</summary>
    public void SetState(EUnitState mask, bool on)
    {
        _forbiddenByMode = on ? _forbiddenByMode & ~(int)mask : _forbiddenByMode | (int)mask;
        bool isFree = !GetStateIsForbid(mask);
        if (GetState(mask) != isFree) ChangeState(mask, isFree);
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

    public bool GetStateIsForbid(EUnitState state) => (_forbiddenByMode & (int)state) != 0 || GetTimes(state) is { Count: > 0 };

    /// <summary>
    /// Begins a control; the ids that end it come from the shared pool. All is written down before anybody is told, who
    /// may end the control again.
    /// </summary>
    public void RegisterChangeState(IReadOnlyList<int> states, out List<int> uids)
    {
        uids = ListPool<int>.Get();
        for (int i = 0; i < states.Count; i++)
        {
            int uid = PvpTool.GenerateStateId();
            uids.Add(uid);
            RegisterStateTime((EUnitState)states[i], uid);
        }

        for (int i = 0; i < states.Count; i++)
        {
            EUnitState state = (EUnitState)states[i];
            if (GetState(state) && GetStateIsForbid(state)) ChangeState(state, false);
        }
    }

    /// <summary>Ends a control and returns its ids to the pool.</summary>
    public void ResetChangeState(IReadOnlyList<int> states, List<int> uids)
    {
        for (int i = 0; i < states.Count; i++) RemoveStateTime((EUnitState)states[i], uids[i]);
        ListPool<int>.Recycle(uids);
        for (int i = 0; i < states.Count; i++)
        {
            EUnitState state = (EUnitState)states[i];
            if (!GetState(state) && !GetStateIsForbid(state)) ChangeState(state, true);
        }
    }

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        // A dead unit stays dead: control would stand it up again.
        if (state == EUnitState.EMoveAbility && !on && !Master.IsDie) Master.ChangeState(EFsmStateType.InControl, true);
    }

    private List<int>? GetTimes(EUnitState state) => state switch
    {
        EUnitState.EMoveAbility => _uidsByState[0],
        EUnitState.ENormalAttackAbility => _uidsByState[1],
        EUnitState.ESkillAbility => _uidsByState[2],
        EUnitState.EPagodaAbility => _uidsByState[3],
        EUnitState.EUsePropAbility => _uidsByState[4],
        _ => null,
    };
}
