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

    private const int Choices = 3;

    private readonly Queue<(int Level, ESelectSkill Kind)> _choices = new();
    private readonly List<Skillbattleground> _passivePool = [];
    private readonly List<Skillinitiative> _battlePool = [];
    private readonly List<Skillreinforce> _reinforcementPool = [];
    private readonly List<int> _passiveSkills = [];
    private readonly List<int> _fullPassives = [];
    private readonly OrderedMap<int, int> _passives = new();
    private readonly List<Skillreinforce> _reinforcements = [];
    private readonly int[] _picksByFamily = new int[(int)EClassify.EHp + 1];

    private int _offerLevel;
    private int _timeLeft;

    /// <summary>The kind of the offer that waits for a pick.</summary>
    public ESelectSkill CurSelectSkill { get; private set; }

    /// <summary>The player chooses when he wants to, and nobody does it for him.</summary>
    public bool OffersWait { get; set; }

    /// <summary>The battle skill that was picked.</summary>
    public Skillinitiative? BattleSkillLearned { get; private set; }

    /// <summary>Every passive skill picked, repeats included, in the order of picking.</summary>
    public IReadOnlyList<int> PassiveSkills => _passiveSkills;

    public IReadOnlyList<Skillreinforce> SkillReinforces => _reinforcements;

    public Queue<(int Level, ESelectSkill Kind)> GetLearnSkillQueue() => _choices;

    public void OnLevelUp(int oldLevel, int newLevel)
    {
        switch (newLevel)
        {
            case 1: break;
            case 5: _choices.Enqueue((newLevel, ESelectSkill.EBattleSkill)); break;
            case 10 or 15: _choices.Enqueue((newLevel, ESelectSkill.EBattleReinforce)); break;
            default: _choices.Enqueue((newLevel, ESelectSkill.EPassiveSkill)); break;
        }
    }

    public void SelectPassiveSkill(int index)
    {
        if (!CanPick(ESelectSkill.EPassiveSkill, index, _passivePool.Count)) return;
        Master.SignalSet.OnHidePassiveSkillSignal.Dispatch();
        Skillbattleground row = _passivePool[index];
        int times = CountPassive(row.Id);
        Master.SignalSet.OnSelectSkillBattlegroundSignal.Dispatch(Master, row);
        Master.SignalSet.OnSelectSkillBattleground2Signal.Dispatch(row, index, _passives.IndexOf(row.Id));
        if (row.Variety is >= (int)EClassify.EAtk and <= (int)EClassify.EHp) _picksByFamily[row.Variety]++;

        Buffinfo? buff = TableBattleTool.GetBuffInfoDataById(row.BuffId);
        if (buff is not null)
        {
            buff.BuffLevel = times;
            BuffManager.instance.AddBuff(Master, Master, buff);
        }
        CurSelectSkill = ESelectSkill.ENone;
    }

    public void SelectBattleSkill(int index)
    {
        if (!CanPick(ESelectSkill.EBattleSkill, index, _battlePool.Count)) return;
        Master.SignalSet.OnHideBattleSkillSignal.Dispatch();
        LearnBattleSkill(_battlePool[index]);
        CurSelectSkill = ESelectSkill.ENone;
    }

    public void LearnBattleSkill(Skillinitiative row)
    {
        BattleSkillLearned = row;
        Skillinfo? skill = TableBattleTool.GetSkillInfoDataById(row.Skill);
        if (skill is null)
        {
            BDebug.LogError($"学习战场技能: 该skill技能id没有配置: {row.Skill}", LogType.UI);
        }
        else
        {
            Master.SignalSet.OnSelectSkillInitiativeSignal.Dispatch(Master, row);
            AddSkill(BattleSkillSlot, SkillManager.instance.CreateSkill(Master, skill));
        }
    }

    public void SelectReinforceSkill(int index)
    {
        if (!CanPick(ESelectSkill.EBattleReinforce, index, _reinforcementPool.Count)) return;
        Master.SignalSet.OnHideReinforceSkillSignal.Dispatch();
        LearnReinforcement(_reinforcementPool[index]);
        CurSelectSkill = ESelectSkill.ENone;
    }

    public void LearnReinforcement(Skillreinforce row)
    {
        _reinforcements.Add(row);
        Master.SignalSet.OnSelectSkillReinforceSignal.Dispatch(Master, row);
        (GetSkill(BattleSkillSlot) as BaseBattleActiveSkillCtrl)?.AddReinforceSkill(ReinforceIndex(row.Id));
    }

    /// <summary>Five rows with ids 5k+1 to 5k+5 belong to one battle skill: the last digit to base five counts.</summary>
    private static int ReinforceIndex(int id)
    {
        int rest = id % 5;
        return rest <= 0 ? rest + 4 : rest - 1;
    }

    private bool CanPick(ESelectSkill kind, int index, int count) => CurSelectSkill == kind && index >= 0 && index < count;

    private int CountPassive(int id)
    {
        _passiveSkills.Add(id);
        int times = (_passives.TryGetValue(id, out int before) ? before : 0) + 1;
        _passives[id] = times;
        if (times > 4) _fullPassives.Add(id);
        return times;
    }

    private void UpdateOffers()
    {
        if (CurSelectSkill == ESelectSkill.ENone && _choices.Count > 0) OpenNextOffer();
        if (CurSelectSkill != ESelectSkill.ENone && !OffersWait) CountDown();
    }

    private void OpenNextOffer()
    {
        (_offerLevel, ESelectSkill kind) = _choices.Dequeue();
        switch (kind)
        {
            case ESelectSkill.EPassiveSkill:
                if (!FillPassiveOffer()) return;
                Master.SignalSet.OnShowPassiveSkillSignal.Dispatch(_passivePool);
                _timeLeft = MAX_SELECT_PASSIVE;
                break;
            case ESelectSkill.EBattleSkill:
                if (BattleSkillLearned is not null || !FillBattleOffer()) return;
                Master.SignalSet.OnShowBattleSkillSignal.Dispatch(_battlePool);
                _timeLeft = MAX_SELECT_BATTLE_SKILL;
                break;
            case ESelectSkill.EBattleReinforce:
                if (!FillReinforceOffer()) return;
                Master.SignalSet.OnShowReinforceSkillSignal.Dispatch(_reinforcementPool);
                _timeLeft = MAX_SELECT_REINFORCE_SKILL;
                break;
        }
        CurSelectSkill = kind;
    }

    /// <summary>Tells the share of the time that is left, in thousandths, and picks by lot at its end.</summary>
    private void CountDown()
    {
        _timeLeft -= FrameSyncSys.LOGIC_FRAME_DELTA;
        switch (CurSelectSkill)
        {
            case ESelectSkill.EPassiveSkill:
                Master.SignalSet.OnUpdatePassiveCountDownSignal.Dispatch(_timeLeft * 10 / (MAX_SELECT_PASSIVE / 100));
                if (_timeLeft <= 0) SelectPassiveSkill(PvpTool.Random(0, Choices));
                break;
            case ESelectSkill.EBattleSkill:
                Master.SignalSet.OnUpdateBattleCountDownSignal.Dispatch(_timeLeft * 10 / (MAX_SELECT_BATTLE_SKILL / 100));
                if (_timeLeft <= 0) SelectBattleSkill(PvpTool.Random(0, Choices));
                break;
            case ESelectSkill.EBattleReinforce:
                Master.SignalSet.OnUpdateReinforceSkillSignal.Dispatch(_timeLeft * 10 / (MAX_SELECT_REINFORCE_SKILL / 100));
                if (_timeLeft <= 0) SelectReinforceSkill(PvpTool.Random(0, Choices));
                break;
        }
    }
}
