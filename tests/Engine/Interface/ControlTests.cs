/*
 * Plays the part of a user on sliders, toggles, lists and text fields, and checks both their state
 * and the events they raise. Controls are built from named child nodes such as Fill, Label or
 * Text, and listeners write into _reports, whose order is compared at the end. Tap, Press and Move
 * from InterfaceTest run a frame for each report of the pointer. Calls on Input alone gather until
 * the next frame, which the test of a slow frame relies on.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class ControlTests : InterfaceTest
{
    private readonly List<object> _reports = [];

    [Fact]
    public void A_slider_reports_real_changes_only_and_moves_its_fill()
    {
        Node node = Box<Image>("slider", 0, 0, 200, 20).Node;
        Rect fill = Box("Fill", 0, 0, 0, 0, Box("Fill Area", 0, 0, 200, 20, node)).Rect!;
        // Value is set before Max and Min, and must still be 40 once the slider is in place. The
        // fill then reaches (40 - 10) / (100 - 10), a third.
        Slider slider = new() { Value = 40, Max = 100, Min = 10 };
        node.Add(slider);
        slider.ValueChanged.AddListener(value => _reports.Add(value));
        Assert.Equal((40, 1f / 3), (slider.Value, fill.AnchorMax.X));

        slider.Value = 40;
        slider.Value = 500;
        // Both 500 and 200 are held at the maximum of 100, so the second changes nothing and is
        // not reported. Lowering Max to 90 moves the value and is.
        slider.Value = 200;
        slider.Max = 90;
        slider.WholeNumbers = true;
        // The tap at 101 of 200 units gives 10 + 80 × 0.505 = 50.4, rounded to 50.
        Tap(101, 10);
        Assert.Equal([100f, 90f, 50f], _reports);
        Assert.Equal(0.5f, fill.AnchorMax.X);
    }

    [Fact]
    public void A_bar_that_cannot_be_set_lets_the_drag_through()
    {
        Node list = Box<Image>("list", 0, 0, 200, 200).Node;
        ScrollView view = list.Add<ScrollView>();
        view.Content = Box("content", 0, 0, 200, 900, list).Rect;
        Slider bar = Box<Slider>("bar", 0, 0, 200, 50, list);
        bar.Node.Add<Image>();
        bar.Interactable = false;
        // The drag begins on the bar, which lies inside the list, and must move the list's content
        // instead of the bar's value.
        Press(20, 20);
        Move(20, 60);
        Move(20, 90);
        Assert.Equal(0, bar.Value);
        Assert.NotEqual(0, view.Content!.AnchoredPosition.Y);
    }

    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        ToggleGroup group = Root.Add<ToggleGroup>();
        Toggle a = Make("a", 0), b = Make("b", 100);
        Tap(50, 50);
        // The second tap on a reports nothing, because the group must keep one toggle on until
        // AllowNone is set.
        Tap(50, 50);
        Tap(150, 50);
        Assert.Equal(["a True", "b True", "a False"], _reports);
        Assert.Same(b, group.Chosen);
        a.IsOn = true;
        Assert.False(b.IsOn);
        group.AllowNone = true;
        a.IsOn = false;
        Assert.Null(group.Chosen);

        Toggle Make(string name, float x)
        {
            Toggle toggle = new() { Group = group };
            Box<Image>(name, x, 0, 100, 100).Node.Add(toggle);
            toggle.ValueChanged.AddListener(isOn => _reports.Add($"{name} {isOn}"));
            return toggle;
        }
    }

    [Fact]
    public void A_list_drops_down_and_closes_with_a_choice_or_a_press_elsewhere()
    {
        Node node = Box<Image>("kinds", 0, 600, 200, 50).Node;
        Text label = Box<Text>("Label", 0, 0, 200, 50, node);
        DropDown list = node.Add<DropDown>();
        list.Options = [.. Enumerable.Range(0, 20).Select(i => $"kind {i}")];
        list.ValueChanged.AddListener(value => _reports.Add(value));
        Assert.Equal("kind 0", label.text);
        Tap(100, 625);
        // The rows are 50 high and hang below the box, whose middle is at 625. Three rows down is
        // therefore the third choice, kind 2.
        Tap(100, 625 - 3 * 50);
        Assert.Equal("kind 2", label.text);
        Assert.False(list.IsOpen);
        Tap(100, 625);
        // A press that moves 40 pixels before its release is a drag, so it neither chooses a row
        // nor closes the list.
        Press(100, 525);
        Move(100, 565);
        Release(100, 565);
        Assert.True(list.IsOpen);
        Tap(900, 100);
        Assert.False(list.IsOpen);
        Assert.Equal([2], _reports);
    }

    [Fact]
    public void A_field_takes_any_script_up_to_its_limit_and_loses_the_keys_elsewhere()
    {
        Node node = Box<Image>("field", 0, 0, 300, 60).Node;
        Text label = Box<Text>("Text", 0, 0, 300, 60, node);
        Text hint = Box<Text>("Placeholder", 0, 0, 300, 60, node);
        InputField field = node.Add<InputField>();
        field.Limit = 6;
        field.EditEnded.AddListener(text => _reports.Add(text));
        Tap(50, 30);
        Assert.False(hint.Enabled);

        // The line break is dropped and the joined family counts as one character, so four of the
        // six places are taken and two letters of the next word fit.
        Input.Type("山谷\n👨‍👩‍👧é");
        RunFrames(1);
        Input.Type("Привет");
        RunFrames(1);
        Assert.Equal("山谷👨‍👩‍👧éПр", field.text);
        Strike(Key.Home);
        Strike(Key.Delete);
        Strike(Key.End);
        // Four strokes take away the two letters, the accented letter and the whole family,
        // leaving one character.
        Strike(Key.Backspace);
        Strike(Key.Backspace);
        Strike(Key.Backspace);
        Strike(Key.Backspace);
        Assert.Equal("谷", field.text);

        field.IsPassword = true;
        Input.Type("<b>");
        RunFrames(1);
        // The label shows dots while the field's text stays as typed, and the markup signs count
        // as plain characters.
        Assert.Equal("●●●●", label.text);
        Tap(900, 900);
        Assert.False(field.IsFocused);
        Assert.Equal(["谷<b>"], _reports);

        // What was typed may be refused.
        field.Submitted.AddListener(_ => field.Focus());
        // The listener takes the focus back while Enter is being handled, and the field must still
        // have it after that frame.
        field.Focus();
        RunFrames(1);
        Strike(Key.Enter);
        Assert.True(field.IsFocused);

        static void Strike(Key key)
        {
            Input.KeyDown(key);
            Input.KeyUp(key);
            RunFrames(1);
        }
    }

    [Fact]
    public void A_long_text_stays_within_its_field_with_the_cursor_and_without()
    {
        Node node = Box<Image>("field", 0, 0, 300, 60).Node;
        Text label = Box<Text>("Text", 0, 0, 300, 60, node);
        InputField field = node.Add<InputField>();
        Tap(50, 30);
        Input.Type("the first of very many words, and the last");
        RunFrames(1);
        // The label holds just the part that fits: the end, where the cursor is, while typing, and
        // the beginning once the focus is gone.
        Assert.EndsWith("last", label.text);
        Assert.True(label.PreferredWidth <= 300);

        Tap(50, 200);
        Assert.False(field.IsFocused);
        Assert.StartsWith("the first", label.text);
        Assert.True(label.PreferredWidth <= 300);
    }

    [Fact]
    public void What_happens_within_one_slow_frame_reaches_each_field_in_its_order()
    {
        InputField name = AddField("name", 0), password = AddField("password", 100);
        // No frame runs until all input is in, so keys, text and clicks must be worked off in the
        // order they came. Tab moves on to the password, and the second click brings the "!" back
        // to the name.
        Click(50, 30);
        Input.Type("ann");
        Input.Type("a");
        Strike(Key.Tab);
        Input.Type("secretly");
        Strike(Key.Backspace);
        Strike(Key.Backspace);
        Click(50, 30);
        Input.Type("!");
        RunFrames(10);
        Assert.Equal(("anna!", "secret"), (name.text, password.text));

        InputField AddField(string called, float y)
        {
            Node node = Box<Image>(called, 0, y, 300, 60).Node;
            Box<Text>("Text", 0, 0, 300, 60, node);
            return node.Add<InputField>();
        }

        // The Tap of the base class would run frames in between, so the pointer is reported
        // directly here.
        static void Click(float x, float y)
        {
            Input.Press(new Vector2(x, y));
            Input.Release(new Vector2(x, y));
        }

        static void Strike(Key key)
        {
            Input.KeyDown(key);
            Input.KeyUp(key);
        }
    }
}
