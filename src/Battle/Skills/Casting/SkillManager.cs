using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Makes the controller of a skill row from the class that carries the row's tag.</summary>
public sealed class SkillManager : ManagerBase<SkillManager, SkillAttribute>
{
    public static SkillManager instance => Inst;

    public BaseSkillCtrl? CreateSkill(BaseEntity master, Skillinfo row)
    {
        if (GetClassData(row.SkillType) is null)
        {
            BDebug.LogError($"未注册的Skill类型： {(ESkillType)row.SkillType}", LogType.UI);
            return null;
        }
        return CreateInstance<BaseSkillCtrl>(row.SkillType, master, row);
    }
}
