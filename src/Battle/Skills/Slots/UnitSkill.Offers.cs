using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The three choices that a hero gets at each level, one offer after another.</summary>
public sealed partial class UnitSkill
{
    /// <summary>What an offer holds.</summary>
    public enum ESelectSkill
    {
        ENone = 0,
        EPassiveSkill = 1,
        EBattleSkill = 2,
        EBattleReinforce = 3,
    }

    /// <summary>How long an offer waits for the player, in ms.</summary>
    public const int MAX_SELECT_PASSIVE = 10000;
    public const int MAX_SELECT_BATTLE_SKILL = 10000;
    public const int MAX_SELECT_REINFORCE_SKILL = 10000;

    private readonly PassiveOffer _passives;
    private readonly BattleSkillOffer _battleSkills;
    private readonly ReinforcementOffer _reinforcements;

    /// <summary>The first that comes at a level has it.</summary>
    private readonly SkillOffer[] _offers;

    private readonly Queue<(int Level, ESelectSkill Kind)> _choices = new();
    private readonly Dictionary<int, int[]> _handedOver = [];

    private SkillOffer? _open;
    private int _timeLeft;

    /// <summary>The kind of the offer that waits for a pick.</summary>
    public ESelectSkill CurSelectSkill => _open?.Kind ?? ESelectSkill.ENone;

    /// <summary>The player chooses when he wants to, and nobody does it for him.</summary>
    public bool OffersWait { get; set; }

    /// <summary>The battle skill that was picked.</summary>
    public Skillinitiative? BattleSkillLearned => _battleSkills.Learned;

    /// <summary>Every passive skill picked, repeats included, in the order of picking.</summary>
    public IReadOnlyList<int> PassiveSkills => _passives.Picked;

    public IReadOnlyList<Skillreinforce> SkillReinforces => _reinforcements.Learned;

    public Queue<(int Level, ESelectSkill Kind)> GetLearnSkillQueue() => _choices;

    public void OnLevelUp(int oldLevel, int newLevel)
    {
        if (Array.Find(_offers, offer => offer.ComesAt(newLevel)) is { } offer) _choices.Enqueue((newLevel, offer.Kind));
    }

    public void SelectPassiveSkill(int index) => Pick(ESelectSkill.EPassiveSkill, index);

    public void SelectBattleSkill(int index) => Pick(ESelectSkill.EBattleSkill, index);

    public void SelectReinforceSkill(int index) => Pick(ESelectSkill.EBattleReinforce, index);

    /// <summary>Takes a card of the open offer, whatever its kind.</summary>
    public void PickByLot()
    {
        if (_open is { } offer) Pick(offer.Kind, PvpTool.Random(0, SkillOffer.Choices));
    }

    public void LearnBattleSkill(Skillinitiative row) => _battleSkills.Learn(row);

    public void LearnReinforcement(Skillreinforce row) => _reinforcements.Learn(row);

    /// <summary>The battle skills that this hero may be offered, by skill id.</summary>
    public void SetActiveSkillRandomPool(List<int> skillIds) => _battleSkills.AddToPool(skillIds);

    public void TakeOverTuijianPassiveSkillControl(int level, int passiveId1, int passiveId2, int passiveId3)
    {
        _passives.IsHandedOver = true;
        _handedOver.TryAdd(level, [passiveId1, passiveId2, passiveId3]);
    }

    public void TakeOverTuijianBattleSkillControl(int level, int activeSkillId1, int activeSkillId2, int activeSkillId3)
    {
        _battleSkills.IsHandedOver = true;
        _handedOver.TryAdd(level, [activeSkillId1, activeSkillId2, activeSkillId3]);
    }

    internal int[] HandedOver(int level) => _handedOver.TryGetValue(level, out int[]? ids) ? ids : [];

    private void Pick(ESelectSkill kind, int index)
    {
        if (_open?.Kind == kind && _open.Pick(index)) _open = null;
    }

    private void UpdateOffers()
    {
        if (_open is null && _choices.TryDequeue(out (int Level, ESelectSkill Kind) next)) OpenOffer(next.Level, next.Kind);
        if (_open is not null && !OffersWait) CountDown(_open);
    }

    private void OpenOffer(int level, ESelectSkill kind)
    {
        SkillOffer offer = Array.Find(_offers, offer => offer.Kind == kind)!;
        if (!offer.Open(level)) return;
        _timeLeft = offer.Time;
        _open = offer;
    }

    /// <summary>Tells the share of the time that is left, in thousandths, and picks by lot at its end.</summary>
    private void CountDown(SkillOffer offer)
    {
        _timeLeft -= FrameSyncSys.LOGIC_FRAME_DELTA;
        offer.ShowTimeLeft(CMath.Div(_timeLeft * 1000, offer.Time));
        if (_timeLeft <= 0) PickByLot();
    }
}
