/*
 * Turns the EndConditions of the row into listeners that remove the buff. Init calls ListenForEnd
 * after it has set Owner and BuffInfo, which are both read here. The handlers go through Listen,
 * so OnEnd drops them together; any one condition is enough to end the buff.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What ends a buff before its time: signals of its owner.</summary>
public abstract partial class BaseBuff
{
    private void ListenForEnd()
    {
        // Only a missing list is an error; an empty one adds no listener, and the buff then lasts
        // until its time is up or somebody removes it.
        if (BuffInfo.EndConditions is null)
        {
            BDebug.LogError($"[策划]: BuffId为 [{BuffId}] 的结束条件配置错误", LogType.UI);
            return;
        }

        EntitySignalSet signals = Owner.SignalSet;
        foreach (int condition in BuffInfo.EndConditions)
            switch ((EBuffEndCondition)condition)
            {
                case EBuffEndCondition.EMove: Listen(signals.OnMoveSignal, RemoveSelf); break;
                case EBuffEndCondition.EUseSkill: Listen(signals.UseSkillSignal, skill => EndBySkill(skill, isAttack: false)); break;
                case EBuffEndCondition.EBeHurt: Listen(signals.OnBeHurtSignal, _ => RemoveSelf()); break;
                case EBuffEndCondition.EKillOne: Listen(signals.OnKillSignal, _ => RemoveSelf()); break;
                case EBuffEndCondition.EBeKilled: Listen(signals.OnDeathSignal, _ => RemoveSelf()); break;
                case EBuffEndCondition.EUseNormalSkill: Listen(signals.UseSkillSignal, skill => EndBySkill(skill, isAttack: true)); break;
                case EBuffEndCondition.EHitTarget: Listen(signals.OnHitTargetSignal, _ => RemoveSelf()); break;
            }
    }

    private void EndBySkill(BaseSkillCtrl skill, bool isAttack)
    {
        // With isAttack true only a skill of class ENormalSkill ends the buff, with false only one
        // of another class.
        if ((skill.SkillClassify == ESkillClassify.ENormalSkill) == isAttack) RemoveSelf();
    }
}
