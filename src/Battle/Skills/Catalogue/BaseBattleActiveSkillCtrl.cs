using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// A skill that a hero picks in the battle, with five reinforcements to learn. A reinforcement changes the skill once
/// when it is learned (`ReinforceSkill1` to `5`), or the skill asks for it whenever it acts.
/// </summary>
public abstract class BaseBattleActiveSkillCtrl : BaseSkillCtrl
{
    private const int Reinforcements = 5;

    /// <summary>Which reinforcements are learned, counted from 0.</summary>
    protected readonly bool[] m_lstUnLockedReinforce = new bool[Reinforcements];

    /// <summary>The row of each reinforcement, learned or not; the skill may change them.</summary>
    protected readonly List<Buffinfo?> m_lstBuffInfos = [];

    private readonly List<int> _learned = [];

    protected BaseBattleActiveSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : base(entity, skillInfoData)
    {
        for (int i = 0; i < Reinforcements; i++) m_lstBuffInfos.Add(FindReinforceRow(i));
    }

    public void AddReinforceSkill(int index)
    {
        if (index is < 0 or >= Reinforcements)
        {
            BDebug.LogError("AddReinforceSkill, 强化技能的索引错误", LogType.UI);
            return;
        }
        if (m_lstUnLockedReinforce[index])
        {
            BDebug.LogError("AddReinforceSkill, 该技能已经强化过该索引", LogType.UI);
            return;
        }
        m_lstUnLockedReinforce[index] = true;
        _learned.Add(GetReinforBuffId(index));
        if (m_lstBuffInfos[index] is not { } row) return;
        Reinforce(index);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"学习了第{index + 1}个强化: {row.sss1}", LogType.UI);
    }

    /// <summary>The buff ids of the reinforcements in the order of learning.</summary>
    public int[] GetLearnBattleActiveIds() => [.. _learned];

    public virtual void ReinforceSkill1() { }
    public virtual void ReinforceSkill2() { }
    public virtual void ReinforceSkill3() { }
    public virtual void ReinforceSkill4() { }
    public virtual void ReinforceSkill5() { }

    /// <summary>The row of a learned reinforcement (1 to 5), else nothing.</summary>
    protected Buffinfo? Learned(int number) => m_lstUnLockedReinforce[number - 1] ? m_lstBuffInfos[number - 1] : null;

    private void Reinforce(int index)
    {
        switch (index)
        {
            case 0: ReinforceSkill1(); break;
            case 1: ReinforceSkill2(); break;
            case 2: ReinforceSkill3(); break;
            case 3: ReinforceSkill4(); break;
            case 4: ReinforceSkill5(); break;
        }
    }
}
