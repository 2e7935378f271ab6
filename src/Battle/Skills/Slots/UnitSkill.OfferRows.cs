using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Which rows an offer holds: drawn by weight, or handed over by the tutorial.</summary>
public sealed partial class UnitSkill
{
    /// <summary>From this many different passive skills on, only those are offered again.</summary>
    private const int MostPassives = 8;

    private static readonly Func<Skillbattleground, int> _passiveWeight = row => row.Weight;
    private static readonly Func<Skillinitiative, int> _battleWeight = row => row.Weight;
    private static readonly Func<Skillreinforce, int> _reinforceWeight = row => row.Weight;

    private readonly List<Skillinitiative> _lstBattleActiveSkillRandomPool = [];
    private readonly Dictionary<int, int[]> _dicWillLevelSkillId = [];
    private bool _bIsPassiveControl;
    private bool _bControlActiveSkill;

    /// <summary>The battle skills that this hero may be offered, by skill id.</summary>
    public void SetActiveSkillRandomPool(List<int> skillIds)
    {
        foreach (int id in skillIds)
            if (TableBattleTool.GetSkillInitiativeBySkillId(id) is { } row)
                _lstBattleActiveSkillRandomPool.Add(row);
        if (_lstBattleActiveSkillRandomPool.Count >= Choices)
            StableSort.Sort(_lstBattleActiveSkillRandomPool, (a, b) => a.Id.CompareTo(b.Id));
    }

    public void TakeOverTuijianPassiveSkillControl(int level, int passiveId1, int passiveId2, int passiveId3)
    {
        _bIsPassiveControl = true;
        _dicWillLevelSkillId.TryAdd(level, [passiveId1, passiveId2, passiveId3]);
    }

    public void TakeOverTuijianBattleSkillControl(int level, int activeSkillId1, int activeSkillId2, int activeSkillId3)
    {
        _bControlActiveSkill = true;
        _dicWillLevelSkillId.TryAdd(level, [activeSkillId1, activeSkillId2, activeSkillId3]);
    }

    private bool FillPassiveOffer()
    {
        _lstPassivePool.Clear();
        if (_bIsPassiveControl) FillHandedOver(_lstPassivePool, TableBattleTool.GetSkillBattleGroundById);
        else if (BattleSkillLearned is null) OfferOneOfEachFamily();
        else if (_dicPassiveSkillMap.Count < MostPassives) OfferFamilyOfBattleSkill(BattleSkillLearned.Variety);
        else OfferKnownPassives();
        return _lstPassivePool.Count >= Choices;
    }

    private void OfferOneOfEachFamily()
    {
        Offer(_lstPassivePool, PassivesOf(EClassify.EAtk), _passiveWeight, 1, true);
        Offer(_lstPassivePool, PassivesOf(EClassify.EHp), _passiveWeight, 1, true);
        Offer(_lstPassivePool, PassivesOf(EClassify.EDef), _passiveWeight, 1, true);
    }

    private void OfferFamilyOfBattleSkill(int family)
    {
        List<Skillbattleground> own = PassivesOf((EClassify)family);
        own.RemoveAll(row => _lstPassiveLayers5.Contains(row.Id));
        StableSort.Sort(own, (a, b) => a.Id.CompareTo(b.Id));
        Offer(_lstPassivePool, own, _passiveWeight, 2, true);

        List<Skillbattleground> others = new();
        for (EClassify other = EClassify.EAtk; other <= EClassify.EHp; other++)
            if ((int)other != family)
                others.AddRange(PassivesOf(other));
        Offer(_lstPassivePool, others, _passiveWeight, 1, true);
    }

    private void OfferKnownPassives()
    {
        List<Skillbattleground> known = new();
        for (int i = 0; i < _dicPassiveSkillMap.Count; i++)
            if (TableBattleTool.GetSkillBattleGroundById(_dicPassiveSkillMap.KeyAt(i)) is { } row)
                known.Add(row);
        Offer(_lstPassivePool, known, _passiveWeight, Choices, true);
    }

    private bool FillBattleOffer()
    {
        _lstBattlePool.Clear();
        if (_bControlActiveSkill)
        {
            FillHandedOver(_lstBattlePool, TableBattleTool.GetSkillInitiativeBySkillId);
        }
        else if (DominantFamily() is var family && family != 0)
        {
            Offer(_lstBattlePool, _lstBattleActiveSkillRandomPool.FindAll(row => row.Variety == family), _battleWeight, 2, false);
            Offer(_lstBattlePool, _lstBattleActiveSkillRandomPool.FindAll(row => row.Variety != family), _battleWeight, 1, false);
        }
        else
        {
            for (EClassify each = EClassify.EAtk; each <= EClassify.EHp; each++)
                Offer(_lstBattlePool, _lstBattleActiveSkillRandomPool.FindAll(row => row.Variety == (int)each), _battleWeight, 1, false);
        }
        return _lstBattlePool.Count >= Choices;
    }

    /// <summary>The family picked most often, when it was picked twice at least; else 0.</summary>
    private int DominantFamily()
    {
        int best = 0;
        for (int family = (int)EClassify.EAtk; family <= (int)EClassify.EHp; family++)
            if (_picksByFamily[family] > _picksByFamily[best])
                best = family;
        return _picksByFamily[best] >= 2 ? best : 0;
    }

    private bool FillReinforceOffer()
    {
        _lstSkillReinforcePool.Clear();
        if (BattleSkillLearned is null) return false;
        List<Skillreinforce> rows = TableBattleTool.GetSkillReinforceByClassify(BattleSkillLearned.Skill);
        rows.RemoveAll(row => _lstSkillReinforces.Exists(known => known.Id == row.Id));
        Offer(_lstSkillReinforcePool, rows, _reinforceWeight, Choices, false);
        return _lstSkillReinforcePool.Count >= Choices;
    }

    private static List<Skillbattleground> PassivesOf(EClassify family) => TableBattleTool.GetSkillBattleGroundByClassify((int)family);

    private void FillHandedOver<T>(List<T> offer, Func<int, T?> find) where T : class
    {
        if (!_dicWillLevelSkillId.TryGetValue(_curTuijianLevel, out int[]? ids)) return;
        foreach (int id in ids)
            if (find(id) is { } row)
                offer.Add(row);
    }

    /// <summary>Moves `count` rows from the list into the offer, each by a draw of its own.</summary>
    private static void Offer<T>(List<T> offer, List<T> rows, Func<T, int> weight, int count, bool drawsForOne)
    {
        for (; count > 0 && rows.Count > 0; count--)
        {
            int index = rows.Count == 1 && !drawsForOne ? 0 : Draw(rows, weight);
            offer.Add(rows[index]);
            rows.RemoveAt(index);
        }
    }

    private static int Draw<T>(List<T> rows, Func<T, int> weight)
    {
        int sum = 0;
        foreach (T row in rows) sum += weight(row);
        int lot = PvpTool.Random(0, sum);
        for (int i = 0; i < rows.Count; i++)
        {
            lot -= weight(rows[i]);
            if (lot < 0) return i;
        }
        return 0;
    }
}
