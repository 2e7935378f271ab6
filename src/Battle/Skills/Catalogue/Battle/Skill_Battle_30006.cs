using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hook that flies out, catches the first unit it touches, and pulls it to the caster.</summary>
[Skill((int)ESkillType.E30006)]
public sealed class Skill_Battle_30006(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? buffInfoVertigo;
    private SVector3 sStartPos;
    private SVector3 sTargetPos;
    private bool m_bIsBack;
    private bool bEnd;

    public override void Init()
    {
        buffInfoVertigo = m_lstBuffInfos[2]?.Clone();
        if (buffInfoVertigo != null) buffInfoVertigo.BuffTime = -1;
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        var aim = AimDirection(Angle);
        sTargetPos = FarPoint(aim);
        sStartPos = GetRealAtkPos();
        m_bIsBack = false;
        bEnd = false;
        FireAt(sTargetPos, aim, HitTargets, BulletEnd);
        base.CastOutSkill();
    }

    /// <summary>Not while the hook is out.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && bEnd;

    /// <summary>The hook catches friends too.</summary>
    public override void ReinforceSkill1() => TargetType1 = ETargetType.ENone;

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        if (units.Count == 0 || units[0] == Master) return;
        var target = units[0];
        bullet.SignalSet.HitTargetsSignal.RemoveListener(HitTargets);
        PlayHitSound(target);
        var isEnemy = target.Camp != Master.Camp;
        if (isEnemy)
        {
            var info = DamageInfo.Get(Master, target, EDamageType.EReal, -UnitAttrMediator.LeastHp);
            info.Skill = this;
            UnitAttrMediator.DamageHandle(info);
            GiveBuff(target, Learned(2));
        }
        if (!isEnemy && !m_lstUnLockedReinforce[0]) return;
        HookBack(bullet);
        if (!target.IsDie && target.CanBeMove()) new Pull(this, target).Begin();
    }

    private void HookBack(BaseBulletObjEntity bullet)
    {
        m_bIsBack = true;
        var hook = (BulletForwardObj)bullet;
        hook.SetLookAtTarget(sTargetPos);
        hook.SetTargetPos(sStartPos);
    }

    private void BulletEnd(BaseBulletObjEntity bullet)
    {
        if (!m_bIsBack)
        {
            HookBack(bullet);
            return;
        }
        bEnd = true;
        bullet.SignalSet.BulletEndSignal.RemoveListener(BulletEnd);
        BulletManager.instance.DestroyBullet(bullet);
    }

    private void EndPull(BaseEntity unit)
    {
        m_bIsBack = false;
        if (unit.Camp == Master.Camp) return;
        GiveBuff(unit, Learned(3));
        GiveBuff(unit, Learned(4));
        GiveBuff(Master, Learned(5));
    }

    /// <summary>One unit on its way to the caster. The next hook may be out before it has arrived.</summary>
    private sealed class Pull(Skill_Battle_30006 skill, BaseEntity unit)
    {
        private GivenBuff _stun;

        public void Begin()
        {
            _stun = GivenBuff.Of(skill.GiveBuff(unit, skill.buffInfoVertigo));
            unit.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
            var moves = unit.UnitMove.Move(skill.Master.LogicPos, skill.BulletSpeed, false, EMoveType.EHurtMoveIgnoreAll);
            if (!moves) OnEndMove(unit.LogicPos); // it stands on the caster already
        }

        private void OnEndMove(SVector3 position)
        {
            unit.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
            _stun.Remove();
            skill.EndPull(unit);
        }
    }
}
