using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Which rows an offer holds: drawn by weight, or handed over by the tutorial.</summary>
public sealed partial class UnitSkill
{
    /// <summary>From this many different passive skills on, only those are offered again.</summary>
    private const int MostPassives = 8;

    private static readonly Func<Skillbattleground, int> PassiveWeight = row => row.Weight;
    private static readonly Func<Skillinitiative, int> BattleWeight = row => row.Weight;
    private static readonly Func<Skillreinforce, int> ReinforceWeight = row => row.Weight;

    private readonly List<Skillinitiative> m_lstBattleActiveSkillRandomPool = [];
    private readonly Dictionary<int, int[]> dicWillLevelSkillId = [];
    private bool bIsPassiveControl;
    private bool bControlActiveSkill;

    /// <summary>The battle skills that this hero may be offered, by skill id.</summary>
    public void SetActiveSkillRandomPool(List<int> skillIds)
    {
        foreach (var id in skillIds)
            if (TableBattleTool.GetSkillInitiativeBySkillId(id) is { } row)
                m_lstBattleActiveSkillRandomPool.Add(row);
        if (m_lstBattleActiveSkillRandomPool.Count >= Choices)
            StableSort.Sort(m_lstBattleActiveSkillRandomPool, (a, b) => a.Id.CompareTo(b.Id));
    }

    public void TakeOverTuijianPassiveSkillControl(int level, int passiveId1, int passiveId2, int passiveId3)
    {
        bIsPassiveControl = true;
        dicWillLevelSkillId.TryAdd(level, [passiveId1, passiveId2, passiveId3]);
    }

    public void TakeOverTuijianBattleSkillControl(int level, int activeSkillId1, int activeSkillId2, int activeSkillId3)
    {
        bControlActiveSkill = true;
        dicWillLevelSkillId.TryAdd(level, [activeSkillId1, activeSkillId2, activeSkillId3]);
    }

    public void RecoverAutoTuijianTuijianPassiveSkill() => bIsPassiveControl = false;

    public void RecoverAutoTuijianBattleSkill() => bControlActiveSkill = false;

    private bool FillPassiveOffer()
    {
        m_lstPassivePool.Clear();
        if (bIsPassiveControl) FillHandedOver(m_lstPassivePool, TableBattleTool.GetSkillBattleGroundById);
        else if (BattleSkillLearned == null) OfferOneOfEachFamily();
        else if (m_dicPassiveSkillMap.Count < MostPassives) OfferFamilyOfBattleSkill(BattleSkillLearned.Variety);
        else OfferKnownPassives();
        return m_lstPassivePool.Count >= Choices;
    }

    private void OfferOneOfEachFamily()
    {
        Offer(m_lstPassivePool, PassivesOf(EClassify.EAtk), PassiveWeight, 1, true);
        Offer(m_lstPassivePool, PassivesOf(EClassify.EHp), PassiveWeight, 1, true);
        Offer(m_lstPassivePool, PassivesOf(EClassify.EDef), PassiveWeight, 1, true);
    }

    private void OfferFamilyOfBattleSkill(int family)
    {
        var own = PassivesOf((EClassify)family);
        own.RemoveAll(row => m_lstPassiveLayers5.Contains(row.Id));
        StableSort.Sort(own, (a, b) => a.Id.CompareTo(b.Id));
        Offer(m_lstPassivePool, own, PassiveWeight, 2, true);

        var others = new List<Skillbattleground>();
        for (var other = EClassify.EAtk; other <= EClassify.EHp; other++)
            if ((int)other != family)
                others.AddRange(PassivesOf(other));
        Offer(m_lstPassivePool, others, PassiveWeight, 1, true);
    }

    private void OfferKnownPassives()
    {
        var known = new List<Skillbattleground>();
        for (var i = 0; i < m_dicPassiveSkillMap.Count; i++)
            if (TableBattleTool.GetSkillBattleGroundById(m_dicPassiveSkillMap.KeyAt(i)) is { } row)
                known.Add(row);
        Offer(m_lstPassivePool, known, PassiveWeight, Choices, true);
    }

    private bool FillBattleOffer()
    {
        m_lstBattlePool.Clear();
        if (bControlActiveSkill)
        {
            FillHandedOver(m_lstBattlePool, TableBattleTool.GetSkillInitiativeBySkillId);
        }
        else if (DominantFamily() is var family && family != 0)
        {
            Offer(m_lstBattlePool, m_lstBattleActiveSkillRandomPool.FindAll(row => row.Variety == family), BattleWeight, 2, false);
            Offer(m_lstBattlePool, m_lstBattleActiveSkillRandomPool.FindAll(row => row.Variety != family), BattleWeight, 1, false);
        }
        else
        {
            for (var each = EClassify.EAtk; each <= EClassify.EHp; each++)
                Offer(m_lstBattlePool, m_lstBattleActiveSkillRandomPool.FindAll(row => row.Variety == (int)each), BattleWeight, 1, false);
        }
        return m_lstBattlePool.Count >= Choices;
    }

    /// <summary>The family picked most often, when it was picked twice at least; else 0.</summary>
    private int DominantFamily()
    {
        var best = 0;
        for (var family = (int)EClassify.EAtk; family <= (int)EClassify.EHp; family++)
            if (_picksByFamily[family] > _picksByFamily[best])
                best = family;
        return _picksByFamily[best] >= 2 ? best : 0;
    }

    private bool FillReinforceOffer()
    {
        m_lstSkillReinforcePool.Clear();
        if (BattleSkillLearned == null) return false;
        var rows = TableBattleTool.GetSkillReinforceByClassify(BattleSkillLearned.Skill);
        rows.RemoveAll(row => m_lstSkillReinforces.Exists(known => known.Id == row.Id));
        Offer(m_lstSkillReinforcePool, rows, ReinforceWeight, Choices, false);
        return m_lstSkillReinforcePool.Count >= Choices;
    }

    private static List<Skillbattleground> PassivesOf(EClassify family) => TableBattleTool.GetSkillBattleGroundByClassify((int)family);

    private void FillHandedOver<T>(List<T> offer, Func<int, T?> find) where T : class
    {
        if (!dicWillLevelSkillId.TryGetValue(m_curTuijianLevel, out var ids)) return;
        foreach (var id in ids)
            if (find(id) is { } row)
                offer.Add(row);
    }

    /// <summary>Moves `count` rows from the list into the offer, each by a draw of its own.</summary>
    private static void Offer<T>(List<T> offer, List<T> rows, Func<T, int> weight, int count, bool drawsForOne)
    {
        for (; count > 0 && rows.Count > 0; count--)
        {
            var index = rows.Count == 1 && !drawsForOne ? 0 : Draw(rows, weight);
            offer.Add(rows[index]);
            rows.RemoveAt(index);
        }
    }

    private static int Draw<T>(List<T> rows, Func<T, int> weight)
    {
        var sum = 0;
        foreach (var row in rows) sum += weight(row);
        var lot = PvpTool.Random(0, sum);
        for (var i = 0; i < rows.Count; i++)
        {
            lot -= weight(rows[i]);
            if (lot < 0) return i;
        }
        return 0;
    }
}
