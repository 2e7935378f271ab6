/*
 * Checks the button types with pointer input at fixed canvas positions: clicks, looks, sound,
 * polygons, holding and dragging. Add builds a node with an image and the button under test, and
 * Drag plays a way written as text, from press to release. Listeners write to _told or raise a
 * counter, which is compared after the release. The scale is checked too, as a pressed button
 * grows and has to return to 1.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

/// <summary>Every button lies from (100, 100) to (300, 200).</summary>
public sealed class ButtonTests : InterfaceTest
{
    private const string ClickSound = "AudioClip/Button_Click";

    private readonly List<string> _told = [];

    /// <summary>
    /// With isInDrag a move of 30 units already costs the click, though the release is still told.
    /// Leaving the button ends the press for good: coming back before the release gives neither up
    /// nor click.
    /// </summary>
    [Theory]
    [InlineData(false, "150,150 150,150", "down up click")]
    [InlineData(false, "150,150 180,150", "down up click")]
    [InlineData(true, "150,150 150,150", "down up click")]
    [InlineData(true, "150,150 180,150", "down up")]
    [InlineData(false, "150,150 500,150", "down exit")]
    [InlineData(false, "150,150 500,150 150,150", "down exit")]
    public void A_press_gives_at_most_one_click(bool isInDrag, string way, string expected)
    {
        IButton button = Add<IButton>();
        button.isInDrag = isInDrag;
        PointUpDownListener.Get(button.Node);
        button.onDownClick.AddListener(() => _told.Add("down"));
        button.onPointerUp.AddListener(() => _told.Add("up"));
        button.onClick.AddListener(() => _told.Add("click"));
        button.onPointerExit.AddListener(() => _told.Add("exit"));
        Drag(way);
        // The pointer leaves what it has let go: that exit is no news.
        Assert.StartsWith(expected, string.Join(' ', _told));
        // The comparison above allows for more entries at the end, so a click that comes too late
        // would slip through without this.
        Assert.Equal(expected.EndsWith("click"), _told.Contains("click"));
        Assert.False(button.isPress);
        Assert.Equal(Vector3.One, button.Node.LocalScale);
    }

    [Fact]
    public void A_held_button_grows_and_takes_on_its_tint()
    {
        IButton button = Add<IButton>();
        button.refInterTime = 0.1f;
        Press(150, 150);
        Assert.Equal(1.07f, button.Node.LocalScale.X, 5);
        RunFrames(4);
        Assert.Equal(button.changedColor, button.img!.Color);
        Release(150, 150);
        RunFrames(4);
        Assert.Equal((1f, Color.White), (button.Node.LocalScale.X, button.img.Color));
    }

    /// <summary>
    /// Here the scale is set back to 1 during the press. A release that divided by 1.07 would leave
    /// about 0.93, so the button has to notice that its size is no longer the one it gave.
    /// </summary>
    [Fact]
    public void Whoever_sizes_a_held_button_has_the_last_word()
    {
        IButton button = Add<IButton>();
        Press(150, 150);
        button.Node.LocalScale = Vector3.One;
        Release(150, 150);
        Assert.Equal(Vector3.One, button.Node.LocalScale);
    }

    [Fact]
    public void A_click_is_heard_and_a_silent_or_locked_button_is_not()
    {
        new Node("runner").Add<RoutineRunner>();
        // Put into the dictionary beforehand, so that the click finds its sound under this name.
        AudioMgr.Inst.m_AudioDic[ClickSound] =
            new Audio(EAudioType.UISound, ClickSound, new AudioClip(ClickSound, new float[1000], 1, 1000), new AudioPlay(1));
        IButton button = Add<IButton>();
        Assert.True(Sounds());
        button.isPublic = false;
        Assert.False(Sounds());
        (button.isPublic, button.interactable) = (true, false);
        Assert.False(Sounds());

        bool Sounds()
        {
            // Gives the sound of an earlier tap time to end; otherwise it would still be playing
            // and count for the next button.
            RunFrames(30);
            Tap(150, 150);
            RunFrames(3);
            return AudioMgr.Inst.GetCurPlayingAudio(EAudioType.UISound) is not null;
        }
    }

    [Fact]
    public void Another_finger_keeps_a_button_from_being_let_go_unless_it_may()
    {
        IButton button = Add<IButton>();
        button.onClick.AddListener(() => _told.Add("click"));
        // Holds the first finger outside the button for the rest of the test, so that the taps
        // come from a second one.
        Press(900, 900);
        TapWithSecondFinger();
        Assert.Empty(_told);
        Assert.Equal(1, button.Node.LocalScale.X);
        button.isMultiTouch = true;
        TapWithSecondFinger();
        Assert.Equal(["click"], _told);

        static void TapWithSecondFinger()
        {
            Input.Press(new Vector2(150, 150), 1);
            RunFrames(1);
            Input.Release(new Vector2(150, 150), 1);
            RunFrames(1);
        }
    }

    [Fact]
    public void Only_presses_inside_of_the_polygon_count()
    {
        IButton button = Add<IButton>();
        button.isPolygonClick = true;
        button.onClick.AddListener(() => _told.Add("click"));
        Tap(150, 150);
        Assert.Empty(_told);
        Assert.Single(TakeErrors());
        // A triangle over one corner of the button. The tap at (290, 190) is (190, 90) from the
        // corner, and 190/200 + 90/100 is more than 1, so it lies outside; (110, 110) gives 10/200
        // + 10/100 = 0.15 and lies inside.
        button.Node.Add<PolygonShape>().Points = [new(0, 0), new(200, 0), new(0, 100)];
        Tap(290, 190);
        Assert.Empty(_told);
        Tap(110, 110);
        Assert.Equal(["click"], _told);
    }

    [Fact]
    public void Holding_calls_again_and_again_and_gives_no_click()
    {
        ILongPressButton button = Add<ILongPressButton>();
        (button.fistTime, button.intervalTime) = (0.2f, 0.1f);
        button.onClick.AddListener(() => _told.Add("click"));
        button.onLongPress.AddListener(() => _told.Add("held"));
        button.onLongPressOver.AddListener(() => _told.Add("over"));
        Press(150, 150);
        RunFrames(2);
        Assert.Empty(_told);
        RunFrames(10);
        // The count depends on the two times set above and on the length of a frame; changing one
        // of them changes it.
        Assert.Equal(["held", "held", "held"], _told);
        Release(150, 150);
        RunFrames(2);
        // After a hold the release tells "over" in place of a click. The short tap below shows
        // that the button then clicks again.
        Assert.Equal(["held", "held", "held", "over"], _told);
        Assert.Equal(1, button.Node.LocalScale.X);
        Tap(150, 150);
        Assert.Equal("click", _told[^1]);
    }

    /// <summary>
    /// The button ends at x = 300. A release 5 units beyond still clicks and one 6 beyond does not;
    /// a press that began outside never counts, even if it passes over the button.
    /// </summary>
    [Theory]
    [InlineData("150,150 150,150", 1)]
    [InlineData("150,150 190,150", 1)]
    [InlineData("290,150 305,150 305,150", 1)]
    [InlineData("290,150 306,150 306,150", 0)]
    [InlineData("500,150 150,150 500,150", 0)]
    public void The_button_that_forgives_a_slip_clicks_once(string way, int clicks)
    {
        IDown2Button button = Add<IDown2Button>();
        int count = 0;
        button.onClick.AddListener(() => count++);
        Drag(way);
        Assert.Equal(clicks, count);
    }

    /// <summary>
    /// Unless IsInRange is set, a release far outside of the button counts too.
    /// </summary>
    [Theory]
    [InlineData(false, "150,150 500,150", 1)]
    [InlineData(true, "150,150 500,150", 0)]
    [InlineData(true, "150,150 180,150", 1)]
    public void A_skill_button_counts_when_it_is_let_go(bool mustStay, string way, int expected)
    {
        SkillButton button = Add<SkillButton>();
        button.IsInRange = mustStay;
        int count = 0;
        button.onUpClick.AddListener(() => count++);
        Drag(way);
        Assert.Equal(expected, count);
    }

    /// <summary>
    /// The limit of 200 units belongs to the range that snaps. Beyond it the item returns to where
    /// the drag began, and no handler is called.
    /// </summary>
    [Theory]
    [InlineData(200, true)]
    [InlineData(201, false)]
    public void A_dragged_thing_snaps_into_a_near_slot(float distance, bool snaps)
    {
        // The middle of the canvas is the slot.
        Node item = Box("item", 460, 540, 100, 100);
        item.Add<Image>();
        UIDragScript drag = item.Add<UIDragScript>();
        // Box places by the corner; with the pivot in the middle, the centre of the item comes to
        // lie at the point of the press, so the distance holds from centre to centre.
        item.Rect!.Pivot = new Vector2(0.5f);
        Vector3 start = item.LocalPosition;
        drag.OnEndDragHandler += (_, it) => _told.Add(it.Name);
        Press(460, 540);
        Move(700, 540);
        Move(960 + distance, 540);
        Release(960 + distance, 540);
        Assert.Equal(snaps ? ["item"] : [], _told);
        Assert.Equal(snaps ? Vector3.Zero : start, item.LocalPosition);
    }

    private T Add<T>() where T : Component, new()
    {
        Node node = Box("button", 100, 100, 200, 100);
        // The image goes in before the button, so it is already there when the button is added.
        node.Add<Image>();
        return node.Add<T>();
    }

    private static void Drag(string way)
    {
        // Turns "150,150 180,150" into points. The first is the press, the later ones are moves,
        // and the release happens at the last.
        Vector2[] points = [.. way.Split(' ').Select(point => point.Split(',')).Select(p => new Vector2(int.Parse(p[0]), int.Parse(p[1])))];
        Press(points[0].X, points[0].Y);
        foreach (Vector2 point in points[1..]) Move(point.X, point.Y);
        Release(points[^1].X, points[^1].Y);
    }
}
