/*
 * Drives the gallery of popups and pages through simulated pointer and keys, then reads the texts
 * and nodes that a person would see. The constructor prepares the game's code and the lookup of
 * texts before it opens the gallery, and Dispose clears windows and widgets again. Tap goes
 * through the real place on the screen, so a covered button does not count as pressed. Nothing
 * moves unless RunFrames is called, which makes all waiting a matter of frames.
 */
using System.Numerics;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>The gallery as a person uses it: by pointer, with the real templates, without a display.</summary>
public sealed class GalleryTests : EngineTest
{
    public GalleryTests()
    {
        GameCode.Use();
        // Set before the gallery opens, so that templates can find their words from the first one
        // on.
        Templates.FindText = AnalysisInTranslate.GetTableInTranslate;
        GalleryPreview.Open("Gallery/Popups");
        RunFrames(10);
    }

    public override void Dispose()
    {
        // The managers are reached through static instances, so what stayed open could be met by
        // the next test. They are emptied before the base class puts away the engine.
        UIManager.Inst.UnLoadALLWindows();
        UIWidgetManager.Inst.UnLoadallWidget();
        base.Dispose();
    }

    [Fact]
    public void A_dialog_answers_and_the_next_question_waits_its_turn()
    {
        Tap("Popups/queue");
        Node dialog = Scenes.Find("UIRoot/Top/UIWidget_DoubleSelect")!;
        // Both texts are found once and read again later: the second question appears in the same
        // dialog as the first.
        Text question = dialog.Need<Text>("panel/txt_Content"), answer = Find("Popups/answer").Need<Text>();
        Assert.Equal("第一个问题？", question.text);
        Tap("UIWidget_DoubleSelect/panel/btn_Sure");
        Assert.Equal(("第一个问题？ 是", "第二个问题？"), (answer.text, question.text));
        Tap("UIWidget_DoubleSelect/panel/btn_Cancel");
        Assert.Equal("第二个问题？ 否", answer.text);
        Assert.Equal(0, dialog.Need<CanvasGroup>().Alpha);
    }

    [Fact]
    public void A_dialog_that_is_raised_by_its_own_answer_stays_open()
    {
        WidgetWindow dialog = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SingleSelect)!;
        // The answer shows the dialog again while the first showing is being closed. That closing
        // must not take the new text away with it.
        dialog.Show("一", () => dialog.Show(130100101));
        RunFrames(10);
        Tap("UIWidget_SingleSelect/panel/btn_Close");
        Assert.True(dialog.IsOpen);
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(130100101), dialog.Transform.Need<Text>("panel/txt_Content").text);
    }

    [Fact]
    public void Words_that_look_like_the_number_of_a_text_are_shown_as_they_are()
    {
        // Passed as a string, so it must stay these digits, although the same number given as an
        // int would be looked up.
        Popups.Say("130100101");
        Assert.Equal("130100101", Find("UIWidget_SingleSelect/panel/txt_Content").Need<Text>().text);
    }

    [Fact]
    public void Escape_answers_a_question_unless_it_came_by_itself()
    {
        WidgetWindow dialog = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;
        List<string> answers = [];
        // A question raised by Insist ignores Escape, so it needs the tap on the button below
        // before the next one can be asked.
        Popups.Insist(130100101, () => { }, () => answers.Add("unasked"));
        PressEscape();
        Assert.True(dialog.IsOpen);
        Tap("UIWidget_DoubleSelect/panel/btn_Sure");
        Popups.Ask(130100101, null, () => answers.Add("asked"));
        PressEscape();
        // Single also proves that "unasked" was never added, as a second entry would fail here.
        Assert.Equal("asked", Assert.Single(answers));

        static void PressEscape()
        {
            // Lets the dialog settle first, then holds the key for three frames, so that pressing
            // and releasing fall into different frames.
            RunFrames(30);
            Input.KeyDown(Key.Escape);
            RunFrames(3);
            Input.KeyUp(Key.Escape);
            RunFrames(3);
        }
    }

    [Fact]
    public void Toasts_rise_above_a_dialog_and_are_gone_soon()
    {
        Tap("Popups/two");
        Tap("Popups/toasts");
        // While the dialog is open, a tap where the button lies brings no toast. After Cancel the
        // same tap brings three.
        Assert.Empty(Lines());
        Tap("UIWidget_DoubleSelect/panel/btn_Cancel");
        Tap("Popups/toasts");
        RunFrames(30);
        Assert.Equal(3, Lines().Count);
        // Tap itself runs 11 frames, so the lines are counted 41 frames after the press and must
        // be gone by 101.
        RunFrames(60);
        Assert.Empty(Lines());

        static IReadOnlyList<Node> Lines() => Scenes.Find("UIRoot/Top/UIWidget_Tips")!.Children;
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(3440, 1440)]
    public void All_pages_open_in_windows_of_any_shape(int width, int height)
    {
        Screen.Resize(width, height);
        RunFrames(2);
        ScrollView strip = Find("TabTemplate/ctrl_Tab/sv_Btn").Need<ScrollView>();
        // The first child is skipped and only the rest are tapped as tabs.
        Node[] tabs = [.. strip.Content!.Node.Children.Skip(1)];
        foreach (Node tab in tabs)
        {
            // Scrolls the tab into view before it is tapped, if the strip is too long to show all.
            // 1 is the top and 0 the bottom: of five tabs, the third has index 2 and gets 1 - 2/4
            // = 0.5. The f keeps the division from being cut to whole numbers.
            if (strip.Content.Height > strip.Viewport!.Height) strip.VerticalPosition = 1 - Array.IndexOf(tabs, tab) / (tabs.Length - 1f);
            Tap(tab.Need("btn_Click"));
            string title = tab.Need<Text>("txt_Name").text;
            Assert.Equal(title, Find("title").Need<Text>().text);
            Assert.Single(Find("pages").Children, static page => page.Active);
            Assert.All(Find("pages").GetAll<IButton>(), IsInside);
        }

        static void IsInside(IButton button)
        {
            // What scrolls may reach over the edge.
            if (button.Node.GetInParents<ScrollView>() is not null) return;
            Vector2 min = button.Rect.LocalToScreen(button.Rect.LocalArea.Min), max = button.Rect.LocalToScreen(button.Rect.LocalArea.Max);
            // Both corners must lie on the screen, and the path names the button that does not.
            Assert.True(min.X >= 0 && min.Y >= 0 && max.X <= Screen.Width && max.Y <= Screen.Height, button.Node.Path);
        }
    }

    /// <summary>
    /// The added slash makes the path match whole names only, so "answer" does not find "myanswer".
    /// If several nodes fit, the first is taken; if none does, First throws.
    /// </summary>
    private static Node Find(string path) =>
        Scenes.GetAll<Rect>().Select(rect => rect.Node).First(node => node.Path.EndsWith("/" + path, StringComparison.Ordinal));

    private static void Tap(string path) => Tap(Find(path));

    /// <summary>
    /// The frame between press and release lets the engine see both, and the ten after it give the
    /// click time to take effect.
    /// </summary>
    private static void Tap(Node node)
    {
        Vector2 place = node.Rect!.LocalToScreen(node.Rect.LocalArea.Center);
        Input.Press(place);
        RunFrames(1);
        Input.Release(place);
        RunFrames(10);
    }
}
