/*
 * A frame does nothing but wait for calm unless the point is being taken, _wasHurt is set or a
 * target is held. Otherwise TargetChoice keeps or picks a target for skill 0, which is cast when
 * it can be. The hurt listener lasts from OnEnter to OnExit.
 */
namespace Valley.Battle;

/// <summary>
/// A guard stays calm until it is hurt or the capture point is being taken. With nobody in reach it calms down again a
/// while after its last attack.
/// </summary>
public sealed class GuardIdleFsmState : BaseFsmState
{
    private const int CalmTime = 3000;

    private AreaMachine? _machineArea;
    private BaseEntity? _mainTargetEntity;
    private bool _wasHurt;
    private bool _isAttacking;
    private int _timer;

    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void Init(BaseEntity master)
    {
        base.Init(master);
        // Added here and not in OnEnter, so that a death in any state wipes the anger.
        master.SignalSet.OnDeath2Signal.AddListener(OnDeath2);
    }

    public override void OnEnter()
    {
        // Restarts with each entry: entered at time 10000, the guard may calm down from 13000 on.
        _timer = FrameSyncSys.time + CalmTime;
        Master.EntityView.SetAnimation(Motions.Idle);
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
    }

    public override void OnExit() => Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);

    public override void OnFrame()
    {
        if (!IsPointBeingTaken() && !_wasHurt && _mainTargetEntity is null)
        {
            if (_isAttacking && FrameSyncSys.time >= _timer) CalmDown();
            return;
        }

        if (Master.UnitSkill.GetSkill(0) is not { } normalSkill) return;

        _mainTargetEntity = TargetChoice.KeepOrChange(normalSkill, _mainTargetEntity);
        Master.SetAtkTargetEntity(_mainTargetEntity);
        if (_mainTargetEntity is null)
        {
            // With the hurt dropped and no target, the next frame can reach the calm branch above,
            // unless the point is being taken.
            if (FrameSyncSys.time >= _timer) _wasHurt = false;
        }
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0))
        {
            Master.UnitSkill.CastSkill(0, 0, 0);
            _isAttacking = true;
        }
    }

    /// <summary>
    /// The machine is looked up until one is found, then kept; without one the point counts as not
    /// being taken.
    /// </summary>
    private bool IsPointBeingTaken() => (_machineArea ??= BattleScene.instance.FindMachine())?.IsCapture == true;

    private void CalmDown()
    {
        Master.SetForward(Master.BornForward, false);
        Forget();
    }

    private void Forget()
    {
        _isAttacking = false;
        _wasHurt = false;
        _mainTargetEntity = null;
    }

    private void OnBeHurt(DamageInfo damageInfo) => _wasHurt = true;

    private void OnDeath2(BaseEntity deader, BaseEntity? killer)
    {
        _timer = 0;
        Forget();
    }
}
