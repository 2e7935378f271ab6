using Valley.Battle;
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
        float[] heights = [.. Bars.Select(bar => bar.Node.Parent!.Rect!.AnchoredPosition.Y + bar.AnchoredPosition.Y).Order()];
        Assert.Equal(3, heights.Length);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > HeightOfABar, string.Join(' ', heights)));
        Assert.Equal(own, Bars.Single(IsOwn).AnchoredPosition.Y);
    }

    private static Rect[] Bars =>
    [
        .. PanelManager.Inst.GetPanel(0)!.Root!.Children.Select(head => head.Find<CanvasGroup>("BloodBar"))
            .Where(bar => bar is { Alpha: > 0 } && bar.Node.Find("txt_nickname")!.Active).Select(bar => bar!.Rect),
    ];

    private static bool IsOwn(Rect bar) => bar.Node.Find("Own")!.Active;
}
