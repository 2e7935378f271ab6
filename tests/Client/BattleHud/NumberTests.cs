using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class NumberTests : PlayedBattle
{
    private static Text[] Numbers => [.. PanelManager.Inst.GetPanel(0)!.Root!.GetAll<FloatingNumber>().Select(number => number.Node.GetAll<Text>()[0])];

    /// <summary>What I take is red, what I deal is white, gold when it was a great blow; all others are small.</summary>
    [Fact]
    public void A_number_tells_whose_blow_it_was()
    {
        Begin();
        List<HeroEntity> heroes = BattleScene.instance.AllHeroEntities;
        HeroEntity friend = heroes[1], rival = heroes[3];
        Hero.Transmit(new SVector3(-8000, 0, 0));
        rival.Transmit(Hero.LogicPos);
        Color pain = Strike(rival, Hero, 100).Color;
        Text blow = Strike(Hero, rival, 100);
        Assert.NotEqual(pain, blow.Color);
        float size = blow.Size;
        Assert.True(Strike(Hero, rival, 600).Size > size);
        Assert.True(Strike(friend, rival, 600).Size < size);
    }

    [Fact]
    public void Quick_blows_are_one_number()
    {
        Begin();
        for (int i = 0; i < 3; i++) Dispatch(null, Hero, 35);
        Assert.Equal("105", Assert.Single(Numbers).text);
        RunFrames(6);
        Dispatch(null, Hero, 1);
        Assert.Equal(2, Numbers.Length);
    }

    /// <returns>The number that shows it, when all earlier ones have gone.</returns>
    private static Text Strike(BaseEntity attacker, BaseEntity target, int points)
    {
        RunFrames(30);
        Dispatch(attacker, target, points);
        return Assert.Single(Numbers);
    }

    private static void Dispatch(BaseEntity? attacker, BaseEntity target, int points)
    {
        DamageInfo blow = DamageInfo.Get(attacker, target, EDamageType.EReal, -points * 1000);
        blow.DamageRealValue = -points * 1000;
        target.SignalSet.OnBeHurtSignal.Dispatch(blow);
    }
}
