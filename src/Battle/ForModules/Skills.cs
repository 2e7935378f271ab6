/*
 * Short operations on buffs and skills, which look up a row or buff and pass it on, or change a
 * single value or flag.
 */
using Valley.Foundation;

namespace Valley.Battle;

public abstract partial class BaseBuff
{
    public virtual void TriggerBuffEffect() => SignalSet.TriggerBuffEffectSignal.Dispatch();
}

public sealed partial class BuffManager
{
    public bool RemoveBuff(BaseEntity entity, int uid) => RemoveBuff(entity, entity.UnitBuff.GetBuff(uid));
}

public sealed partial class Buff101
{
    /// <summary>Takes the change of another row on top of its own.</summary>
    public void StackEffect(Buffinfo addBuffInfo) => _rate += addBuffInfo.BuffArgs[0];
}

public sealed partial class UnitBuff
{
    /// <summary>
    /// The id is passed beside the lambda, which is static and so captures nothing.
    /// </summary>
    public void RemoveByResId(int nResId) => RemoveAll(Find(nResId, static (buff, id) => buff.BuffId == id));
}

public partial class BaseSkillCtrl
{
    public bool IsRuning => !isCastEnd;

    public void AddBuffId(int buffId)
    {
        // A row with this id is added once; further calls change nothing.
        if (BuffDataList.Exists(row => row.Id == buffId)) return;
        AddBuffInfo(FindBuff(buffId));
    }

    /// <summary>
    /// A distance of 500 with a bullet size of 100 gives 400.
    /// </summary>
    public int RealSkillDistance() => SkillDistance - BulletSize;
}

public sealed partial class UnitSkill
{
    public void RecoverAutoTuijianTuijianPassiveSkill() => _passives.IsHandedOver = false;

    public void RecoverAutoTuijianBattleSkill() => _battleSkills.IsHandedOver = false;
}
