/*
 * Gives single kinds of buff to units in a SmallBattle and checks what they do to health,
 * attributes, position or target. Each test builds its own battle, makes a row with Trial.Buff
 * from kind, time and arguments, hands it over with Give and lets time pass with battle.Run.
 * Health is counted in thousandths of a point, and time in milliseconds. Results are read from
 * attributes and positions, or collected through signals.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>What the kinds of buff do, each on a unit of 1000 points.</summary>
public class BuffKindTests
{
    /// <summary>
    /// Thousandths of a point: 1000000 is 1000 points.
    /// </summary>
    private const int Full = 1000000;

    /// <summary>The healing of the totem's aura.</summary>
    private const int Regrowth = 300017;

    /// <summary>The hit is one of 100 points by another unit; the attacker has 1000 points too.</summary>
    [Theory]
    [InlineData(EBuffType.E53, "victim", 0, 0)]
    [InlineData(EBuffType.EHpShield, "victim", -40000, 0, 60000, 0, 1003, 0)]
    [InlineData(EBuffType.EHpShield, "victim", 0, 0, 60000, 1000, 1003, 0)]
    [InlineData(EBuffType.E101, "victim", -150000, 0, 500)]
    [InlineData(EBuffType.E101, "victim", -50000, 0, -500)]
    [InlineData(EBuffType.EBackInjury, "victim", -100000, -30000, 300)]
    [InlineData(EBuffType.EInvincible, "victim", 0, 0)]
    [InlineData(EBuffType.E17, "attacker", -200000, 0, 2000)]
    [InlineData(EBuffType.E105, "attacker", -100000, 25000, 250, 0)]
    [InlineData(EBuffType.E105, "attacker", -100000, 0, 250, 5)]
    public void AHitMeetsTheBuff(EBuffType type, string carrier, int victimLoses, int attackerGets, params int[] args)
    {
        using SmallBattle battle = new();
        // His limit is twice his health, so that points he gains aren't cut off at the top.
        BaseEntity attacker = battle.AddDummy(ECamp.EBlue, 0, 0, 2 * Full);
        attacker.UnitAttr.SetValue(EAttrType.Hp, Full);
        BaseEntity victim = battle.AddDummy(ECamp.ERed, 1000, 0);
        (carrier == "victim" ? victim : attacker).Give(Trial.Buff(type, -1, args));
        // Damage is passed as a negative number, here 100 points. Some arguments are shares in
        // thousandths: 300 for EBackInjury sends 30000 of the 100000 back, and 250 for E105 gives
        // the attacker 25000.
        UnitAttrMediator.DamageHandle(DamageInfo.Get(attacker, victim, EDamageType.EPhysics, -100000));
        Assert.Equal((Full + victimLoses, Full + attackerGets), (victim.Get(EAttrType.Hp), attacker.Get(EAttrType.Hp)));
    }

    /// <summary>
    /// change is the sum left after five seconds. E115 with 100000 brings twice that in 3000 ms.
    /// EChangeAttr with time -1 keeps its loss of 50000, while with 500 ms the loss is given back
    /// and 0 remains.
    /// </summary>
    [Theory]
    [InlineData(EBuffType.E115, 3000, 200000, 100000, 0)]
    [InlineData(EBuffType.E115, 3000, -400000, 0, -100)]
    [InlineData(EBuffType.E90, 3000, -120000, 10000, 1000, 1003, 3)]
    [InlineData(EBuffType.E90, 0, -60000, 10000, 1000, 1003, 3)]
    [InlineData(EBuffType.E47, 3000, -100000, 10, 0, 50000, 99999)]
    [InlineData(EBuffType.EChangeAttr, -1, -50000, -50000, 0, 0, 1001, 0)]
    [InlineData(EBuffType.EChangeAttr, 500, 0, -50000, 0, 0, 1001, 0)]
    public void HitPointsChangeWithTime(EBuffType type, int time, int change, params int[] args)
    {
        using SmallBattle battle = new();
        // Health at half the limit leaves room for both gain and loss.
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0, 2 * Full);
        unit.UnitAttr.SetValue(EAttrType.Hp, Full);
        unit.Give(Trial.Buff(type, time, args), battle.AddDummy(ECamp.ERed, 1000, 0));
        // Longer than the longest time in the rows, so each buff must be gone at the end, also the
        // one with time -1.
        battle.Run(5000);
        Assert.Equal(Full + change, unit.Get(EAttrType.Hp));
        Assert.Equal(0, unit.UnitBuff.Count);
    }

    [Fact]
    public void AHealThatIsTakenBackLeavesALivingUnitItsLastPoint()
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        unit.UnitAttr.SetValue(EAttrType.Hp, 20000);
        // 20000 rises to 120000 and the blow leaves 60000. Taking back 100000 would give -40000,
        // but the unit must stay alive with 1000, one whole point.
        unit.Give(Trial.Buff(EBuffType.EChangeAttr, 500, 100000, 0, 0, 1001, 0));
        SmallBattle.Hurt(unit, unit, 60000);
        battle.Run(500);
        Assert.Equal((1000, false), (unit.Get(EAttrType.Hp), unit.IsDie));
        // 8 thousandths are enough: 992 is less than a whole point, and that is death.
        SmallBattle.Hurt(unit, unit, 8);
        Assert.True(unit.IsDie);
    }

    [Fact]
    public void ATimedChangeTakesBackOnlyWhatTheAttributeTook()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        int speed = hero.Get(EAttrType.MoveSpeed), attack = hero.Get(EAttrType.AtkPhysic);
        // The speed stops at 8000, far below what 99999 would add. If the buff took back the full
        // 99999 at its end, the speed would fall below where it began.
        hero.Give(Trial.Buff(EBuffType.EChangeAttr, 500, 99999, 0, 0, 1007, 0));
        // 500 thousandths add half the attack, rounded down as in the check below.
        hero.Give(Trial.Buff(EBuffType.EChangeAttr, 500, 0, 500, 1003, 10031, 0));
        Assert.Equal((8000, attack + attack / 2), (hero.Get(EAttrType.MoveSpeed), hero.Get(EAttrType.AtkPhysic)));
        battle.Run(500);
        Assert.Equal((speed, attack), (hero.Get(EAttrType.MoveSpeed), hero.Get(EAttrType.AtkPhysic)));
    }

    [Fact]
    public void RepeatedHitsOnOneTargetGrowAndTheLayersOutlastASwitch()
    {
        using SmallBattle battle = new();
        BaseEntity attacker = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseEntity[] targets = [battle.AddDummy(ECamp.ERed, 1000, 0), battle.AddDummy(ECamp.ERed, 2000, 0)];
        // Each layer adds 100 thousandths to the damage, up to 3 layers.
        attacker.Give(Trial.Buff(EBuffType.E70, -1, 100, 3));
        List<int> damage = [];
        // DamageRealValue is negative for a loss, so the sign is turned.
        attacker.SignalSet.OnHitTargetSignal.AddListener(info => damage.Add(-info.DamageRealValue));
        foreach (int target in new[] { 0, 0, 1, 1, 1, 1 }) SmallBattle.Hurt(attacker, targets[target], 80000);
        // The second hit on the first target has one layer, 88000. The first hit on the new target
        // has no bonus, but the layer is kept: the next has two, 96000, then three, 104000, where
        // it stays.
        Assert.Equal([80000, 88000, 80000, 96000, 104000, 104000], damage);
    }

    [Fact]
    public void AnAuraFollowsItsOwner()
    {
        using SmallBattle battle = new();
        BaseEntity owner = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseEntity friend = battle.AddDummy(ECamp.EBlue, 2000, 0);
        BaseEntity enemy = battle.AddDummy(ECamp.ERed, 2000, 0);
        Buffinfo aura = Trial.Buff(EBuffType.EHalo, -1, Regrowth);
        aura.HaloRadius = 3000;
        owner.Give(aura);
        string Carriers() => string.Join(" ", new[] { owner, friend, enemy }.Select(unit => Has(unit) ? "y" : "n"));
        // Looks for the buff that the aura hands out, not for the aura itself, so the owner too
        // counts only when he is reached.
        static bool Has(BaseEntity unit) => unit.UnitBuff.GetBuffList(EBuffGain.EGain).Exists(buff => buff.BuffId == Regrowth);

        // The aura reaches units in a pass of the battle, so one pass of 50 ms goes before the
        // check.
        battle.Run(50);
        Assert.Equal("y y n", Carriers());
        // 9000 is outside the radius of 3000.
        friend.SetLogicPos(new SVector3(9000, 0, 0));
        battle.Run(50);
        Assert.Equal("y n n", Carriers());
        friend.SetLogicPos(SVector3.zero);
        battle.Run(50);
        // Death takes the effect from everyone at once, with no pass in between. The aura itself
        // outlasts it, since after Revive one pass brings the effect back.
        owner.Die(null);
        Assert.Equal("n n n", Carriers());
        owner.Revive();
        battle.Run(50);
        Assert.Equal("y y n", Carriers());
        owner.UnitBuff.RemoveByResId(aura.Id);
        Assert.Equal("n n n", Carriers());
        Assert.Equal(0, friend.UnitBuff.Count);
    }

    /// <summary>
    /// The hero starts at 1000 and the other unit stands at 0. A push of 3000 in 500 ms ends at
    /// 3700, and one without time doesn't move him. A pull carries him past the other unit to
    /// -2000, whether it lasts 1000 or 400 ms.
    /// </summary>
    [Theory]
    [InlineData(EBuffType.EBeatBack, 500, 3000, 3700)]
    [InlineData(EBuffType.EBeatBack, 0, 3000, 1000)]
    [InlineData(EBuffType.E75, 1000, 0, -2000)]
    [InlineData(EBuffType.E75, 400, 0, -2000)]
    public void APushMovesItsOwnerAwayAndAPullNearer(EBuffType type, int time, int distance, int place)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.ERed, 1000, 0);
        hero.Give(Trial.Buff(type, time, distance), battle.AddDummy(ECamp.EBlue, 0, 0));
        battle.Run(1500);
        Assert.Equal(place, hero.LogicPos.x);
        // The last stop told to the view must be the place where the hero really is, or the two
        // would drift apart.
        Assert.Equal($"stops at {hero.LogicPos}", RecordingView.Of(hero).Last(call => call.StartsWith("stops")));
        Assert.Equal(0, hero.UnitBuff.Count);
    }

    [Fact]
    public void AThrownUnitLands()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.ERed, 1000, 0);
        hero.Give(Trial.Buff(EBuffType.EBeatFly, 1000, 0));
        battle.Run(450);
        // Near the middle of the second he is 2700 high; at its end he must be exactly on the
        // ground again.
        Assert.Equal(2700, hero.LogicPos.y);
        battle.Run(550);
        Assert.Equal(0, hero.LogicPos.y);
    }

    [Fact]
    public void ATauntedHeroAttacksWhoTauntsHim()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.ERed, 0, 0);
        // Nearer than the taunter and on the other side, so distance alone wouldn't lead the hero
        // to the taunter.
        BaseEntity near = battle.AddDummy(ECamp.EBlue, 1000, 0);
        BaseEntity taunter = battle.AddDummy(ECamp.EBlue, -1500, 0);
        hero.Give(Trial.Buff(EBuffType.ETaunt, 3000), taunter);
        battle.Run(2500);
        Assert.True(taunter.Get(EAttrType.Hp) < Full);
        // Completes the 3000 ms of the taunt, after which the forced target must be dropped.
        battle.Run(500);
        Assert.Null(hero.TargetEntity);
    }
}
