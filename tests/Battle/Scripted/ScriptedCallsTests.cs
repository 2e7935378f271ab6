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
        int[] before = [.. friends.Select(Distance)];
        List<HeroEntity> answers = [];
        own.SignalSet.OnCampOrderSignal.AddListener((hero, order) =>
        {
            if (order == InputType.OrderAnswer) answers.Add(hero);
        });
        LocalNetSys.instance.ReceiveOperation(Person, new c2s_game_main_frameMsg { FrameId = FrameSyncSys.instance.CurFrame, Optype = (int)call });
        while (FrameSyncSys.time < 45000) ScriptedBattle.Step();

        Assert.Equivalent(friends, answers);
        Assert.All(friends, (friend, i) => Assert.InRange(before[i] - Distance(friend), 5000, 45000));

        int Distance(HeroEntity hero) => (hero.LogicPos - home).magnitudeXz;
    }
}
