using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Buffs that last: one at most levels. The same one again makes it stronger.</summary>
internal sealed class PassiveOffer(UnitSkill skills) : RowOffer<Skillbattleground>(
    skills, skills.Master.SignalSet.OnShowPassiveSkillSignal, skills.Master.SignalSet.OnUpdatePassiveCountDownSignal, skills.Master.SignalSet.OnHidePassiveSkillSignal)
{
    /// <summary>From this many different passive skills on, only those are offered again.</summary>
    private const int MostPassives = 8;

    /// <summary>So often a passive skill can be learned before those of the battle skill's family leave it out.</summary>
    private const int MostTimes = 5;

    private readonly List<int> _picked = [];
    private readonly OrderedMap<int, int> _times = new();
    private readonly int[] _picksByFamily = new int[(int)EClassify.EHp + 1];

    public override UnitSkill.ESelectSkill Kind => UnitSkill.ESelectSkill.EPassiveSkill;

    public override int Time => UnitSkill.MAX_SELECT_PASSIVE;

    /// <summary>Repeats included, in the order of picking.</summary>
    public IReadOnlyList<int> Picked => _picked;

    /// <summary>The family picked most often, when it was picked twice at least; else 0.</summary>
    public int DominantFamily
    {
        get
        {
            int best = 0;
            for (int family = (int)EClassify.EAtk; family <= (int)EClassify.EHp; family++)
                if (_picksByFamily[family] > _picksByFamily[best])
                    best = family;
            return _picksByFamily[best] >= 2 ? best : 0;
        }
    }

    protected override bool DrawsForOne => true;

    /// <summary>At all that no other kind claims. A hero begins with the first.</summary>
    public override bool ComesAt(int level) => level != 1;

    protected override int WeightOf(Skillbattleground row) => row.Weight;

    protected override void Fill(int level)
    {
        if (IsHandedOver) OfferHandedOver(level, TableBattleTool.GetSkillBattleGroundById);
        else if (Skills.BattleSkillLearned is not { } learned) OfferOneOfEachFamily();
        else if (_times.Count < MostPassives) OfferFamilyOfBattleSkill(learned.Variety);
        else OfferKnown();
    }

    protected override void Learn(Skillbattleground row, int index)
    {
        _picked.Add(row.Id);
        int times = TimesOf(row.Id) + 1;
        _times[row.Id] = times;
        EntitySignalSet signals = Skills.Master.SignalSet;
        signals.OnSelectSkillBattlegroundSignal.Dispatch(Skills.Master, row);
        signals.OnSelectSkillBattleground2Signal.Dispatch(row, index, _times.IndexOf(row.Id));
        if (row.Variety is >= (int)EClassify.EAtk and <= (int)EClassify.EHp) _picksByFamily[row.Variety]++;

        if (TableBattleTool.GetBuffInfoDataById(row.BuffId) is not { } buff) return;
        buff.BuffLevel = times;
        BuffManager.instance.AddBuff(Skills.Master, Skills.Master, buff);
    }

    private static List<Skillbattleground> RowsOf(EClassify family) => TableBattleTool.GetSkillBattleGroundByClassify((int)family);

    private int TimesOf(int id) => _times.TryGetValue(id, out int times) ? times : 0;

    private void OfferOneOfEachFamily()
    {
        Draw(RowsOf(EClassify.EAtk), 1);
        Draw(RowsOf(EClassify.EHp), 1);
        Draw(RowsOf(EClassify.EDef), 1);
    }

    private void OfferFamilyOfBattleSkill(int family)
    {
        List<Skillbattleground> own = RowsOf((EClassify)family);
        own.RemoveAll(row => TimesOf(row.Id) >= MostTimes);
        StableSort.Sort(own, (a, b) => a.Id.CompareTo(b.Id));
        Draw(own, 2);

        List<Skillbattleground> others = new();
        for (EClassify other = EClassify.EAtk; other <= EClassify.EHp; other++)
            if ((int)other != family)
                others.AddRange(RowsOf(other));
        Draw(others, 1);
    }

    private void OfferKnown()
    {
        List<Skillbattleground> known = new();
        for (int i = 0; i < _times.Count; i++)
            if (TableBattleTool.GetSkillBattleGroundById(_times.KeyAt(i)) is { } row)
                known.Add(row);
        Draw(known, Choices);
    }
}
