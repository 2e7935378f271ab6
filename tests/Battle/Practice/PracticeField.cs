using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>
/// A hero tries one skill, with any of its reinforcements, on units that are placed for it. The field writes down what
/// happens to whom, in the words of the skill's row: B1 is the first of its buffs, R3 the buff of the third reinforcement.
/// </summary>
internal sealed class PracticeField : IDisposable
{
    private readonly SmallBattle _battle;
    private readonly Skillinfo _row;
    private readonly int[] _reinforcements;
    private readonly List<(BaseEntity Unit, string Name)> _units = [];
    private readonly SortedDictionary<string, long> _seen = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, long> _measured = new(StringComparer.Ordinal);
    private readonly List<(List<int> Args, int[] Old)> _tuned = [];

    public PracticeField(int skillId, int[]? reinforcements = null, Action<Skillinfo>? change = null, params ElementItemData[] elements)
    {
        _battle = new SmallBattle(elements);
        _row = TableBattleTool.GetSkillInfoDataById(skillId)!;
        _reinforcements = reinforcements ?? [];
        change?.Invoke(_row);
        Caster = Place("caster", ECamp.EBlue, 0, 0);
    }

    public HeroEntity Caster { get; }

    private int[] ReinforcementRows =>
        [_row.ReinforBuff1, _row.ReinforBuff2, _row.ReinforBuff3, _row.ReinforBuff4, _row.ReinforBuff5];

    public BaseSkillCtrl Skill { get; private set; } = null!;

    /// <summary>
    /// By "who what": the health lost or won, the milliseconds for which a buff was carried, how often it died.
    /// </summary>
    public IReadOnlyDictionary<string, long> Seen => _seen;

    /// <summary>What a scene measured by itself.</summary>
    public IReadOnlyDictionary<string, long> Measured => _measured;

    /// <summary>Gives the row of a reinforcement other arguments, for this field only.</summary>
    public void Tune(int reinforcement, params int[] args) => Replace(ReinforcementRows[reinforcement - 1], args);

    public void TuneCastBuff(int number, params int[] args) => Replace(_row.BuffIds![number - 1], args);

    /// <summary>A hero who does nothing by himself.</summary>
    public HeroEntity Place(string name, ECamp camp, int x, int z)
    {
        HeroEntity hero = _battle.AddHero(camp, x, z);
        Watch(hero, name);
        return hero;
    }

    public HeroEntity Enemy(string name, int x, int z) => Place(name, ECamp.ERed, x, z);

    public HeroEntity Friend(string name, int x, int z) => Place(name, ECamp.EBlue, x, z);

    /// <summary>A unit that brings no experience.</summary>
    public BaseEntity Dummy(ECamp camp, int x, int z) => _battle.AddDummy(camp, x, z);

    /// <summary>Puts the skill into the slot of the battle skills and learns the reinforcements, after a pause if there is one.</summary>
    public void Learn(int pause = 0)
    {
        Skill = SkillManager.instance.CreateSkill(Caster, _row)!;
        Caster.UnitSkill.AddSkill(UnitSkill.BattleSkillSlot, Skill);
        Run(pause);
        foreach (int number in _reinforcements) ((BaseBattleActiveSkillCtrl)Skill).AddReinforceSkill(number - 1);
    }

    /// <summary>The skill comes with a pet of this level, whose row lets its buffs and numbers grow.</summary>
    public void LearnFromPet(int level)
    {
        Pet pet = new()
        {
            Skill = _row.Id,
            SkillMultiple = 100,
            SkillMultipleGrow = 50,
            buffGrow1 = _row.BuffIds.FirstOrDefault(),
            buffGrow2 = _row.BuffIds.ElementAtOrDefault(1),
            buffMultiple1 = -100,
        };
        Caster.SetPetAvatar(new PetAvatar(pet, new QuietPet(), level));
        Skill = Caster.UnitSkill.GetSkill(2)!;
    }

    public void Cast(int angle = 0, int range = 0)
    {
        Assert.True(Skill.CanCastSkill(angle, range), "The skill cannot be cast now");
        Skill.CastSkill(angle, range);
    }

    public void Attack() => Caster.UnitSkill.GetSkill(0)!.CastSkill(0, 0);

    /// <summary>Takes or gives hit points (thousandths), past every defence.</summary>
    public void Change(BaseEntity unit, int hp, BaseEntity? by = null, EDamageType type = EDamageType.EReal)
    {
        UnitAttrMediator.DamageHandle(DamageInfo.Get(by ?? unit, unit, type, hp));
        _battle.Run(0);
    }

    public void Kill(BaseEntity unit, BaseEntity by) => Change(unit, -unit.UnitAttr.GetValue(EAttrType.Hp), by);

    public void Run(int milliseconds)
    {
        for (int time = 0; time < milliseconds; time += FrameSyncSys.LOGIC_FRAME_DELTA)
        {
            _battle.Run(FrameSyncSys.LOGIC_FRAME_DELTA);
            foreach ((BaseEntity unit, string name) in _units) CountBuffs(unit, name);
        }
        _battle.Run(0);
    }

    public void Measure(string what, long value) => _measured[what] = value;

    public void Dispose()
    {
        foreach ((List<int> args, int[] old) in _tuned)
        {
            args.Clear();
            args.AddRange(old);
        }
        _battle.Dispose();
    }

    private void Replace(int buffId, int[] args)
    {
        List<int> shared = TableBattleTool.GetBuffInfoDataById(buffId)!.BuffArgs;
        _tuned.Add((shared, [.. shared]));
        shared.Clear();
        shared.AddRange(args);
    }

    private void Note(string what, long value) => _seen[what] = _seen.GetValueOrDefault(what) + value;

    private void Watch(BaseEntity unit, string name)
    {
        _units.Add((unit, name));
        unit.SignalSet.OnBeHurtSignal.AddListener(damage => Note($"{name} hurt", -damage.DamageRealValue));
        unit.SignalSet.OnRecoverHpSignal.AddListener(damage => Note($"{name} healed", damage.DamageRealValue));
        unit.SignalSet.OnDeathSignal.AddListener(_ => Note($"{name} dies", 1));
        unit.SignalSet.OnReviveSignal.AddListener(() => Note($"{name} returns", 1));
        unit.SignalSet.OnAddBuffSignal.AddListener(buff => Note($"{name} {NameOf(buff)}", 0));
    }

    private void CountBuffs(BaseEntity unit, string name)
    {
        foreach (EBuffGain gain in (EBuffGain[])[EBuffGain.EGain, EBuffGain.EReduction])
            foreach (BaseBuff buff in unit.UnitBuff.GetBuffList(gain))
                Note($"{name} {NameOf(buff)}", FrameSyncSys.LOGIC_FRAME_DELTA);
    }

    private string NameOf(BaseBuff buff)
    {
        int place = _row.BuffIds?.IndexOf(buff.BuffId) ?? -1;
        if (place >= 0) return $"B{place + 1}";
        place = Array.IndexOf(ReinforcementRows, buff.BuffId);
        return place >= 0 ? $"R{place + 1}" : $"buff {buff.BuffId}";
    }
}
