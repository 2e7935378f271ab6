using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What ends a buff before its time: signals of its owner.</summary>
public abstract partial class BaseBuff
{
    private void ListenForEnd()
    {
        if (BuffInfo.EndConditions == null)
        {
            BDebug.LogError($"[策划]: BuffId为 [{BuffId}] 的结束条件配置错误", LogType.UI);
            return;
        }
        var signals = Owner.SignalSet;
        foreach (var condition in BuffInfo.EndConditions)
            switch ((EBuffEndCondition)condition)
            {
                case EBuffEndCondition.EMove: signals.OnMoveSignal.AddListener(EndByMove); break;
                case EBuffEndCondition.EUseSkill: signals.UseSkillSignal.AddListener(EndBySkill); break;
                case EBuffEndCondition.EBeHurt: signals.OnBeHurtSignal.AddListener(EndByDamage); break;
                case EBuffEndCondition.EKillOne: signals.OnKillSignal.AddListener(EndByDamage); break;
                case EBuffEndCondition.EBeKilled: signals.OnDeathSignal.AddListener(EndByDeath); break;
                case EBuffEndCondition.EUseNormalSkill: signals.UseSkillSignal.AddListener(EndByNormalAttack); break;
                case EBuffEndCondition.EHitTarget: signals.OnHitTargetSignal.AddListener(EndByDamage); break;
            }
    }

    private void StopListeningForEnd()
    {
        if (BuffInfo.EndConditions == null) return;
        var signals = Owner.SignalSet;
        foreach (var condition in BuffInfo.EndConditions)
            switch ((EBuffEndCondition)condition)
            {
                case EBuffEndCondition.EMove: signals.OnMoveSignal.RemoveListener(EndByMove); break;
                case EBuffEndCondition.EUseSkill: signals.UseSkillSignal.RemoveListener(EndBySkill); break;
                case EBuffEndCondition.EBeHurt: signals.OnBeHurtSignal.RemoveListener(EndByDamage); break;
                case EBuffEndCondition.EKillOne: signals.OnKillSignal.RemoveListener(EndByDamage); break;
                case EBuffEndCondition.EBeKilled: signals.OnDeathSignal.RemoveListener(EndByDeath); break;
                case EBuffEndCondition.EUseNormalSkill: signals.UseSkillSignal.RemoveListener(EndByNormalAttack); break;
                case EBuffEndCondition.EHitTarget: signals.OnHitTargetSignal.RemoveListener(EndByDamage); break;
            }
    }

    private void EndByMove() => RemoveSelf();

    private void EndByDamage(DamageInfo info) => RemoveSelf();

    private void EndByDeath(BaseEntity? killer) => RemoveSelf();

    private void EndBySkill(BaseSkillCtrl skill)
    {
        if (skill.SkillClassify != ESkillClassify.ENormalSkill) RemoveSelf();
    }

    private void EndByNormalAttack(BaseSkillCtrl skill)
    {
        if (skill.SkillClassify == ESkillClassify.ENormalSkill) RemoveSelf();
    }
}
