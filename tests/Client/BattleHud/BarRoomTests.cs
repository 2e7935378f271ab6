/*
 * Moves heroes about in a running battle and checks the life bars over their heads and the size of
 * their pets. Heroes are put in place with Transmit, then frames run so that bars and pets can
 * adapt. Bars finds the visible bars in the panel anew at each use, and HeightOf makes bars under
 * different heads comparable.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class BarRoomTests : PlayedBattle
{
    /// <summary>
    /// The least distance in height, in units of the interface, at which two bars count as apart.
    /// </summary>
    private const float HeightOfABar = 45;

    /// <summary>Heroes who stand in one spot can be told apart by their bars, and the player's own stays at his head.</summary>
    [Fact]
    public void Bars_of_a_crowd_part()
    {
        Begin();
        // Taken before the crowd gathers, to show later that the others gave way and not the
        // player's own bar.
        float own = Bars.Single(IsOwn).AnchoredPosition.Y;
        HeroEntity[] friends = [.. BattleScene.instance.AllHeroEntities.Where(hero => hero != Hero && hero.Camp == Hero.Camp)];
        foreach (HeroEntity friend in friends) friend.Transmit(Hero.LogicPos);
        RunFrames(60);
        float[] heights = [.. Bars.Select(HeightOf).Order()];
        // The player's bar and those of two friends. Sorting the heights makes neighbours of the
        // closest ones, so comparing adjacent pairs is enough.
        Assert.Equal(3, heights.Length);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > HeightOfABar, string.Join(' ', heights)));
        Assert.Equal(own, Bars.Single(IsOwn).AnchoredPosition.Y);
        Assert.True(Bars.Single(IsOwn).Node.Need("Own/arrow").ActiveInTree);
    }

    [Fact]
    public void Pets_make_room_in_a_crowd_and_come_back_after_it()
    {
        Begin();
        HeroEntity[] rivals = [.. BattleScene.instance.AllHeroEntities.Where(hero => hero.Camp != Hero.Camp)];
        // Distinct sizes of the pets. Assert.Single on the result also demands that they have one
        // size in common.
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
        // Two full turns of 120 steps on an ellipse, 1000 to the side and 1300 in depth.
        for (int i = 0; i < 240; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 120);
            rival.Transmit(Hero.LogicPos + new SVector3((int)(cos * 1000), 0, (int)(sin * 1300)));
            RunFrames(1);
            // The first steps are left out, as the bar still has to find its place. A moment
            // without a visible rival bar is allowed, but overlapping is not.
            if (i > 30 && Bars.SingleOrDefault(bar => !IsOwn(bar)) is { } bar)
                Assert.True(MathF.Abs(HeightOf(bar) - HeightOf(Bars.Single(IsOwn))) > HeightOfABar, $"at step {i}");
        }
    }

    /// <summary>A friend walks over the whole picture: below the map, behind the buttons, along the edges.</summary>
    [Fact]
    public void A_bar_is_seen_whole_or_not_at_all()
    {
        Begin();
        HeroEntity[] friends = [.. BattleScene.instance.AllHeroEntities.Where(hero => hero != Hero && hero.Camp == Hero.Camp)];
        Hero.Transmit(new SVector3(-20000, 0, 0));
        // The areas of the display that a bar may not touch. They are measured once, since they
        // stay put while the friends walk.
        Area[] display = [.. new[] { Part(PanelId.Minimap, "map"), Part(PanelId.Minimap, "btn_attack"), Part(PanelId.Minimap, "btn_gather"), Part(PanelId.Score, "board"), Part(PanelId.Controls, "TopRightParent/btn_set"), Part(PanelId.Controls, "SkillParent/SkillBtn0"), Part(PanelId.Controls, "SkillParent/SkillBtn3") }.Select(AreaOf)];
        int shown = 0;
        // 13 columns by 12 rows make 156 places around the hero. The friends stand 300 apart, so
        // their bars also have to avoid each other there.
        for (int x = -9000; x <= 9000; x += 1500)
        {
            for (int z = -5000; z <= 6000; z += 1000)
            {
                for (int i = 0; i < friends.Length; i++) friends[i].Transmit(Hero.LogicPos + new SVector3(x + i * 300, 0, z));
                // Gives a bar time to move or fade before it is judged.
                RunFrames(12);
                foreach (Rect bar in Bars.Where(static bar => !IsOwn(bar)))
                {
                    shown++;
                    foreach (Area part in new[] { "HpBar", "Level", "HpBar/txt_blood" }.Select(bar.Node.Need).Where(part => part.ActiveInTree).Select(AreaOf))
                    {
                        Assert.True(new Area(Vector2.Zero, Screen.Size).Contains(part), $"cut at {x}, {z}");
                        Assert.All(display, cover => Assert.False(cover.Overlaps(part), $"covered at {x}, {z}"));
                    }
                }
            }
        }
        // A bar that is hidden passes the checks above. This count keeps the test from succeeding
        // just because hardly any bar was shown.
        Assert.True(shown > 120, $"only {shown} were there");
    }

    /// <summary>
    /// A bar is shifted within its head, and the head within the panel, so the height on the
    /// display is the sum of both.
    /// </summary>
    private static float HeightOf(Rect bar) => bar.Node.Parent!.Rect!.AnchoredPosition.Y + bar.AnchoredPosition.Y;

    /// <summary>
    /// Faded-out bars and those without a visible nickname are left out, so that the bars of heroes
    /// remain.
    /// </summary>
    private static Rect[] Bars =>
    [
        .. PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.Children.Select(head => head.Find<CanvasGroup>("BloodBar"))
            .Where(bar => bar is { Alpha: > 0 } && bar.Node.Need("txt_nickname").Active).Select(bar => bar!.Rect),
    ];

    private static bool IsOwn(Rect bar) => bar.Node.Need("Own").Active;
}
