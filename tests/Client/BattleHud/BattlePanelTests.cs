/*
 * Plays battles through the interface: keys, mouse and touches go in, and the tests check the
 * requests sent, the buttons, cards and dialogs, and the hero himself. Begin starts a battle and
 * RunFrames moves it on, so many frame counts are tied to delays in the interface. By default the
 * player's wishes are merely kept, and TakeRequests hands them over and empties the list. Tests in
 * which the battle has to carry them out pass writesDown: false. A duel starts through BeginDuel.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class BattlePanelTests : PlayedBattle
{
    /// <summary>
    /// Angles run clockwise from straight ahead, so right is 90 and left is -90.
    /// </summary>
    private static readonly (Key Key, Vector2 Push, int Angle)[] _ways =
        [(Key.W, Vector2.UnitY, 0), (Key.D, Vector2.UnitX, 90), (Key.S, -Vector2.UnitY, 180), (Key.A, -Vector2.UnitX, -90)];

    [Fact]
    public void Keys_and_the_left_stick_lead_the_hero()
    {
        Begin();
        Vector2 stick = PlaceOf(Part(PanelId.Controls, "MoveJoystick"));
        foreach ((Key key, Vector2 push, int angle) in _ways)
        {
            Input.KeyDown(key);
            // No frame runs between key and check: the request has to leave with the key itself.
            Assert.Contains(TakeRequests(), request => request.Act == InputType.Move && request.Arg1 == angle);
            Input.KeyUp(key);
            Assert.Equal(InputType.MoveEnd, TakeRequests()[^1].Act);

            Press(stick);
            Drag(stick + push * 60);
            Assert.Contains(TakeRequests(), request => request.Act == InputType.Move && request.Arg1 == angle);
            Release(stick);
            Assert.Equal(InputType.MoveEnd, TakeRequests()[^1].Act);
        }
    }

    /// <summary>Here it never comes, as over a lost line.</summary>
    [Fact]
    public void Hero_and_button_answer_before_the_battle_does()
    {
        Begin();
        Node model = Hero.View.transform!;
        Vector3 before = model.Forward;
        Input.KeyDown(Key.D);
        // The wish is never confirmed. The model first turns by 90 degrees on its own, so the
        // product of the directions is 0, and later gives up and turns back, which makes it 1.
        RunFrames(5);
        Input.KeyUp(Key.D);
        Assert.Equal(0, Vector3.Dot(before, model.Forward), 0.05f);
        RunFrames(30);
        Assert.Equal(1, Vector3.Dot(before, model.Forward), 0.05f);

        Image dark = Part(PanelId.Controls, "SkillParent/SkillBtn1/mask").Need<Image>();
        Cast(Key.Q);
        RunFrames(1);
        // The button likewise darkens at once and clears again when no cast follows.
        Assert.Equal(1, dark.Fill);
        RunFrames(20);
        Assert.Equal(0, dark.Fill);
    }

    [Fact]
    public void Whoever_aims_at_nobody_reads_why_nothing_happens()
    {
        const int NeedsTarget = 10002;
        Begin();
        // Puts a skill that needs a target into the slot of the R key while no rival is near.
        Hero.UnitSkill.AddSkill(UnitSkill.BattleSkillSlot, SkillManager.Inst.CreateSkill(Hero, TableBattleTool.GetSkillInfoDataById(NeedsTarget)!));
        Cast(Key.R);
        Assert.DoesNotContain(TakeRequests(), request => request.Act == InputType.Skill03);
        Text refusal = Part(PanelId.Controls, "refusal").Need<Text>();
        Assert.Equal((AnalysisInTranslate.GetTableInTranslate(2528), 1), (refusal.text, refusal.Color.A));
        // The refusal has to fade by itself.
        RunFrames(200);
        Assert.Equal(0, refusal.Color.A);
    }

    /// <summary>The field that cancels lies on the ground where the rival often stands.</summary>
    [Fact]
    public void A_struck_key_casts_also_where_a_finger_would_cancel()
    {
        Begin();
        Node cancel = Part(PanelId.Controls, "CancelSkill");
        Strike(frames: 2);
        Assert.Contains(TakeRequests(), request => request.Act == InputType.Skill01);
        Strike(frames: 10);
        Assert.Contains(TakeRequests(), request => request.Act == InputType.Skill01);

        void Strike(int frames)
        {
            // The mouse starts 20 to the left of the field's middle and moves 30 to the right, so
            // it lies over the field when the key is let go. With a finger that would cancel the
            // skill.
            Input.Mouse = PlaceOf(cancel) - new Vector2(20, 0);
            Input.KeyDown(Key.Q);
            RunFrames(2);
            Input.Mouse += new Vector2(30, 0);
            RunFrames(frames);
            Input.KeyUp(Key.Q);
            RunFrames(3);
        }
    }

    [Theory]
    [InlineData(200, 1)]
    [InlineData(1000, 0)]
    public void A_skill_struck_shortly_before_it_is_free_is_cast_then(int tooEarly, int casts)
    {
        Begin();
        BaseSkillCtrl skill = Hero.UnitSkill.GetSkill(1)!;
        skill.EnterSkillCooling();
        // Takes off all but tooEarly milliseconds of the cooling. A press 200 ms too early is
        // remembered until the skill is free, one 1000 ms too early is forgotten.
        skill.ReduceSkillCoolTemp(skill.SkillCooling - tooEarly);
        Cast(Key.Q);
        // Ends as soon as the skill is free, and after 30 frames at the latest.
        for (int frame = 0; frame < 30 && skill.IsCooling; frame++) RunFrames(1);
        Assert.Equal(casts, TakeRequests().Count(request => request.Act == InputType.Skill01));
    }

    /// <summary>
    /// A short strike: two frames down, then three for the release to take effect. Requests are
    /// left for the caller to take.
    /// </summary>
    private static void Cast(Key key)
    {
        Input.KeyDown(key);
        RunFrames(2);
        Input.KeyUp(key);
        RunFrames(3);
    }

    /// <summary>But none that lies below a dialog.</summary>
    [Fact]
    public void Keys_press_the_buttons_that_they_are_written_on()
    {
        Begin();
        Assert.Contains(Tap(Key.Q), request => request.Act == InputType.Skill01);
        // Offers three cards, so that the key 2 has a second card to choose.
        Hero.SignalSet.OnShowPassiveSkillSignal.Dispatch([.. SqliteHelper.DB.GetTable<Skillbattleground>().Take(3)]);
        RunFrames(2);
        Assert.Contains(Tap(Key.Two), request => request.Act == InputType.Passive02);
        PanelManager.Inst.OpenPanel(PanelId.Settings);
        Assert.Empty(Tap(Key.Q));

        OperateData[] Tap(Key key)
        {
            Cast(key);
            return TakeRequests();
        }
    }

    /// <summary>What is first seen in the middle of a battle comes late: the first cards of a pupil were empty.</summary>
    [Fact]
    public void No_card_waits_for_its_picture()
    {
        RecordingDevice device = new();
        Painter.Use(device);
        Begin();
        Painter.Prepare(Scenes.Active);
        // Nothing may be finished in the background between the two drawings, or the hurried one
        // wouldn't show what was missing.
        Background.IsStepped = false;
        EntitySignalSet signals = Hero.SignalSet;
        Show(signals.OnShowPassiveSkillSignal, signals.OnHidePassiveSkillSignal);
        Show(signals.OnShowBattleSkillSignal, signals.OnHideBattleSkillSignal);
        Show(signals.OnShowReinforceSkillSignal, signals.OnHideReinforceSkillSignal);

        // Goes through a whole table, three rows to an offer, so that the picture of each row is
        // looked at once.
        void Show<T>(Signal<List<T>> show, Signal hide) where T : class, ITableRow, new()
        {
            foreach (T[] rows in SqliteHelper.DB.GetTable<T>().Chunk(3))
            {
                show.Dispatch([.. rows]);
                // The hurried drawing comes first. If a picture weren't ready, it would have fewer
                // corners than the patient one.
                int atOnce = CountCorners(isInHurry: true);
                Assert.Equal(CountCorners(isInHurry: false), atOnce);
                hide.Dispatch();
            }
        }

        int CountCorners(bool isInHurry)
        {
            Painter.IsInHurry = isInHurry;
            // The device collects batches from one drawing to the next, so the old ones have to go
            // before counting.
            device.Batches.Clear();
            Painter.DrawScene();
            return device.Batches.Sum(batch => batch.Vertices.Length);
        }
    }

    [Fact]
    public void A_module_can_give_a_pupil_his_buttons_back()
    {
        Begin();
        Panel_Battle panel = (Panel_Battle)PanelManager.Inst.GetPanel(PanelId.Controls)!;
        Node book = Part(PanelId.Controls, "TopRightParent/btn_book");
        panel.HideTopRightParent();
        Assert.False(book.ActiveInTree);
        panel.ShowTopRightParent();
        Assert.True(book.ActiveInTree);
    }

    /// <summary>And does nothing to what lies below them, however short the press.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void Escape_closes_the_details_of_the_battle(int frames)
    {
        Begin();
        // The details are opened by their button, so that the Escape key below is the first key
        // pressed.
        Tap(Part(PanelId.Controls, "TopRightParent/btn_book"));
        RunFrames(20);
        Assert.True(Battle.WidgetBattleDetail!.IsOpen);
        Input.KeyDown(Key.Escape);
        RunFrames(frames);
        Input.KeyUp(Key.Escape);
        RunFrames(20);
        Assert.False(Battle.WidgetBattleDetail!.IsOpen);
        // Escape must not reach the panels below as well. A panel that was never created yields
        // null and passes.
        Assert.All([PanelId.Emotes, PanelId.Settings], panel => Assert.NotEqual(true, PanelManager.Inst.GetPanel(panel)?.IsActive));
    }

    [Theory]
    [InlineData(3, true, false)]
    [InlineData(60, false, false)]
    [InlineData(3, true, true)]
    public void The_details_of_the_battle_stay_after_a_tap_and_go_with_a_held_key(int frames, bool stay, bool isStriking)
    {
        Begin();
        // Holding the attack key at the same time must not change how Tab is understood.
        if (isStriking) Input.KeyDown(Key.Space);
        // What is first seen in the middle of a battle comes a moment late.
        Assert.Equal(6, Battle.WidgetBattleDetail!.Transform.GetAll<Image>(includeInactive: true).Count(static image => image is { Node.Name: "img_heroHead", Sprite: not null }));
        Input.KeyDown(Key.Tab);
        // Three frames make a tap, which leaves the details open. After 60 the key counts as held,
        // and letting go closes them.
        RunFrames(frames);
        Assert.True(Battle.WidgetBattleDetail!.IsOpen);
        Input.KeyUp(Key.Tab);
        RunFrames(20);
        Assert.Equal(stay, Battle.WidgetBattleDetail!.IsOpen);
    }

    [Fact]
    public void Tab_closes_the_details_of_the_battle_however_soon_it_is_struck_again()
    {
        Begin();
        // Two strikes follow each other directly, five frames apiece: the first opens, the second
        // closes.
        foreach (bool isOpen in (bool[])[true, false])
        {
            Cast(Key.Tab);
            Assert.Equal(isOpen, Battle.WidgetBattleDetail!.IsOpen);
        }
    }

    [Fact]
    public void The_details_of_a_duel_close_when_the_fight_begins()
    {
        BeginDuel();
        Tap(Part(PanelId.Controls, "TopRightParent/btn_book"));
        // The preparation is still running after 200 frames and over after 400. The details have
        // to go without a press.
        RunFrames(200);
        Assert.True(Battle.WidgetBattleDetail!.IsOpen);
        RunFrames(200);
        Assert.False(Battle.WidgetBattleDetail!.IsOpen);
    }

    [Fact]
    public void A_duel_shows_where_the_point_is_taken_as_soon_as_it_can_be()
    {
        BeginDuel();
        // The ring already exists but is inactive, so an ordinary search would miss it.
        Node ring = Battle.MapRoot.GetAll<CaptureRing>(includeInactive: true).Single().Node;
        Assert.False(ring.ActiveInTree);
        RunFrames(310);
        Assert.True(ring.ActiveInTree);
    }

    [Fact]
    public void A_duel_says_one_thing_at_a_time_and_shows_no_empty_bar()
    {
        BeginDuel();
        HashSet<string> said = [];
        Node[] messages = [.. PanelManager.Inst.GetPanel(PanelId.Duel)!.Root!.Children.Where(part => part.Name.StartsWith("call_")), Part(PanelId.Duel, "TipParent/Tip1"), Part(PanelId.Duel, "TipParent/Tip2")];
        // 420 frames reach from the first hint past the start of the fight, so the whole sequence
        // of messages is watched.
        for (int frame = 0; frame < 420; frame++)
        {
            RunFrames(1);
            string[] now = [.. messages.Where(message => message.ActiveInTree).Select(message => message.Name)];
            Assert.True(now.Length < 2, string.Join(' ', now));
            said.UnionWith(now);
            // The bar may be visible exactly while it has something to show.
            Assert.Equal(Part(PanelId.Duel, "Middle/MachineProgress").ActiveInTree, Part(PanelId.Duel, "Middle/MachineProgress").Need<Slider>().Value > 0);
        }
        // Ordinal order puts capitals before small letters, hence the tips come first.
        Assert.Equal(["Tip1", "Tip2", "call_go", "call_round_1"], said.Order(StringComparer.Ordinal));
    }

    /// <summary>When the barriers fall chance picks, however long the card has been open.</summary>
    [Fact]
    public void The_cards_of_a_duel_tell_how_many_follow_and_promise_no_time_that_the_barriers_do_not_leave()
    {
        BeginDuel();
        Node cards = Part(PanelId.Controls, "PassiveSkillParent");
        (int elapsed, int total) = (0, 0);
        ((Mode1v1GameCore)Battle.GameSystem!.GetGameCore(EGameCore.E1v1)!).SignalSet.OnCountDownProgress.AddListener((now, all) => (elapsed, total) = (now, all));
        RunFrames(110);
        Assert.Contains("3", cards.Need<Text>("title").text);
        // Chooses directly in the battle, without the tap and its delay. The number in the title
        // has to fall from 3 to 1 as cards are taken.
        Hero.UnitSkill.SelectPassiveSkill(0);
        RunFrames(150);
        Hero.UnitSkill.SelectPassiveSkill(0);
        RunFrames(20);
        Assert.Contains("1", cards.Need<Text>("title").text);
        // The mask may promise no more than the countdown leaves, with 100 ms to spare. If 4000 ms
        // are left, the fill may be at most 0.41 of ten seconds.
        Assert.InRange(cards.GetAll<SkillOption>()[0].skillMask.Fill, 0.01f, (total - elapsed + 100) / 10000f);
    }

    /// <summary>His wish may have been on its way so long that the cards were given back to him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_whoever_has_not_chosen_in_time_is_told_that_a_card_was_drawn_for_him(bool chooses)
    {
        Begin();
        Hero.UnitSkill.OnLevelUp(1, 2);
        RunFrames(5);
        if (chooses)
        {
            Tap(Part(PanelId.Controls, "PassiveSkillParent").GetAll<SkillOption>()[0].btn.Node);
            // The tap alone isn't carried out here. The choice that follows 50 frames later plays
            // the part of a confirmation that arrives late.
            RunFrames(50);
            Hero.UnitSkill.SelectPassiveSkill(0);
        }
        Assert.Equal(chooses ? 0 : 1, CountDrawnCards(frames: 210));
    }

    /// <summary>There the first card's time runs out in the preparation. All others go when the fight begins, one right after another.</summary>
    [Fact]
    public void A_duel_does_not_tell_of_each_card_that_is_drawn_when_its_fight_begins()
    {
        BeginDuel();
        // The frames cover both the card that runs out in the preparation and those drawn together
        // at the start of the fight, yet one message is allowed.
        Assert.Equal(1, CountDrawnCards(frames: 420));
        Assert.False(((Panel_Battle)PanelManager.Inst.GetPanel(PanelId.Controls)!).IsOffering);
    }

    /// <summary>How often the player is told of one.</summary>
    private static int CountDrawnCards(int frames)
    {
        // A message stays for many frames. Collecting the text objects in a set counts it once.
        HashSet<Text> told = [];
        for (int frame = 0; frame < frames; frame++)
        {
            RunFrames(1);
            told.UnionWith(Battle.WidgetTips!.Transform.GetAll<Text>().Where(text => text.text == AnalysisInTranslate.GetTableInTranslate(2548)));
        }
        return told.Count;
    }

    /// <summary>
    /// Loads a local duel with a fixed seed, in which the player takes the part of the first one
    /// listed.
    /// </summary>
    private static void BeginDuel() => Begin(() =>
    {
        BattleStart start = ScriptedBattle.OneAgainstOne(seed: 1);
        Battle.Load(bLocal: true, EBattleMode.EServer1v1, start with { UserId = start.PlayerInfos[0].Uid });
    });

    /// <summary>Each of its blows is over before anybody could drag anything.</summary>
    [Fact]
    public void Whoever_holds_the_key_of_the_attack_is_not_offered_to_cancel_it()
    {
        Begin();
        CanvasGroup cancel = Part(PanelId.Controls, "CancelSkill").Need<CanvasGroup>();
        Input.KeyDown(Key.Space);
        // 1.6 seconds with the key held, long enough for the field to appear if it were going to.
        for (int frame = 0; frame < 100; frame++)
        {
            RunFrames(1, 0.016f);
            Assert.Equal(0, cancel.Alpha);
        }
        Input.KeyUp(Key.Space);
        Assert.Contains(TakeRequests(), request => request.Act == InputType.Attack);

        // The same attack held by a finger on its button does offer the field.
        Press(PlaceOf(Part(PanelId.Controls, "SkillParent/SkillBtn0")));
        RunFrames(10);
        Assert.Equal(1, cancel.Alpha);
        // Lets go over the field, so that this press ends without an attack.
        Release(PlaceOf(cancel.Node));
    }

    /// <summary>His own base stands right before the place where he was born, and the edge of the map behind it.</summary>
    [Theory]
    [InlineData(Key.D, true)]
    [InlineData(Key.A, false)]
    public void Whoever_only_pushes_ahead_gets_round_a_thing_but_not_along_a_wall(Key key, bool getsOn)
    {
        Begin(writesDown: false);
        SVector3 start = Hero.LogicPos;
        Input.KeyDown(key);
        RunFrames(200);
        Input.KeyUp(key);
        // 14000 is 14 metres on the ground. To the right the hero has to get past the base and go
        // on. To the left the edge stops him.
        Assert.Equal(getsOn, (Hero.LogicPos - start).magnitudeXz > 14000);
        // He must not slide along the edge either: sideways he may stray by one metre at most.
        if (!getsOn) Assert.InRange(Hero.LogicPos.z, start.z - 1000, start.z + 1000);
    }

    /// <summary>The ground under a tower ends in steps: whoever comes from a corner walks into a nook.</summary>
    [Theory]
    [InlineData(Key.W, Key.D, 1, 1)]
    [InlineData(Key.S, Key.A, -1, -1)]
    public void Whoever_pushes_into_a_nook_gets_out_of_it(Key key, Key other, int x, int z)
    {
        Begin(writesDown: false);
        SVector3 tower = BattleScene.instance.GetBattleCamp(Hero.Camp)!.TowerEntities[0].LogicPos;
        // Starts 3000 before the tower on both axes, on the diagonal along which he then pushes.
        Hero.SetLogicPos(tower - new SVector3(x, 0, z) * 3000);
        Input.KeyDown(key);
        Input.KeyDown(other);
        RunFrames(100);
        // This product measures progress along the diagonal. It starts at -6000, so 4000 means
        // that he has left the tower behind him.
        Assert.InRange(SVector3.Dot(Hero.LogicPos - tower, new SVector3(x, 0, z)), 4000, int.MaxValue);
    }

    /// <summary>His turn is heard of when he has gone on.</summary>
    [Fact]
    public void Over_a_slow_line_nobody_stands_before_what_he_can_walk_round()
    {
        const int delay = 200, eachWay = delay / 2;
        Begin(() => Battle.Load(bLocal: true, EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(1)), new SlowLine { Now = delay });
        // 100 ms each way make up the 200 ms that the slow line is set to.
        Battle.LocalNet.Delays = new BattleDelays { UplinkDelayMin = eachWay, UplinkDelayMax = eachWay, DownlinkDelayMin = eachWay, DownlinkDelayMax = eachWay };
        Hero.SetLogicPos(BattleScene.instance.GetBattleCamp(Hero.Camp)!.TowerEntities[0].LogicPos - new SVector3(0, 0, 5000));
        Input.KeyDown(Key.W);
        // Lets the first request make its way there and back, since standing still is forbidden
        // from here on.
        RunFrames(10);
        for (int frame = 0; frame < 40; frame++)
        {
            SVector3 before = Hero.LogicPos;
            RunFrames(1);
            Assert.NotEqual(before, Hero.LogicPos);
        }
    }

    [Theory]
    [InlineData(0, 1, 0, 1000)]
    [InlineData(0.5f, 0, 90, 500)]
    [InlineData(-0.5f, -0.5f, -135, 707)]
    public void A_skill_goes_where_its_button_is_dragged(float x, float y, int angle, int range)
    {
        Begin();
        Node button = Part(PanelId.Controls, "SkillParent/SkillBtn4"), stick = Part(PanelId.Controls, "SkillParent/SkillJoystick");
        Press(PlaceOf(button));
        Assert.True(stick.Active);
        // The push is a share of the stick's radius. (-0.5, -0.5) has a length of 0.707, which
        // gives a range of 707 at -135 degrees.
        Vector2 aim = PlaceOf(stick) + new Vector2(x, y) * stick.Need<SkillJoystick>().Radius;
        Drag(aim);
        Node mark = Hero.View.transform!.Need("SkillArea/InnerCircle");
        Vector3 way = mark.Position - Hero.View.transform!.Position;
        Assert.True(mark.ActiveInTree);
        // The range is in thousandths of the skill's distance, and that is in millimetres, hence
        // the million. Range 500 of a distance of 6000 is 3 metres.
        Assert.Equal(range * Hero.UnitSkill.GetSkill(4)!.SkillDistance / 1_000_000f, way.Length(), 0.05f);

        Release(aim);

        OperateData cast = Assert.Single(TakeRequests(), request => request.Act == InputType.Skill04);
        Assert.Equal((angle, range), (cast.Arg1, cast.Arg2));
        Assert.False(stick.Active);
        Assert.False(mark.Active);
    }

    [Fact]
    public void While_the_key_of_a_skill_is_held_the_mouse_points_at_its_place()
    {
        Begin();
        Input.KeyDown(Key.F);
        RunFrames(2);
        Node hero = Hero.View.transform!;
        // Goes the opposite way to the aim: a place on the ground is turned into a share of the
        // display and then into a mouse position. The mark has to land on that place again.
        Vector3 place = hero.Position + new Vector3(1, 0, 1.5f), seen = Scenes.Need<SkillArea>("ChaseCamera").sceneCamera!.WorldToViewport(place);
        Input.Mouse = new Vector2(seen.X, seen.Y) * Screen.Size;
        RunFrames(3);
        Assert.Equal(0, Vector3.Distance(place, hero.Need("SkillArea/InnerCircle").Position), 0.05f);
        Input.KeyUp(Key.F);
        RunFrames(1);
        Assert.Contains(TakeRequests(), request => request.Act == InputType.Skill04);
    }

    /// <summary>Each keeps its own aim; the marks on the ground return to the one that is still held.</summary>
    [Fact]
    public void Of_two_held_skills_neither_takes_the_aim_of_the_other()
    {
        Begin();
        Input.KeyDown(Key.F);
        RunFrames(2);
        Node hero = Hero.View.transform!, mark = hero.Need("SkillArea/InnerCircle");
        Vector3 seen = Scenes.Need<SkillArea>("ChaseCamera").sceneCamera!.WorldToViewport(hero.Position + new Vector3(1.5f, 0, 0));
        Input.Mouse = new Vector2(seen.X, seen.Y) * Screen.Size;
        RunFrames(3);
        Vector3 aimed = mark.Position;
        // Pressing and releasing another skill takes over the marks for a moment. Afterwards they
        // have to be back at the spot of the held one.
        foreach (Key other in (Key[])[Key.Space, Key.Q])
        {
            Input.KeyDown(other);
            RunFrames(2);
            Input.KeyUp(other);
            RunFrames(2);
            Assert.True(mark.ActiveInTree, other.ToString());
            Assert.Equal(0, Vector3.Distance(aimed, mark.Position), 0.05f);
        }
        Assert.DoesNotContain(TakeRequests(), request => request.Act == InputType.Skill04);
        Input.KeyUp(Key.F);
        RunFrames(1);
        OperateData cast = Assert.Single(TakeRequests(), request => request.Act == InputType.Skill04);
        Vector3 way = aimed - hero.Position;
        // The request carries an angle relative to the camera, so the camera's own turn is added
        // before it is compared with the direction in the world.
        Assert.Equal(MathF.Atan2(way.X, way.Z) / Angles.ToRadians, cast.Arg1 + Battle.ChaseCamera.Node.Euler.Y, 2f);
        Assert.False(mark.ActiveInTree);
    }

    [Fact]
    public void The_dead_cast_nothing()
    {
        Begin();
        Input.KeyDown(Key.F);
        RunFrames(2);
        // He dies while the key is down. The aim has to end there, and the release that follows
        // must not send the skill.
        Hero.Die(null);
        Assert.False(Part(PanelId.Controls, "SkillParent/SkillJoystick").Active);
        Input.KeyUp(Key.F);
        Input.KeyDown(Key.Q);
        RunFrames(2);
        Assert.False(Part(PanelId.Controls, "SkillParent/SkillJoystick").Active);
        Input.KeyUp(Key.Q);
        Assert.Empty(TakeRequests());
    }

    /// <summary>Neither one that is aimed nor one that is free only then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_held_skill_covers_nothing_of_the_end(bool isCooling)
    {
        Begin(writesDown: false);
        Node hero = Hero.View.transform!;
        BaseSkillCtrl skill = Hero.UnitSkill.GetSkill(4)!;
        // A cooling skill shows no mark when pressed. It is freed after the battle has ended,
        // while the finger is still down.
        if (isCooling) skill.EnterSkillCooling();
        Press(PlaceOf(Part(PanelId.Controls, "SkillParent/SkillBtn4")));
        Assert.Equal(!isCooling, IsMarked());
        // Shortly before it would be explained.
        RunFrames(26);
        // The fall of the main tower ends the battle.
        BattleScene.instance.GetBattleCamp(ECamp.ERed)!.MainTowerEntity!.Die(null);
        skill.ResetSkillCool();
        // 26 and 8 frames are more than the 32 after which a held button is explained elsewhere,
        // so the explanation would be open by now if the end didn't prevent it.
        RunFrames(8);
        Assert.Equal((false, false, false), (skill.IsCooling, IsMarked(), Battle.WidgetSkillDes2!.IsOpen));

        bool IsMarked() => hero.Find("SkillArea/InnerCircle") is { ActiveInTree: true };
    }

    [Fact]
    public void A_sector_shows_how_far_and_how_wide_the_skill_strikes()
    {
        Begin();
        BaseSkillCtrl skill = Hero.UnitSkill.GetSkill(1)!;
        (skill.SkillDistance, skill.SkillRange) = (6500, 90);
        skill.ChangeIndicatorType(ESkillIndicatorType.ESector);
        Node button = Part(PanelId.Controls, "SkillParent/SkillBtn1");
        Press(PlaceOf(button));
        Drag(PlaceOf(Part(PanelId.Controls, "SkillParent/SkillJoystick")) + new Vector2(50, 0));
        Node sector = Hero.View.transform!.Need("SkillArea/Sector");
        // The scale is the diameter in metres: twice 6500 mm is 13.
        Assert.Equal(13, sector.LocalScale.X, 0.01f);
        Assert.Equal(90, sector.Need<Renderer>("sector").SharedMaterial.GetFloat("_Angle"));
        // The stick was pushed to the right, so the sector has to point to the camera's right,
        // wherever the camera looks.
        Assert.Equal(1, Vector3.Dot(sector.Forward, Battle.ChaseCamera.Node.Right), 0.001f);
        Release(PlaceOf(Part(PanelId.Controls, "CancelSkill")));
    }

    [Theory]
    [InlineData("SkillBtn0")]
    [InlineData("SkillBtn4")]
    public void Nothing_is_cast_over_the_cancel_field_or_after_the_skill_was_explained(string name)
    {
        Begin();
        Node button = Part(PanelId.Controls, $"SkillParent/{name}"), cancel = Part(PanelId.Controls, "CancelSkill");
        Press(PlaceOf(button));
        // The field of an attack comes a little later.
        RunFrames(8);
        Assert.Equal(1, cancel.Need<CanvasGroup>().Alpha);
        Drag(PlaceOf(cancel));
        Assert.Equal(CancelSkill.ENTER_COLOR, cancel.Need<Image>().Color);
        Release(PlaceOf(cancel));
        Assert.Equal(0, cancel.Need<CanvasGroup>().Alpha);

        Press(PlaceOf(button));
        // Held this long, the button explains its skill instead of casting it, and letting go
        // merely closes the explanation.
        RunFrames(32);
        Assert.True(Battle.WidgetSkillDes2!.IsOpen);
        Release(PlaceOf(button));
        Assert.False(Battle.WidgetSkillDes2!.IsOpen);

        Assert.Empty(TakeRequests());
    }

    [Fact]
    public void A_used_skill_counts_down_and_cannot_be_aimed_meanwhile()
    {
        Begin(writesDown: false);
        Node button = Part(PanelId.Controls, "SkillParent/SkillBtn4"), time = button.Need("text");
        // Builds the turret and takes it down again, but not by the second press of a double one, however long the turret is locked.
        ((CreateArtificialGunBaseSkillCtrl)Hero.UnitSkill.GetSkill(4)!).LockAfterBuild = 400;
        Tap(button);
        // The second picture appears once the turret stands. It is waited for frame by frame, so
        // that the next tap comes right after it, like the second of a double press.
        for (int i = 0; i < 8 && !button.Need("icon2").Active; i++) RunFrames(1);
        RunFrames(3);
        Tap(button);
        RunFrames(12);
        // The early tap is swallowed: no refusal appears, and the button still offers to take the
        // turret down.
        Assert.Equal("", Part(PanelId.Controls, "refusal").Need<Text>().text);
        Assert.Equal((true, AnalysisInTranslate.GetTableInTranslate(2547)), (button.Need("icon2").Active, button.Need<Text>("what").text));
        // Nobody can build beyond the map, but whoever points there takes it down all the same.
        Hero.UnitSkill.GetSkill(4)!.SkillDistance = 1_000_000;
        Vector2 aim = PlaceOf(button) + new Vector2(-100, 0);
        Press(PlaceOf(button));
        Drag(aim);
        Release(aim);
        RunFrames(4);
        Assert.Equal((false, AnalysisInTranslate.GetTableInTranslate(2544)), (button.Need("icon2").Active, button.Need<Text>("what").text));
        // A few frames of the cooling are gone and seconds are rounded down, so a skill of 10,000
        // ms would show 9.
        Assert.Equal($"{Hero.UnitSkill.GetSkill(4)!.SkillInfoData.SkillCooling / 1000 - 1}", time.Need<Text>().text);
        Assert.InRange(button.Need<Image>("mask").Fill, 0.98f, 1);

        Press(PlaceOf(button));
        // A press during the cooling doesn't even bring up the stick.
        Assert.False(Part(PanelId.Controls, "SkillParent/SkillJoystick").Active);
        Release(PlaceOf(button));
    }

    [Fact]
    public void Whoever_presses_while_the_hero_still_builds_is_not_told_that_there_is_no_room()
    {
        Begin(writesDown: false);
        Node button = Part(PanelId.Controls, "SkillParent/SkillBtn4");
        BaseSkillCtrl skill = Hero.UnitSkill.GetSkill(4)!;
        Tap(button);
        for (int i = 0; i < 60 && (skill.IsCooling || !button.Need("icon2").Active); i++) RunFrames(1, 1 / 60f);
        // The moment that matters: the cooling is over and the turret stands, but the skill can't
        // be cast yet. A tap now must pass without a word.
        Assert.Equal((false, false), (skill.IsCooling, skill.CanCastSkill(0, 0)));
        Tap(button);
        Assert.Equal("", Part(PanelId.Controls, "refusal").Need<Text>().text);
    }

    [Fact]
    public void A_choice_of_passives_is_taken_by_a_tap_and_counted_in_the_list()
    {
        Begin(writesDown: false);
        Node cards = Part(PanelId.Controls, "PassiveSkillParent"), slot = Part(PanelId.Controls, "BuffParent/Grid").Children[0];
        for (int level = 2; level <= 3; level++)
        {
            Hero.UnitSkill.OnLevelUp(level - 1, level);
            RunFrames(3);
            Assert.True(cards.Active);
            // The time for choosing has just begun, so the mask is still almost full.
            Assert.InRange(cards.Need<Image>("option1/mask").Fill, 0.9f, 1);
            Tap(cards.Need("option1/icon"));
            // The cards that weren't taken disappear at once, the whole row a few frames later.
            Assert.False(cards.Need("option0").Active);
            RunFrames(4);
            Assert.False(cards.Active);
        }
        RunFrames(25);
        Assert.Equal(2, Hero.UnitSkill.PassiveSkills.Count);
        Assert.True(slot.Active);
        // Chance may offer the same passive twice. It then shares the first slot and counts as x2,
        // otherwise that slot stays at x1.
        bool isSame = Hero.UnitSkill.PassiveSkills[0] == Hero.UnitSkill.PassiveSkills[1];
        Assert.Equal(isSame ? "x2" : "x1", slot.Need<Text>("text").text);
    }

    [Fact]
    public void A_learned_battle_skill_takes_its_button()
    {
        Begin(writesDown: false);
        Node button = Part(PanelId.Controls, "SkillParent/SkillBtn3"), cards = Part(PanelId.Controls, "BattleSkillParent");
        Sprite empty = button.Need<Image>("icon").Sprite!;
        // Reaching level 5 offers battle skills instead of passives.
        Hero.UnitSkill.OnLevelUp(4, 5);
        RunFrames(3);
        Tap(cards.Need("option0/icon"));
        RunFrames(4);
        Assert.NotEqual(empty, button.Need<Image>("icon").Sprite);
        // Besides the picture, the skill itself has to sit in the slot of that button.
        Assert.Equal(Hero.UnitSkill.BattleSkillLearned!.Skill, Hero.UnitSkill.GetSkill(3)!.Id);
    }

    [Fact]
    public void The_carried_item_is_used_by_its_button_unless_the_hero_may_not()
    {
        Begin();
        Node button = Part(PanelId.Controls, "btn_prop");
        Sprite nothing = button.Need<Image>("icon").Sprite!;
        // Nothing is carried yet, so the tap must send nothing.
        Tap(button);
        Assert.Empty(TakeRequests());

        BattleProp prop = new();
        prop.Init(TableBattleTool.GetPropDataById(1)!);
        Hero.PickUpProp(prop);
        Assert.NotEqual(nothing, button.Need<Image>("icon").Sprite);
        // Takes away the right to use items while one is carried: the button shows the ban and
        // sends nothing until the right is given back.
        Hero.UnitState.SetState(EUnitState.EUsePropAbility, false);
        Assert.True(button.Need("forbidden").Active);
        Tap(button);
        Assert.Empty(TakeRequests());

        Hero.UnitState.SetState(EUnitState.EUsePropAbility, true);
        Tap(button);
        Assert.Equal(InputType.UseProp, Assert.Single(TakeRequests()).Act);
    }
}
