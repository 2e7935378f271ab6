/*
 * Fills the three offers of a hero with rows: passive skills, battle skills and reinforcements.
 * Each Fill method clears its pool, chooses the candidate rows and returns whether at least
 * Choices cards came together. Candidates go through Offer, which draws by weight without putting
 * back, unless the tutorial has handed over ids for the level. Earlier picks steer later offers:
 * passive picks set the dominant family for battle skills, and the learned battle skill sets the
 * family for passives and the rows for reinforcements.
 */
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

    private readonly List<Skillinitiative> _battleSkillsToDraw = [];
    /// <summary>
    /// Keyed by level and shared by passive and battle offers. TryAdd keeps the first entry, so a
    /// second hand-over for the same level changes nothing.
    /// </summary>
    private readonly Dictionary<int, int[]> _handedOver = [];
    /// <summary>
    /// Holds for passive offers at all levels, not just the one handed over: a level without an
    /// entry yields no cards.
    /// </summary>
    private bool _isPassiveOfferHandedOver;
    private bool _isBattleOfferHandedOver;

    /// <summary>The battle skills that this hero may be offered, by skill id.</summary>
    public void SetActiveSkillRandomPool(List<int> skillIds)
    {
        foreach (int id in skillIds)
            if (TableBattleTool.GetSkillInitiativeBySkillId(id) is { } row)
                _battleSkillsToDraw.Add(row);
        // Draw walks the list in order, so the same lot hits the same row only if the order is
        // fixed. Fewer than Choices rows cannot make an offer and stay unsorted.
        if (_battleSkillsToDraw.Count >= Choices)
            StableSort.Sort(_battleSkillsToDraw, (a, b) => a.Id.CompareTo(b.Id));
    }

    public void TakeOverTuijianPassiveSkillControl(int level, int passiveId1, int passiveId2, int passiveId3)
    {
        _isPassiveOfferHandedOver = true;
        _handedOver.TryAdd(level, [passiveId1, passiveId2, passiveId3]);
    }

    public void TakeOverTuijianBattleSkillControl(int level, int activeSkillId1, int activeSkillId2, int activeSkillId3)
    {
        _isBattleOfferHandedOver = true;
        _handedOver.TryAdd(level, [activeSkillId1, activeSkillId2, activeSkillId3]);
    }

    private bool FillPassiveOffer()
    {
        _passivePool.Clear();
        if (_isPassiveOfferHandedOver) FillHandedOver(_passivePool, TableBattleTool.GetSkillBattleGroundById);
        else if (BattleSkillLearned is null) OfferOneOfEachFamily();
        else if (_passives.Count < MostPassives) OfferFamilyOfBattleSkill(BattleSkillLearned.Variety);
        else OfferKnownPassives();
        return _passivePool.Count >= Choices;
    }

    private void OfferOneOfEachFamily()
    {
        // The order of these calls is the order of the cards and of the random draws, here EAtk,
        // EHp, EDef.
        Offer(_passivePool, PassivesOf(EClassify.EAtk), _passiveWeight, 1, true);
        Offer(_passivePool, PassivesOf(EClassify.EHp), _passiveWeight, 1, true);
        Offer(_passivePool, PassivesOf(EClassify.EDef), _passiveWeight, 1, true);
    }

    private void OfferFamilyOfBattleSkill(int family)
    {
        List<Skillbattleground> own = PassivesOf((EClassify)family);
        // Only the battle skill's own family loses its full passives; rows of the other families
        // stay in the draw.
        own.RemoveAll(row => _fullPassives.Contains(row.Id));
        StableSort.Sort(own, (a, b) => a.Id.CompareTo(b.Id));
        Offer(_passivePool, own, _passiveWeight, 2, true);

        List<Skillbattleground> others = new();
        for (EClassify other = EClassify.EAtk; other <= EClassify.EHp; other++)
            if ((int)other != family)
                others.AddRange(PassivesOf(other));
        Offer(_passivePool, others, _passiveWeight, 1, true);
    }

    private void OfferKnownPassives()
    {
        // Candidates come in the order in which _passives holds its keys, and ids without a row
        // are skipped.
        List<Skillbattleground> known = new();
        for (int i = 0; i < _passives.Count; i++)
            if (TableBattleTool.GetSkillBattleGroundById(_passives.KeyAt(i)) is { } row)
                known.Add(row);
        Offer(_passivePool, known, _passiveWeight, Choices, true);
    }

    private bool FillBattleOffer()
    {
        _battlePool.Clear();
        if (_isBattleOfferHandedOver)
        {
            FillHandedOver(_battlePool, TableBattleTool.GetSkillInitiativeBySkillId);
        }
        else if (DominantFamily() is var family && family != 0)
        {
            // FindAll returns new lists, so _battleSkillsToDraw survives the removals in Offer.
            // With family 2 dominant, two cards have Variety 2 and the third has another.
            Offer(_battlePool, _battleSkillsToDraw.FindAll(row => row.Variety == family), _battleWeight, 2, false);
            Offer(_battlePool, _battleSkillsToDraw.FindAll(row => row.Variety != family), _battleWeight, 1, false);
        }
        else
        {
            // One card for each of three families makes exactly Choices, so a family without rows
            // means no offer.
            for (EClassify each = EClassify.EAtk; each <= EClassify.EHp; each++)
                Offer(_battlePool, _battleSkillsToDraw.FindAll(row => row.Variety == (int)each), _battleWeight, 1, false);
        }
        return _battlePool.Count >= Choices;
    }

    /// <summary>The family picked most often, when it was picked twice at least; else 0.</summary>
    private int DominantFamily()
    {
        // The strict comparison gives a tie to the lower number: picks of 1, 2 and 2 for families
        // 1 to 3 give family 2. Picks of 1, 1 and 1 stay below two and give 0.
        int best = 0;
        for (int family = (int)EClassify.EAtk; family <= (int)EClassify.EHp; family++)
            if (_picksByFamily[family] > _picksByFamily[best])
                best = family;
        return _picksByFamily[best] >= 2 ? best : 0;
    }

    private bool FillReinforceOffer()
    {
        _reinforcementPool.Clear();
        if (BattleSkillLearned is null) return false;
        List<Skillreinforce> rows = TableBattleTool.GetSkillReinforceByClassify(BattleSkillLearned.Skill);
        // Rows are removed here and again in Offer, so the list must be one that this call may
        // change.
        rows.RemoveAll(row => _reinforcements.Exists(known => known.Id == row.Id));
        Offer(_reinforcementPool, rows, _reinforceWeight, Choices, false);
        return _reinforcementPool.Count >= Choices;
    }

    private static List<Skillbattleground> PassivesOf(EClassify family) => TableBattleTool.GetSkillBattleGroundByClassify((int)family);

    private void FillHandedOver<T>(List<T> offer, Func<int, T?> find) where T : class
    {
        // _offerLevel must already hold the level of this offer, since it selects the ids.
        if (!_handedOver.TryGetValue(_offerLevel, out int[]? ids)) return;
        foreach (int id in ids)
            if (find(id) is { } row)
                offer.Add(row);
    }

    /// <summary>Moves `count` rows from the list into the offer, each by a draw of its own.</summary>
    private static void Offer<T>(List<T> offer, List<T> rows, Func<T, int> weight, int count, bool drawsForOne)
    {
        for (; count > 0 && rows.Count > 0; count--)
        {
            // With drawsForOne a lone row still costs a call to Random. Changing the flag changes
            // how many random numbers an offer uses.
            int index = rows.Count == 1 && !drawsForOne ? 0 : Draw(rows, weight);
            offer.Add(rows[index]);
            rows.RemoveAt(index);
        }
    }

    private static int Draw<T>(List<T> rows, Func<T, int> weight)
    {
        int sum = 0;
        foreach (T row in rows) sum += weight(row);
        // Weights 10, 30 and 60 give a sum of 100. A lot of 35 falls to 25 after the first row and
        // to -5 after the second, so index 1 is drawn.
        int lot = PvpTool.Random(0, sum);
        for (int i = 0; i < rows.Count; i++)
        {
            lot -= weight(rows[i]);
            if (lot < 0) return i;
        }
        // Reached when no weight brings the lot below zero, as with weights that are all 0: the
        // first row is taken.
        return 0;
    }
}
