/*
 * Checks that the minimap follows the battle, by changing entities, dispatching signals or tapping
 * order buttons and then reading the nodes of the panel. A death, a hiding or a dispatched signal
 * is read back at once, while taps need a few frames to take effect. Icons are found by position:
 * those of the players count from 1, so the hero at index 4 has the node player5.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class MinimapTests : PlayedBattle
{
    /// <summary>Everybody sees his own side in blue at the left.</summary>
    [Theory]
    [InlineData(1001, 1)]
    [InlineData(1004, -1)]
    public void The_own_side_is_blue_and_at_the_left(int uid, int turn)
    {
        Begin(uid);
        Node map = Part(PanelId.Minimap, "map");
        Vector2 size = map.Rect!.Size;
        Map field = BattleScene.instance.BattleMap;
        int index = BattleScene.instance.AllHeroEntities.IndexOf(Hero);
        Node own = map.Need($"Player/player{index + 1}");

        Hero.SetLogicPos(new SVector3(field.width / 4, 0, -field.height / 4));
        // The map is turned by half a circle for player 1004, so both coordinates change sign. On
        // a map of 200 by 100 the icon stands at (50, -25) for 1001 and at (-50, 25) for 1004.
        Assert.Equal(new Vector2(turn * size.X / 4, -turn * size.Y / 4), own.Rect!.AnchoredPosition);
        Hero.SetForward(new SVector3(1000, 0, 0), true);
        Hero.SetLogicPos(Hero.BornPos);
        Assert.True(own.Rect.AnchoredPosition.X < 0);
        // The heading set before the move home still holds, and the turned map puts it half a
        // circle further: 270 becomes 90.
        Assert.Equal(turn > 0 ? 270 : 90, own.LocalEuler.Z, 0.01f);

        // The spring that heals him lies at home, the one that burns him at the other end.
        Assert.True(map.Need("spring_own").Rect!.AnchoredPosition.X < -size.X / 3);
        Assert.True(map.Need("spring_other").Rect!.AnchoredPosition.X > size.X / 3);

        Assert.EndsWith("fighting_ui_gplayer.png", own.Need<Image>("image").Sprite!.Name);
        Assert.EndsWith("map_base_01.png", map.Need<Image>("BlueCamp/img_mainTower/image").Sprite!.Name);
        Assert.EndsWith("map_base_02.png", map.Need<Image>("RedCamp/img_mainTower/image").Sprite!.Name);
        // The home is looked up by the hero's camp, yet its health is read under BlueCamp for both
        // players: that node stands for the own side, whichever camp it is.
        MainBaseEntity home = BattleScene.instance.GetBattleCamp(Hero.Camp)!.MainTowerEntity!;
        home.UnitAttr.SetValue(EAttrType.Hp, home.UnitAttr.GetValue(EAttrType.HpLimit) / 4);
        Assert.Equal(0.25f, map.Need<Image>("BlueCamp/img_mainTower/image").Fill, 0.001f);
    }

    [Fact]
    public void A_hidden_enemy_leaves_the_map_and_a_hidden_friend_stays()
    {
        Begin();
        List<HeroEntity> heroes = BattleScene.instance.AllHeroEntities;
        Node Icon(int hero) => Part(PanelId.Minimap, $"map/Player/player{hero + 1}");
        heroes[1].HideModel();
        heroes[4].HideModel();
        Assert.Equal((true, false), (Icon(1).Active, Icon(4).Active));
        heroes[4].ShowModel();
        Assert.True(Icon(4).Active);
        heroes[4].Die(null);
        Assert.False(Icon(4).Active);
        // A friend looks into the bush in which he lies.
        heroes[4].HideModel();
        heroes[4].ShowModel();
        Assert.False(Icon(4).Active);
        heroes[4].Reborn();
        Assert.True(Icon(4).Active);
        heroes[4].Die(null);
        // Being hidden while dead has to be remembered. Reborn brings the icon back above, where
        // ShowModel came last, but not here.
        heroes[4].HideModel();
        heroes[4].Reborn();
        Assert.False(Icon(4).Active);
    }

    /// <summary>A friend may walk into the bush in which he has fallen; and he may stand up before anybody looks there.</summary>
    [Fact]
    public void A_rival_is_on_the_map_while_he_lives_and_is_seen_whichever_comes_first()
    {
        Begin();
        int place = BattleScene.instance.AllHeroEntities.FindIndex(hero => hero.Camp != Hero.Camp);
        HeroEntity rival = BattleScene.instance.AllHeroEntities[place];
        Node icon = Part(PanelId.Minimap, $"map/Player/player{place + 1}");
        // Each step starts from the state the last one left, so their order matters. The icon
        // needs a rival both alive and seen: ShowModel on a dead one changes nothing, and Revive
        // then brings the icon back by itself.
        foreach ((Action act, bool isShown) in ((Action, bool)[])
        [
            (rival.ShowModel, true), (() => rival.Die(null), false), (rival.HideModel, false), (rival.ShowModel, false), (rival.Revive, true), (rival.HideModel, false),
        ])
        {
            act();
            Assert.Equal(isShown, icon.Active);
        }
    }

    [Fact]
    public void A_fallen_tower_is_crossed_out_and_the_others_are_not()
    {
        Begin();
        Node map = Part(PanelId.Minimap, "map");
        // Counts over the whole map, so a cross on a second tower would make the result 2 and
        // fail.
        int Ruins() => map.GetAll<Image>().Count(image => image.Node.Name == "fallen");
        Assert.Equal(0, Ruins());
        BattleScene.instance.GetEntitiesByUnitType([EUnitType.ETower]).First().Die(null);
        Assert.Equal(1, Ruins());
    }

    [Fact]
    public void An_order_marks_the_place_and_all_three_buttons_wait()
    {
        Begin(writesDown: false);
        Tap(Part(PanelId.Minimap, "btn_attack"));
        RunFrames(4);
        Assert.True(Part(PanelId.Minimap, "map/OrderCamp/InputAttack1").Active);
        // The wait is read from a button that was not tapped, since all share it. Four frames in,
        // its fill has hardly dropped from 1.
        Assert.InRange(Part(PanelId.Minimap, "btn_gather/image").Need<Image>().Fill, 0.8f, 1);

        // A tap during the wait is swallowed and leaves no mark.
        Tap(Part(PanelId.Minimap, "btn_gather"));
        RunFrames(4);
        Assert.False(Part(PanelId.Minimap, "map/OrderCamp/InputGather1").Active);

        // By now 68 frames have passed since the first tap, enough for both its mark and the wait
        // to end.
        RunFrames(60);
        Assert.False(Part(PanelId.Minimap, "map/OrderCamp/InputAttack1").Active);
        Tap(Part(PanelId.Minimap, "btn_gather"));
        RunFrames(4);
        Assert.True(Part(PanelId.Minimap, "map/OrderCamp/InputGather1").Active);
    }

    /// <summary>The wait after his own order must not end that after his answer.</summary>
    [Fact]
    public void Whoever_answers_an_order_waits_for_the_whole_time_again()
    {
        Begin(writesDown: false);
        Node waiting = Part(PanelId.Minimap, "btn_gather/image"), mark = Part(PanelId.Minimap, "map/OrderCamp/InputGather1");
        Tap(Part(PanelId.Minimap, "btn_attack"));
        RunFrames(40);
        // The answer comes 40 frames into the first wait and starts it anew. Another 30 frames
        // later the first wait would be over, yet the fill is still about half and the next tap
        // leaves no mark.
        InputSys.instance.ReqOrderCamp(3);
        RunFrames(30);
        Assert.InRange(waiting.Need<Image>().Fill, 0.4f, 0.6f);
        Tap(Part(PanelId.Minimap, "btn_gather"));
        RunFrames(4);
        Assert.False(mark.Active);
    }

    [Fact]
    public void A_fallen_monster_is_grey_and_counts_its_last_seconds()
    {
        Begin();
        BaseEntity monster = BattleScene.instance.GetEntitiesByUnitType([EUnitType.EWild])[2];
        // The icon is matched by index, so the icons have to stand in the same order as the wild
        // units of the scene.
        Node icon = Part(PanelId.Minimap, "map/Wild").Children[2], time = icon.Need("text");
        monster.Die(null);
        Assert.Equal(0.5f, icon.Need<Image>().Color.R);
        // The time left is in milliseconds and is cut down to whole seconds: 999 shows as 0, not
        // 1. At 12 seconds the text is still hidden, which null stands for.
        foreach ((int left, string? shown) in new[] { (12_000, (string?)null), (10_000, "10"), (999, "0") })
        {
            monster.SignalSet.OnReviveCountDownSignal.Dispatch(monster, left, 60_000);
            Assert.Equal(shown, time.Active ? time.Need<Text>().text : null);
        }
        // The last count left a 0 standing, so the return itself has to hide the text and restore
        // the colour.
        monster.Reborn();
        Assert.Equal((1, false), (icon.Need<Image>().Color.R, time.Active));
    }

    [Fact]
    public void A_portal_warns_until_the_last_traveller_has_left_its_partner()
    {
        Begin();
        // Sorted by x and then z to match the order of the portal icons on the map, because the
        // index found here picks the icon.
        List<BaseArea> portals = [.. BattleScene.instance.GetAreasByType(EAreaType.EPortal).OrderBy(it => it.LogicPos.x).ThenBy(it => it.LogicPos.z)];
        AreaPortal entrance = (AreaPortal)portals[0];
        // Partners share a PortalDataId, and the warning stands at the partner, not at the
        // entrance.
        int exit = portals.FindIndex(it => it != entrance && ((AreaPortal)it).PortalDataId == entrance.PortalDataId);
        Node warning = Part(PanelId.Minimap, "map/Portal").Children[exit].Need("zhongyangkongzhi_cs_01");
        List<HeroEntity> heroes = BattleScene.instance.AllHeroEntities;
        // Two travellers are under way, so the first one leaving must not switch off the warning
        // that still holds for the second.
        for (int i = 0; i < 2; i++) entrance.SignalSet.OnPortalTransmit50PercentSignal.Dispatch(entrance, heroes[i]);
        heroes[0].SignalSet.OnLeavePortalSignal.Dispatch(heroes[0], entrance);
        Assert.True(warning.Active);
        heroes[1].SignalSet.OnLeavePortalSignal.Dispatch(heroes[1], entrance);
        Assert.False(warning.Active);
    }

    /// <summary>He lies there until he is back at home, and nobody comes out.</summary>
    [Fact]
    public void Whoever_falls_in_a_portal_is_expected_no_longer()
    {
        Begin(writesDown: false);
        Hero.Transmit(BattleScene.instance.GetAreasByType(EAreaType.EPortal)[0].LogicPos);
        RunFrames(40);
        Assert.Equal((1, 1), (Count(PanelId.Minimap, "zhongyangkongzhi_cs_01"), Count(PanelId.LifeBars, "PortalProgress")));
        // Death alone has to clear the warning on the map and the progress sign among the life
        // bars, with no leave signal dispatched here and no frame run.
        Hero.Die(null);
        Assert.Equal((0, 0), (Count(PanelId.Minimap, "zhongyangkongzhi_cs_01"), Count(PanelId.LifeBars, "PortalProgress")));

        // Searches the whole panel by node name, so a sign is counted whichever portal it stands
        // at.
        static int Count(int panel, string sign) => PanelManager.Inst.GetPanel(panel)!.Root!.GetAll<Rect>().Count(part => part.Node.Name == sign);
    }
}
