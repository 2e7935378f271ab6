namespace Valley.Battle;

/// <summary>
/// A guard stays calm until it is hurt or the capture point is being taken. With nobody in reach it calms down again a
/// while after its last attack.
/// </summary>
public sealed class GuardIdleFsmState : BaseFsmState
{
    private const int CalmTime = 3000;

    private AreaMachine? m_cMachineArea;
    private BaseEntity? mainTargetEntity;
    private bool m_bIsBeHurt;
    private bool m_bIsAttacking;
    private int timer;

    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void Init(BaseEntity master)
    {
        base.Init(master);
        master.SignalSet.OnDeath2Signal.AddListener(OnDeath2);
    }

    public override void OnEnter()
    {
        timer = FrameSyncSys.time + CalmTime;
        Master.EntityView.SetAnimation("idle");
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
    }

    public override void OnExit() => Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);

    public override void OnFrame()
    {
        if (!IsPointBeingTaken() && !m_bIsBeHurt && mainTargetEntity is null)
        {
            if (m_bIsAttacking && FrameSyncSys.time >= timer) CalmDown();
            return;
        }

        if (Master.UnitSkill.GetSkill(0) is not { } normalSkill) return;

        mainTargetEntity = TargetChoice.KeepOrChange(normalSkill, mainTargetEntity);
        Master.SetAtkTargetEntity(mainTargetEntity);
        if (mainTargetEntity is null)
        {
            if (FrameSyncSys.time >= timer) m_bIsBeHurt = false;
        }
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0))
        {
            Master.UnitSkill.CastSkill(0, 0, 0);
            m_bIsAttacking = true;
        }
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;

    public override void Clear()
    {
        Master.SignalSet.OnDeath2Signal.RemoveListener(OnDeath2);
        base.Clear();
    }

    private bool IsPointBeingTaken()
    {
        if (m_cMachineArea is null)
        {
            List<BaseArea> machines = BattleScene.instance.GetAreasByType(EAreaType.EMachine);
            m_cMachineArea = machines.Count > 0 ? machines[0] as AreaMachine : null;
        }

        return m_cMachineArea?.IsCapture == true;
    }

    private void CalmDown()
    {
        Master.SetForward(Master.BornForward, false, EForwardType.ENone);
        Forget();
    }

    private void Forget()
    {
        m_bIsAttacking = false;
        m_bIsBeHurt = false;
        mainTargetEntity = null;
    }

    private void OnBeHurt(DamageInfo damageInfo) => m_bIsBeHurt = true;

    private void OnDeath2(BaseEntity deader, BaseEntity? killer)
    {
        timer = 0;
        Forget();
    }
}
