using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class BarRoomTests : PlayedBattle
{
    private const float HeightOfABar = 45;

    /// <summary>Heroes who stand in one spot can be told apart by their bars, and the player's own stays at his head.</summary>
    [Fact]
    public void Bars_of_a_crowd_part()
    {
        Begin();
        float own = Bars.Single(IsOwn).AnchoredPosition.Y;
        HeroEntity[] friends = [.. BattleScene.instance.AllHeroEntities.Where(hero => hero != Hero && hero.Camp == Hero.Camp)];
        foreach (HeroEntity friend in friends) friend.Transmit(Hero.LogicPos);
        RunFrames(60);
        float[] heights = [.. Bars.Select(HeightOf).Order()];
        Assert.Equal(3, heights.Length);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > HeightOfABar, string.Join(' ', heights)));
        Assert.Equal(own, Bars.Single(IsOwn).AnchoredPosition.Y);
    }

    [Fact]
    public void Pets_make_room_in_a_crowd_and_come_back_after_it()
    {
        Begin();
        HeroEntity[] rivals = [.. BattleScene.instance.AllHeroEntities.Where(hero => hero.Camp != Hero.Camp)];
        float[] Sizes() => [.. Battle.ModelRoot.GetAll<FollowMaster>().Select(pet => pet.Node.LocalScale.X).Distinct()];
        float whole = Assert.Single(Sizes());
        foreach (HeroEntity rival in rivals) rival.Transmit(Hero.LogicPos);
        RunFrames(20);
        Assert.True(Assert.Single(Sizes()) < whole);
        foreach (HeroEntity rival in rivals) rival.Transmit(rival.BornPos);
        RunFrames(20);
        Assert.Equal(whole, Assert.Single(Sizes()), 0.001f);
    }

    /// <summary>A rival who walks around the player changes from above to below: on his way his bar is never behind the player's.</summary>
    [Fact]
    public void A_bar_never_hides_behind_the_players_own()
    {
        Begin();
        HeroEntity rival = BattleScene.instance.AllHeroEntities.First(hero => hero.Camp != Hero.Camp);
        Hero.Transmit(new SVector3(-8000, 0, 0));
        for (int i = 0; i < 240; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 120);
            rival.Transmit(Hero.LogicPos + new SVector3((int)(cos * 1000), 0, (int)(sin * 1300)));
            RunFrames(1);
            if (i > 30 && Bars.SingleOrDefault(bar => !IsOwn(bar)) is { } bar)
                Assert.True(MathF.Abs(HeightOf(bar) - HeightOf(Bars.Single(IsOwn))) > HeightOfABar, $"at step {i}");
        }
    }

    private static float HeightOf(Rect bar) => bar.Node.Parent!.Rect!.AnchoredPosition.Y + bar.AnchoredPosition.Y;

    private static Rect[] Bars =>
    [
        .. PanelManager.Inst.GetPanel(0)!.Root!.Children.Select(head => head.Find<CanvasGroup>("BloodBar"))
            .Where(bar => bar is { Alpha: > 0 } && bar.Node.Need("txt_nickname").Active).Select(bar => bar!.Rect),
    ];

    private static bool IsOwn(Rect bar) => bar.Node.Need("Own").Active;
}
