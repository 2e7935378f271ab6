/*
 * Offers three ways to strengthen the learned battle skill at levels 10 and 15. Fill takes the
 * rows of that skill, drops those already in _learned and draws from the rest. Learn records the
 * row, signals it and passes its place to the skill in the battle slot, so that skill must be in
 * its slot by then to gain anything.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Makes the battle skill stronger, each time in another way.</summary>
internal sealed class ReinforcementOffer(UnitSkill skills) : RowOffer<Skillreinforce>(
    skills, skills.Master.SignalSet.OnShowReinforceSkillSignal, skills.Master.SignalSet.OnUpdateReinforceSkillSignal, skills.Master.SignalSet.OnHideReinforceSkillSignal)
{
    private readonly List<Skillreinforce> _learned = [];

    public override UnitSkill.ESelectSkill Kind => UnitSkill.ESelectSkill.EBattleReinforce;

    public override int Time => UnitSkill.MAX_SELECT_REINFORCE_SKILL;

    public IReadOnlyList<Skillreinforce> Learned => _learned;

    public override bool ComesAt(int level) => level is 10 or 15;

    public void Learn(Skillreinforce row)
    {
        _learned.Add(row);
        Skills.Master.SignalSet.OnSelectSkillReinforceSignal.Dispatch(Skills.Master, row);
        (Skills.GetSkill(UnitSkill.BattleSkillSlot) as BaseBattleActiveSkillCtrl)?.AddReinforceSkill(PlaceOf(row.Id));
    }

    protected override void Learn(Skillreinforce row, int index) => Learn(row);

    protected override int WeightOf(Skillreinforce row) => row.Weight;

    protected override void Fill(int level)
    {
        // With no battle skill the offer stays empty, Open returns false and the choice lapses.
        if (Skills.BattleSkillLearned is not { } skill) return;
        List<Skillreinforce> rows = TableBattleTool.GetSkillReinforceByClassify(skill.Skill);
        // Of five rows, one learned leaves four for the next offer, still enough for three cards.
        rows.RemoveAll(row => _learned.Exists(known => known.Id == row.Id));
        Draw(rows, Choices);
    }

    /// <summary>Five rows with ids 5k+1 to 5k+5 belong to one battle skill: the last digit to base five counts.</summary>
    private static int PlaceOf(int id)
    {
        // Places run from 0 to 4: id 11 gives rest 1 and place 0, id 15 gives rest 0 and place 4.
        int rest = id % 5;
        return rest <= 0 ? rest + 4 : rest - 1;
    }
}
