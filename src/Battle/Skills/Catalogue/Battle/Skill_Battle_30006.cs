using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hook that flies out, catches the first unit it touches, and pulls it to the caster.</summary>
[Skill((int)ESkillType.E30006)]
public sealed class Skill_Battle_30006(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private Buffinfo? _buffInfoVertigo;
    private SVector3 _start;
    private SVector3 _targetPlace;
    private bool _isBack;
    private bool _hasEnded;

    public override void Init()
    {
        _buffInfoVertigo = m_lstBuffInfos[2]?.Clone();
        if (_buffInfoVertigo is not null) _buffInfoVertigo.BuffTime = -1;
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        SVector3 aim = AimDirection(Angle);
        _targetPlace = FarPoint(aim);
        _start = GetRealAtkPos();
        _isBack = false;
        _hasEnded = false;
        FireAt(_targetPlace, aim, HitTargets, BulletEnd);
        base.CastOutSkill();
    }

    /// <summary>Not while the hook is out.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && _hasEnded;

    /// <summary>The hook catches friends too.</summary>
    public override void ReinforceSkill1() => TargetType1 = ETargetType.ENone;

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        if (units.Count == 0 || units[0] == Master) return;
        BaseEntity target = units[0];
        bullet.SignalSet.HitTargetsSignal.RemoveListener(HitTargets);
        PlayHitSound(target);
        bool isEnemy = target.Camp != Master.Camp;
        if (isEnemy)
        {
            DamageInfo info = DamageInfo.Get(Master, target, EDamageType.EReal, -UnitAttrMediator.LeastHp);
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
        _isBack = true;
        BulletForwardObj hook = (BulletForwardObj)bullet;
        hook.SetLookAtTarget(_targetPlace);
        hook.SetTargetPos(_start);
    }

    private void BulletEnd(BaseBulletObjEntity bullet)
    {
        if (!_isBack)
        {
            HookBack(bullet);
            return;
        }
        _hasEnded = true;
        bullet.SignalSet.BulletEndSignal.RemoveListener(BulletEnd);
        BulletManager.instance.DestroyBullet(bullet);
    }

    private void EndPull(BaseEntity unit)
    {
        _isBack = false;
        if (unit.Camp == Master.Camp) return;
        GiveBuff(unit, Learned(3));
        GiveBuff(unit, Learned(4));
        GiveBuff(Master, Learned(5));
    }

    /// <summary>One unit on its way to the caster. The next hook may be out before it has arrived.</summary>
    private sealed class Pull(Skill_Battle_30006 skill, BaseEntity unit)
    {
        private BaseBuff? _stun;

        public void Begin()
        {
            _stun = skill.GiveBuff(unit, skill._buffInfoVertigo);
            bool moves = unit.UnitMove.Move(skill.Master.LogicPos, skill.BulletSpeed, false, EMoveType.EHurtMoveIgnoreAll, OnEndMove);
            if (!moves) OnEndMove(); // it stands on the caster already
        }

        private void OnEndMove()
        {
            _stun?.RemoveSelf();
            skill.EndPull(unit);
        }
    }
}
