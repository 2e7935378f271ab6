/*
 * Checks the numbers that float up when somebody is hurt: their colour, size, merging, spacing and
 * place on the screen. Dispatch raises the hurt signal of the target directly, so no skill has to
 * be used, and the tests then read the texts from the life bar panel. Strike waits before the
 * blow, so that the number it returns stands alone. Begin has to come first, as the heroes and the
 * panel are there after it.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class NumberTests : PlayedBattle
{
    /// <summary>
    /// Read anew from the panel's tree at each use, so an array kept in a local does not follow
    /// numbers that come or go later.
    /// </summary>
    private static Text[] Numbers => [.. PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.GetAll<FloatingNumber>().Select(number => number.Node.GetAll<Text>()[0])];

    /// <summary>What I take is red, what I deal is white, gold when it was a great blow; all others are small.</summary>
    [Fact]
    public void A_number_tells_whose_blow_it_was()
    {
        Begin();
        List<HeroEntity> heroes = BattleScene.instance.AllHeroEntities;
        // These places fit the default hero 1001, who has 1 on his side and 3 against him.
        HeroEntity friend = heroes[1], rival = heroes[3];
        Hero.Transmit(new SVector3(-8000, 0, 0));
        rival.Transmit(Hero.LogicPos);
        Color pain = Strike(rival, Hero, 100).Color;
        Text blow = Strike(Hero, rival, 100);
        Assert.NotEqual(pain, blow.Color);
        // Kept before the next Strike, which runs 30 frames and counts on this number being gone
        // by then.
        float size = blow.Size;
        Assert.True(Strike(Hero, rival, 600).Size > size);
        Assert.True(Strike(friend, rival, 600).Size < size);
    }

    [Fact]
    public void Quick_blows_are_one_number()
    {
        Begin();
        // No frame runs between the three, so they add up to 3 * 35 = 105 in one text. After 12
        // frames the sum is closed: the blow of 1 gets its own number beside it.
        for (int i = 0; i < 3; i++) Dispatch(null, Hero, 35);
        Assert.Equal("105", Assert.Single(Numbers).text);
        RunFrames(12);
        Dispatch(null, Hero, 1);
        Assert.Equal(2, Numbers.Length);
    }

    /// <summary>What I take rises at the left of my head, what I deal at the right of his; none runs into another, wherever the two go.</summary>
    [Fact]
    public void Numbers_never_read_like_one()
    {
        Begin();
        HeroEntity rival = BattleScene.instance.AllHeroEntities[3];
        Hero.Transmit(new SVector3(-8000, 0, 0));
        for (int i = 0; i < 180; i++)
        {
            // The rival sweeps past the hero: X runs from -1800 in steps of 40 to 89 * 40 - 1800 =
            // 1760 and starts over at step 90.
            rival.Transmit(Hero.LogicPos + new SVector3(i % 90 * 40 - 1800, 0, 600));
            if (i % 5 == 0) Dispatch(rival, Hero, 100 + i);
            if (i % 7 == 0) Dispatch(Hero, rival, 100 + i);
            RunFrames(1);
            Text[] numbers = Numbers;
            foreach (Text one in numbers)
                Assert.All(numbers.Where(other => other != one), other => Assert.True(AreApart(one, other), $"{one.text} and {other.text} at step {i}"));
        }

        // Compares the distance of the centres with half of both widths, or half of both heights;
        // one of the two is enough. Two numbers of three digits and size 30 need more than (90 +
        // 90) * 0.3 = 54 across or 60 * 0.36 = 21.6 upwards.
        static bool AreApart(Text one, Text other)
        {
            const float width = 0.3f, height = 0.36f;
            Vector3 way = one.Node.Parent!.LocalPosition - other.Node.Parent!.LocalPosition;
            return MathF.Abs(way.X) > (one.Size * one.text.Length + other.Size * other.text.Length) * width
                || MathF.Abs(way.Y) > (one.Size + other.Size) * height;
        }
    }

    /// <summary>The head of a tower is above the picture then.</summary>
    [Theory]
    [InlineData(EUnitType.ETower, 0, -2600)]
    [InlineData(EUnitType.EBase, 0, -4600)]
    public void At_the_foot_of_a_building_one_sees_its_life_and_the_blow(EUnitType type, int x, int z)
    {
        Begin();
        BaseEntity building = BattleScene.instance.AllEntitys.First(unit => unit.UnitType == type && unit.Camp != Hero.Camp);
        Hero.Transmit(building.LogicPos + new SVector3(x, 0, z));
        RunFrames(30);
        building.UnitAttr.SetValue(EAttrType.Hp, building.UnitAttr.GetValue(EAttrType.HpLimit) / 2);
        RunFrames(3);
        Dispatch(Hero, building, 4321);
        Text blow = Numbers.Single(number => number.text == "4321");
        RunFrames(3);
        // A visible bar without a nickname is taken for the building's. Single fails if a second
        // one is on show.
        Rect bar = PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.Children.Select(head => head.Find<CanvasGroup>("BloodBar"))
            .Single(shown => shown is { Alpha: > 0 } && !shown.Node.Need("txt_nickname").Active)!.Rect;
        foreach (Node seen in (Node[])[bar.Node, blow.Node])
            Assert.InRange(PlaceOf(seen).Y, Screen.Height * 0.5f, Screen.Height * 0.9f);
    }

    /// <returns>The number that shows it, when all earlier ones have gone.</returns>
    private static Text Strike(BaseEntity attacker, BaseEntity target, int points)
    {
        RunFrames(30);
        Dispatch(attacker, target, points);
        return Assert.Single(Numbers);
    }

    /// <summary>
    /// Points are what the number shows; the battle counts in thousandths, and a loss is negative,
    /// so 35 goes out as -35000.
    /// </summary>
    private static void Dispatch(BaseEntity? attacker, BaseEntity target, int points)
    {
        DamageInfo blow = DamageInfo.Get(attacker, target, EDamageType.EReal, -points * 1000);
        blow.DamageRealValue = -points * 1000;
        target.SignalSet.OnBeHurtSignal.Dispatch(blow);
    }
}
