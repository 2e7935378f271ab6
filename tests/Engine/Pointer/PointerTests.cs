/*
 * Checks which nodes hear of a pointer, in which order, and what a joystick reports for pointer
 * and keys. Small behaviours and listeners write each call into the static _calls. Expect compares
 * that list with the whole expected sequence and empties it, so each Expect covers just what came
 * since the last one. Raw calls to Input take effect when RunFrames follows, while after Press,
 * Move and Release the tests can expect the calls at once.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class PointerTests : InterfaceTest
{
    /// <summary>
    /// Static, so that the nested behaviours reach it. xUnit makes a new instance for each test,
    /// whose constructor empties it, and tests do not run in parallel.
    /// </summary>
    private static readonly List<string> _calls = [];

    public PointerTests() => _calls.Clear();

    private class Listener : Behaviour, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerEnter(PointerEvent pointer) => _calls.Add($"{Name} enter");
        public void OnPointerExit(PointerEvent pointer) => _calls.Add($"{Name} exit");
        public void OnPointerDown(PointerEvent pointer) => _calls.Add($"{Name} down");
        public void OnPointerUp(PointerEvent pointer) => _calls.Add($"{Name} up");
        public void OnPointerClick(PointerEvent pointer) => _calls.Add($"{Name} click");
    }

    /// <summary>Some buttons want to know only when they are pressed.</summary>
    private sealed class Pad : Behaviour, IPointerDown
    {
        public void OnPointerDown(PointerEvent pointer) => _calls.Add($"{Name} down");
    }

    /// <summary>
    /// Writes down the dragging flag too, which still has to be true while OnEndDrag runs.
    /// </summary>
    private sealed class Dragged : Behaviour, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent pointer) => _calls.Add($"{Name} begin {pointer.dragging}");
        public void OnDrag(PointerEvent pointer) => _calls.Add($"{Name} drag {pointer.Delta.X}");
        public void OnEndDrag(PointerEvent pointer) => _calls.Add($"{Name} end {pointer.dragging}");
    }

    private Node Button(string name, float x, Node? parent = null)
    {
        Node node = Box<Image>(name, x, 0, 100, 100, parent).Node;
        node.Add<Listener>();
        return node;
    }

    private static void Expect(params string[] calls)
    {
        Assert.Equal(calls, _calls);
        _calls.Clear();
    }

    [Fact]
    public void A_quick_tap_on_a_picture_above_reaches_the_button_in_full_order()
    {
        // The icon has no listener, so its press goes up to the button that holds it.
        Box<Image>("icon", 10, 10, 20, 20, Button("button", 0));
        Input.Press(new Vector2(15, 15));
        // Press and release both come before the first frame. They are still told in two frames,
        // so that a quick tap is seen as pressed for one.
        Input.Release(new Vector2(15, 15));
        RunFrames(1);
        Expect("button enter", "button down");
        RunFrames(1);
        Expect("button up", "button click", "button exit");
        RunFrames(1);
        Expect();
    }

    [Fact]
    public void While_pressed_enter_and_exit_follow_the_pointer_and_only_a_release_inside_clicks()
    {
        Button("a", 0);
        Node b = Button("b", 200);
        Press(50, 50);
        Move(250, 50);
        Expect("a enter", "a down", "a exit", "b enter");
        // "a" took the press and so gets the up, but no click, as the release is outside it. "b"
        // was only entered and just hears the exit.
        Release(250, 50);
        Expect("a up", "b exit");

        Press(250, 50);
        _calls.Clear();
        // The button moves away under a pointer that stays still, so enter and exit have to be
        // checked each frame and not only when the pointer moves.
        b.Rect!.AnchoredPosition = new Vector2(9999, 9999);
        RunFrames(1);
        Expect("b exit");
        b.Rect.AnchoredPosition = new Vector2(200, 0);
        RunFrames(1);
        Release(250, 50);
        Expect("b enter", "b up", "b click", "b exit");
    }

    /// <summary>
    /// A click 5 frames later at the same place is held back. One 60 frames later, or one 40 pixels
    /// aside, goes through.
    /// </summary>
    [Theory]
    [InlineData(5, 50, false)]
    [InlineData(60, 50, true)]
    [InlineData(5, 90, true)]
    public void Quick_clicks_after_the_first_do_not_press_what_it_has_opened(int frames, float x, bool isPressed)
    {
        Box<Image>("buy", 0, 0, 100, 100).Node.Add<Pad>();
        Press(50, 50);
        // Opens over the first button while that is still pressed, as a question after a purchase
        // would.
        Box<Image>("sure", 0, 0, 100, 100).Node.Add<Pad>();
        Release(50, 50);
        // Two rounds, since a click that was held back must not clear the way for the next.
        for (int click = 0; click < 2; click++)
        {
            RunFrames(frames);
            _calls.Clear();
            Press(x, 50);
            RunFrames(4);
            Release(x, 50);
            Assert.Equal(isPressed, _calls.Contains("sure down"));
        }
    }

    [Fact]
    public void A_drag_begins_after_some_pixels_and_goes_to_what_takes_it_above_the_button()
    {
        Node list = Box("list", 0, 0, 500, 100);
        list.Add<Dragged>();
        Button("button", 0, list);
        Press(50, 50);
        // Three pixels are too few for a drag, so the list hears nothing yet.
        Move(53, 50);
        Expect("button enter", "button down");
        Move(60, 50);
        Move(60, 50);
        Move(90, 50);
        Release(90, 50);
        // The first drag tells 60 - 53 = 7, the move to the same place tells nothing, and the last
        // one tells 30. The button is clicked all the same, as the release is inside it, and the
        // drag ends after that click.
        Expect("list begin True", "list drag 7", "list drag 30", "button up", "button click", "list end True", "button exit");
    }

    [Fact]
    public void What_began_ends_even_if_the_window_closes_in_between()
    {
        Node button = Button("button", 0);
        Press(50, 50);
        // An inactive node still gets its exit and up, so that it can clear its pressed state, but
        // no click.
        button.Active = false;
        RunFrames(1);
        Release(50, 50);
        Expect("button enter", "button down", "button exit", "button up");

        button.Active = true;
        Press(50, 50);
        // Destroyed at once, the node hears neither up nor exit.
        button.DestroyNow();
        Release(50, 50);
        Expect("button enter", "button down");
    }

    [Fact]
    public void Touches_have_their_own_events_and_an_order()
    {
        Button("a", 0);
        Button("b", 200);
        Input.Press(new Vector2(50, 50), 7);
        RunFrames(1);
        Input.Press(new Vector2(250, 50), 3);
        RunFrames(1);
        // Touches stand in the order of their arrival, not of their numbers.
        Assert.Equal([7, 3], Input.Touches.Select(touch => touch.Id));
        Input.Release(new Vector2(50, 50), 7);
        RunFrames(1);
        // An ended touch stays in the list for the frame that tells of its end.
        Assert.Equal([TouchPhase.Ended, TouchPhase.Still], Input.Touches.Select(touch => touch.Phase));
        Expect("a enter", "a down", "b enter", "b down", "a up", "a click", "a exit");

        // The finger with number 3 is still down, so the new one is ignored.
        Input.IsMultiTouch = false;
        Input.Press(new Vector2(50, 50), 8);
        RunFrames(1);
        Assert.Equal([3], Input.Touches.Select(touch => touch.Id));
    }

    [Fact]
    public void The_keys_move_the_move_stick_at_full_deflection_unless_somebody_types()
    {
        Joystick stick = Box<Joystick>("stick", 0, 0, 200, 200);
        stick.FollowsKeys = true;
        stick.TouchStarted.AddListener(() => _calls.Add("start"));
        stick.Moved.AddListener(offset => _calls.Add($"{offset.X:0} {offset.Y:0}"));
        stick.MoveEnded.AddListener(() => _calls.Add("still"));
        stick.TouchEnded.AddListener(() => _calls.Add("end"));
        Input.KeyDown(Key.W);
        RunFrames(1);
        Input.KeyDown(Key.Right);
        RunFrames(1);
        // Half the stick's size of 200 is the full 100. Two keys together keep that length: 100 /
        // √2 is about 71 on each axis.
        Expect("start", "0 100", "71 71");
        Input.KeyUp(Key.W);
        Input.KeyUp(Key.Right);
        RunFrames(2);
        Expect("still", "end");

        Box<InputField>("field", 500, 500, 100, 100).Focus();
        Input.KeyDown(Key.W);
        RunFrames(1);
        Expect();
    }

    [Fact]
    public void A_stick_reports_each_frame_outside_its_dead_zone_and_at_most_its_radius()
    {
        Joystick stick = Box<Joystick>("DragJoystick", 0, 0, 200, 200);
        stick.Node.Add<Image>();
        stick.Moved.AddListener(offset => _calls.Add($"{offset.X:0} {offset.Y:0}"));
        stick.TouchEnded.AddListener(() => _calls.Add("end"));
        // Only 2 pixels from the centre at 100, inside the dead zone.
        Press(102, 100);
        Expect();
        Move(150, 100);
        RunFrames(1);
        Move(100, 900);
        Release(100, 900);
        // The second "50 0" comes from the frame without a move. 800 pixels upwards are cut to the
        // radius of 100.
        Expect("50 0", "50 0", "0 100", "end");
    }
}
