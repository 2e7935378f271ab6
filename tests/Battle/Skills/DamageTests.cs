/*
 * Checks the way of a hit from the skill row to the hit points. One test lets OnHurtTarget build
 * the damage from attack, ratio and bonuses; the others hand a DamageInfo straight to
 * UnitAttrMediator.DamageHandle. Listeners on attacker and victim record the DamageInfo at its
 * stages or change it on the way. Damage is negative and healing positive.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class DamageTests
{
    /// <summary>
    /// First row: 500 * 1200 / 1000 + 100 = 700, and bonuses of 50 and 100 thousandths make it 805.
    /// A defence of 200 takes 161, and the remaining 644 become 648, a multiple of 8. A basic
    /// attack counts NormalAtkDamage instead of SkillDamage: 700 * 1.55 = 1085. Real damage ignores
    /// defence, and a defence of 1000 or more takes the whole hit but no more.
    /// </summary>
    [Theory]
    [InlineData(ESkillClassify.ERoleSkill, EDamageType.EPhysics, 200, -805, 161, -648)]
    [InlineData(ESkillClassify.ERoleSkill, EDamageType.EMagic, 200, -805, 403, -408)]
    [InlineData(ESkillClassify.ERoleSkill, EDamageType.EReal, 200, -805, 0, -808)]
    [InlineData(ESkillClassify.ENormalSkill, EDamageType.EPhysics, 200, -1085, 217, -872)]
    [InlineData(ESkillClassify.ERoleSkill, EDamageType.EPhysics, 1000, -805, 805, 0)]
    [InlineData(ESkillClassify.ERoleSkill, EDamageType.EPhysics, 1200, -805, 805, 0)]
    public void AHitIsBuiltFromAttackRatioAndBonusesAndLosesTheDefence(
        ESkillClassify classify, EDamageType type, int defence, int value, int reduction, int real)
    {
        using SmallBattle battle = new();
        BaseEntity attacker = battle.AddDummy(ECamp.EBlue, 0, 0).With(EAttrType.AtkPhysic, 500)
            .With(EAttrType.Damage, 50).With(EAttrType.SkillDamage, 100).With(EAttrType.NormalAtkDamage, 500);
        BaseEntity victim = battle.AddDummy(ECamp.ERed, 1000, 0).With(EAttrType.DefPhysic, defence).With(EAttrType.DefMagic, 500);
        BaseSkillCtrl skill = attacker.Learn(1, row =>
        {
            row.SkillClassify = (int)classify;
            row.DamageType = (int)type;
            row.SkillMultiple = 1200;
            row.SkillValue = 100;
        });
        (int, int, int) seen = default;
        // If defence takes everything, OnBeHurtSignal isn't raised and this first tuple stays,
        // hence the zeros expected when real is 0.
        attacker.SignalSet.OnDamageStage0Signal.AddListener(info => seen = (info.DamageValue, 0, 0));
        victim.SignalSet.OnBeHurtSignal.AddListener(info => seen = (info.DamageValue, info.DamageReductionValue, info.DamageRealValue));

        skill.OnHurtTarget([victim]);
        Assert.Equal(real == 0 ? (value, 0, 0) : (value, reduction, real), seen);
        Assert.Equal(1000000 + real, victim.Get(EAttrType.Hp));
    }

    /// <summary>
    /// The change is rounded down to a multiple of 8: -3999 becomes -4000, -4001 becomes -4008 and
    /// 805 becomes 800. From 5000 the second would leave 992, and as less than 1000 means death, Hp
    /// goes to 0. Healing stops at the limit of 5000.
    /// </summary>
    [Theory]
    [InlineData(5000, -3999, 1000, false)]
    [InlineData(5000, -4001, 0, true)]
    [InlineData(5000, -99999, 0, true)]
    [InlineData(4904, 805, 5000, false)]
    [InlineData(4000, 805, 4800, false)]
    public void HitPointsMoveInStepsOfEightAndLessThanAPointIsDeath(int hp, int change, int left, bool dies)
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.ERed, 0, 0, 5000);
        unit.UnitAttr.SetValue(EAttrType.Hp, hp);
        List<string> told = [];
        unit.SignalSet.OnBeHurtSignal.AddListener(_ => told.Add("hurt"));
        unit.SignalSet.OnRecoverHpSignal.AddListener(_ => told.Add("healed"));
        unit.SignalSet.OnKillSignal.AddListener(_ => told.Add("kill"));
        unit.SignalSet.OnDeathSignal.AddListener(_ => told.Add("death"));

        UnitAttrMediator.DamageHandle(DamageInfo.Get(unit, unit, EDamageType.EReal, change));
        Assert.Equal((left, dies), (unit.Get(EAttrType.Hp), unit.IsDie));
        Assert.Equal(dies ? ["hurt", "kill", "death"] : [change < 0 ? "hurt" : "healed"], told);
    }

    [Fact]
    public void TheStagesComeInOrderAndTheRecordGoesBackOnEveryPath()
    {
        using SmallBattle battle = new();
        BaseEntity attacker = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseEntity victim = battle.AddDummy(ECamp.ERed, 0, 0);
        List<string> order = [];
        attacker.SignalSet.OnDamageStage0Signal.AddListener(_ => order.Add("a0"));
        victim.SignalSet.OnBeHurtStage0Signal.AddListener(_ => order.Add("v0"));
        attacker.SignalSet.OnDamageStage1Signal.AddListener(_ => order.Add("a1"));
        // The list holds 4 entries here during the first hit and 12 during the second, so only the
        // second is set to 0 and ends after v1.
        victim.SignalSet.OnBeHurtStage1Signal.AddListener(info => { order.Add("v1"); if (order.Count > 8) info.DamageValue = 0; });
        attacker.SignalSet.OnDamageStage2Signal.AddListener(info => { order.Add("a2"); info.DamageRealValue = Ratio.Of(info.DamageRealValue, 1500); });
        victim.SignalSet.OnBeHurtStage2Signal.AddListener(_ => order.Add("v2"));
        victim.SignalSet.OnBeHurtSignal.AddListener(_ => order.Add("hurt"));
        attacker.SignalSet.OnHitTargetSignal.AddListener(_ => order.Add("hit"));

        DamageInfo record = DamageInfo.Get(attacker, victim, EDamageType.EReal, -644);
        UnitAttrMediator.DamageHandle(record);
        // Rounding comes after stage 2: 644 * 1.5 = 966, then 968. Rounded before it as well, the
        // loss would be 976.
        Assert.Equal(1000000 - 968, victim.Get(EAttrType.Hp));
        UnitAttrMediator.DamageHandle(DamageInfo.Get(attacker, victim, EDamageType.EReal, -644));
        Assert.Equal(["a0", "v0", "a1", "v1", "a2", "v2", "hurt", "hit", "a0", "v0", "a1", "v1"], order);

        // A dead victim ends the handling before the first stage, so the list stays at 12 entries.
        victim.Die(null);
        UnitAttrMediator.DamageHandle(DamageInfo.Get(attacker, victim, EDamageType.EReal, -644));
        Assert.Equal(12, order.Count);
        // A handled record has lost its attacker, so don't read it after DamageHandle has
        // returned.
        Assert.Null(record.Attacker);
    }
}
