using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Meteors that fall on the aimed place and hit whoever stands there when they land.</summary>
[Skill((int)ESkillType.E10007)]
public sealed class Skill_Battle_10007(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int MeteorsOfAShower = 5;

    private SVector3 _place;
    private int _skillCount;
    private int _bulletEffect;

    /// <summary>Every meteor of the last cast has landed.</summary>
    private bool _hasSkillEnded;

    /// <summary>The row's bullet effect is the falling meteor; the zones that stay behind show the special effect.</summary>
    public override void Init()
    {
        _bulletEffect = SkillInfoData.BulletEffect;
        SkillInfoData.BulletEffect = SkillInfoData.SpecialEffect;
        Master.SignalSet.OnBulletHitTargetSignal.AddListener(OnBulletHitTarget);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        _place = AimPoint(FaceAim(), Range);
        _hasSkillEnded = false;
        if (Learned(1) is null)
        {
            _skillCount = 1;
            DropMeteor();
            return;
        }
        _skillCount = MeteorsOfAShower;
        for (int i = 0; i < MeteorsOfAShower; i++)
            TimerFrameSys.instance.AddTimerAction(i * SkillInfoData.BulletInterval, DropMeteor);
    }

    public override void CastOutSkill()
    {
        if (_hasSkillEnded) base.CastOutSkill();
    }

    public override bool CanBreakSkill() => base.CanBreakSkill() && _hasSkillEnded;

    /// <summary>Whoever stands where the last cast was aimed, wherever the caster is.</summary>
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        FindAround(_place, LstTargets);
        return LstTargets;
    }

    public override void ReinforceSkill4() => GiveBuff(Master, m_lstBuffInfos[3]);

    private void DropMeteor()
    {
        int effect = Stage.Effects.Show(_bulletEffect, new EffectPlace(null, Pos: _place), 0);
        if (effect < 0) BDebug.LogError($"[策划]: ResourceTration表 资源Id [{_bulletEffect}] 加载失败", LogType.UI);
        TimerFrameSys.instance.AddTimerAction(BulletSpeed, () => LandMeteor(effect));
    }

    private void LandMeteor(int effect)
    {
        _skillCount--;
        _hasSkillEnded |= _skillCount <= 0;
        Stage.Effects.Hide(effect);
        List<BaseEntity> units = TakeTargets();
        OnHurtTarget(units);
        GiveBuff(units, Learned(3));
        GiveBuff(units, Learned(2));
        if (Learned(5) is not null) TimerFrameSys.instance.AddTimerAction(0, LeaveZone);
    }

    private void LeaveZone() => Fire(EBulletObjType.EBulletCircleAoe, _place, SVector3.forward, OnAoeHitTarget);

    private void OnAoeHitTarget(BaseBulletObjEntity zone, List<BaseEntity> units) => GiveBuff(units, Learned(5));

    /// <summary>Each meteor of a shower is weaker than a single one.</summary>
    private void OnBulletHitTarget(DamageInfo damage)
    {
        if (damage.Skill == this && Learned(1) is { } row) damage.DamageValue = Ratio.Of(damage.DamageValue, row.BuffArgs[0]);
    }
}
