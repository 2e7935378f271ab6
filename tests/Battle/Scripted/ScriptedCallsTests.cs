/*
 * Checks how the person's two friends react when he sends a call to his camp. Both tests let the
 * same seeded battle run to 36000 ms, then send the call through LocalNetSys as an operation of
 * the person and step on to see its effect. Answers come back through the camp's signal, obedience
 * is read from the heroes' positions. Each test makes its own Headless before the battle begins
 * and disposes it at the end.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public class ScriptedCallsTests
{
    private const int Person = 1001;

    /// <summary>The person stands where he was born, his friends are on their way to the capture point.</summary>
    [Theory]
    [InlineData(InputType.OrderGather)]
    [InlineData(InputType.OrderRetreat)]
    public void BothFriendsAnswerACallAndFollowIt(InputType call)
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 1), uidOfPerson: Person);
        while (FrameSyncSys.time < 36000) ScriptedBattle.Step();

        BattleCamp own = BattleScene.instance.GetBattleCamp(ECamp.EBlue)!;
        SVector3 home = own.MainTowerEntity!.LogicPos;
        List<HeroEntity> friends = own.HeroEntities.FindAll(hero => hero.ServerId != Person);
        // Taken before the call and in the order of friends, so that index i below pairs each hero
        // with his own start.
        int[] before = [.. friends.Select(Distance)];
        List<HeroEntity> answers = [];
        // Added before the call goes out, so no answer is missed; other orders on the signal are
        // passed over.
        own.SignalSet.OnCampOrderSignal.AddListener((hero, order) =>
        {
            if (order == InputType.OrderAnswer) answers.Add(hero);
        });
        Call(call);
        while (FrameSyncSys.time < 45000) ScriptedBattle.Step();

        Assert.Equivalent(friends, answers);
        // Within nine seconds each must come 5000 to 45000 nearer home: from 50000 to 30000 gives
        // 20000 and passes, while standing still gives 0 and fails.
        Assert.All(friends, (friend, i) => Assert.InRange(before[i] - Distance(friend), 5000, 45000));

        int Distance(HeroEntity hero) => (hero.LogicPos - home).magnitudeXz;
    }

    /// <summary>They stand at their outer tower, the person far away at the enemy's.</summary>
    [Fact]
    public void NobodyLeavesHisBaseForACallWhileItIsStruck()
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 1), uidOfPerson: Person);
        while (FrameSyncSys.time < 36000) ScriptedBattle.Step();

        BattleCamp own = BattleScene.instance.GetBattleCamp(ECamp.EBlue)!, enemy = BattleScene.instance.GetBattleCamp(ECamp.ERed)!;
        SVector3 home = own.MainTowerEntity!.LogicPos;
        own.TowerEntities[0].Die(null);
        List<HeroEntity> friends = own.HeroEntities.FindAll(hero => hero.ServerId != Person);
        foreach (HeroEntity friend in friends) friend.Transmit(own.TowerEntities[^1].LogicPos + SVector3.right * 5);
        Call(InputType.OrderAttack);
        // All is set anew before each step for 8 seconds: full health keeps wounds from adding up,
        // one foe stays at the base, and the person stays by the enemy tower, where following him
        // would lead away from home.
        for (int end = FrameSyncSys.time + 8000; FrameSyncSys.time < end; ScriptedBattle.Step())
        {
            foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities) hero.UnitAttr.SetValue(EAttrType.Hp, hero.UnitAttr.GetValue(EAttrType.HpLimit));
            foreach (HeroEntity foe in enemy.HeroEntities) foe.Transmit(foe == enemy.HeroEntities[0] ? home + SVector3.right * 6 : foe.BornPos);
            own.HeroEntities.Find(hero => hero.ServerId == Person)!.Transmit(enemy.TowerEntities[0].LogicPos + SVector3.left * 12);
        }

        Assert.All(friends, friend => Assert.InRange((friend.LogicPos - home).magnitudeXz, 0, 16000));
    }

    /// <summary>
    /// The operation carries the current frame and the person's id, so it enters the battle as his
    /// own input.
    /// </summary>
    private static void Call(InputType call) =>
        LocalNetSys.instance.ReceiveOperation(Person, new c2s_game_main_frameMsg { FrameId = FrameSyncSys.instance.CurFrame, Optype = (int)call });
}
