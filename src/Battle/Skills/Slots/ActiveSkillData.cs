using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A cast that waits for its turn: the skill, its aim angle and its aim range.</summary>
public sealed class ActiveSkillData : IPoolable
{
    public BaseSkillCtrl? ActiveSkill { get; set; }
    public int Arg1 { get; set; }
    public int Arg2 { get; set; }

    public void Reset()
    {
        ActiveSkill = null;
        Arg1 = 0;
        Arg2 = 0;
    }
}
