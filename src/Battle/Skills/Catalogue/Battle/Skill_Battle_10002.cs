using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A volley of shots that follow units around the caster, each one drawn by lot.</summary>
[Skill((int)ESkillType.E10002)]
public sealed class Skill_Battle_10002(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int AddsMilliseconds = 1;

    private BaseEntity? _lastTarget;
    private int _bulletCount;
    private int _bulletInterval;
    private bool _hasOneTarget;
    private int _hurtCount;
    private int _expectedHits;

    public override bool CanCastSkill(int angle, int range) => base.CanCastSkill(angle, range) && FindTargets(angle, range).Count > 0;

    public override void CastSpellSkill()
    {
        List<BaseEntity> found = FindTargets(Angle, Range);
        if (found.Count == 0)
        {
            CastEnd();
            return;
        }
        LetGo();
        _lastTarget = found[0];
        FaceUnit(_lastTarget, false);
        _bulletCount = 0;
        _bulletInterval = 0;
        _expectedHits = BulletNum;
    }

    public override void CastOutSkill()
    {
        if (_bulletCount >= BulletNum)
        {
            isCastOut = true;
            return;
        }
        _bulletInterval += FrameSyncSys.LOGIC_FRAME_DELTA;
        if (_bulletInterval < SkillInfoData.BulletInterval) return;
        _bulletInterval = 0;
        ChooseTarget();
        if (_lastTarget is not null) FireToward(_lastTarget, HurtAndEnd);
        _bulletCount++;
    }

    /// <summary>Of a volley that is broken off only the shots in the air still come, and none when the caster is dead.</summary>
    public override void CastEnd()
    {
        _expectedHits = Master.IsDie ? 0 : _bulletCount;
        if (_hurtCount >= _expectedHits) LetGo();
        base.CastEnd();
    }

    public override void ReinforceSkill1() => AddBulletNum(2);

    /// <summary>The whole volley goes to one unit, and each hit on it is weaker than the one before.</summary>
    public override void ReinforceSkill2() => _hasOneTarget = true;

    public override void ReinforceSkill3() => AddBuffInfo(m_lstBuffInfos[2]);

    /// <summary>Another cool-down.</summary>
    public override void ReinforceSkill4()
    {
        if (m_lstBuffInfos[3]!.BuffArgs is not { Count: > 2 } change)
        {
            BDebug.LogError("战场技能[10002]的参数数量, 不符合强化规则", LogType.UI);
            return;
        }
        if (change[1] == AddsMilliseconds) SkillCoolAdd += change[2];
        else SkillCoolRatio += change[2];
    }

    public override void ReinforceSkill5() => AddBuffInfo(m_lstBuffInfos[4]);

    /// <summary>With nobody in reach, the shot goes where the last one went.</summary>
    private void ChooseTarget()
    {
        List<BaseEntity> found = FindTargets(Angle, Range);
        if (found.Count == 0 || (_hasOneTarget && _bulletCount > 0)) return;
        _lastTarget = found[PvpTool.Random(0, found.Count)];
        if (!_hasOneTarget) return;
        _hurtCount = 0;
        _lastTarget.SignalSet.OnBeHurtStage1Signal.AddListener(OnBeHurtStage1);
        _lastTarget.SignalSet.OnDeathSignal.AddListener(LetGo);
    }

    /// <summary>Shots that never come would else weaken whatever hits the unit later.</summary>
    private void LetGo(BaseEntity? killer = null)
    {
        _lastTarget?.SignalSet.OnBeHurtStage1Signal.RemoveListener(OnBeHurtStage1);
        _lastTarget?.SignalSet.OnDeathSignal.RemoveListener(LetGo);
    }

    private void OnBeHurtStage1(DamageInfo damage)
    {
        int left = 1000 - m_lstBuffInfos[1]!.BuffArgs[0];
        for (int i = 0; i < _hurtCount; i++) damage.DamageValue = Ratio.Of(damage.DamageValue, left);
        _hurtCount++;
        if (_hurtCount >= _expectedHits) LetGo();
    }
}
