/*
 * Offers a hero three battle skills at level 5 and puts the picked one into its slot. AddToPool
 * has to fill the pool first; Open then lets Fill draw from it, and Pick in RowOffer leads to
 * Learn. The picks counted by the passive offer decide how Fill mixes the families. Learned in
 * turn steers the later passive offers and the reinforcements.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One more active skill, once in a battle. Whoever has chosen twice from one family gets more of it.</summary>
internal sealed class BattleSkillOffer(UnitSkill skills, PassiveOffer passives) : RowOffer<Skillinitiative>(
    skills, skills.Master.SignalSet.OnShowBattleSkillSignal, skills.Master.SignalSet.OnUpdateBattleCountDownSignal, skills.Master.SignalSet.OnHideBattleSkillSignal)
{
    private readonly List<Skillinitiative> _pool = [];

    public override UnitSkill.ESelectSkill Kind => UnitSkill.ESelectSkill.EBattleSkill;

    public override int Time => UnitSkill.MAX_SELECT_BATTLE_SKILL;

    public Skillinitiative? Learned { get; private set; }

    public override bool ComesAt(int level) => level == 5;

    /// <summary>
    /// Once a skill is learned, by a pick or through LearnBattleSkill, the queued choice lapses
    /// without cards.
    /// </summary>
    public override bool Open(int level) => Learned is null && base.Open(level);

    /// <summary>Adds what this hero may be offered, by skill id.</summary>
    public void AddToPool(List<int> skillIds)
    {
        foreach (int id in skillIds)
            if (TableBattleTool.GetSkillInitiativeBySkillId(id) is { } row)
                _pool.Add(row);
        // The draw walks the rows in list order, so sorting frees its result from the order of
        // skillIds.
        if (_pool.Count >= Choices) StableSort.Sort(_pool, (a, b) => a.Id.CompareTo(b.Id));
    }

    public void Learn(Skillinitiative row)
    {
        // Set before the lookup: a row whose skill has no configuration still counts as learned,
        // though no signal is sent and no slot filled.
        Learned = row;
        if (TableBattleTool.GetSkillInfoDataById(row.Skill) is not { } skill)
        {
            BDebug.LogError($"学习战场技能: 该skill技能id没有配置: {row.Skill}", LogType.UI);
            return;
        }
        Skills.Master.SignalSet.OnSelectSkillInitiativeSignal.Dispatch(Skills.Master, row);
        Skills.AddSkill(UnitSkill.BattleSkillSlot, SkillManager.instance.CreateSkill(Skills.Master, skill));
    }

    protected override void Learn(Skillinitiative row, int index) => Learn(row);

    protected override int WeightOf(Skillinitiative row) => row.Weight;

    protected override void Fill(int level)
    {
        if (IsHandedOver)
        {
            OfferHandedOver(level, TableBattleTool.GetSkillInitiativeBySkillId);
        }
        else if (passives.DominantFamily is var family && family != 0)
        {
            // FindAll makes new lists, so the removals in Draw leave _pool whole. If the family
            // has a single row, only two cards come together and Open returns false.
            Draw(_pool.FindAll(row => row.Variety == family), 2);
            Draw(_pool.FindAll(row => row.Variety != family), 1);
        }
        else
        {
            for (EClassify each = EClassify.EAtk; each <= EClassify.EHp; each++) Draw(_pool.FindAll(row => row.Variety == (int)each), 1);
        }
    }
}
