/*
 * Checks the window manager: the way back through opened windows, the drawing order, loading in
 * the background, and closing against unloading. Most tests register plain windows, load them at
 * once and then compare which are open, which is on top and which errors were logged. Tests of
 * background loading let frames run, because the shelf answers two frames after it is asked.
 */
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class WindowManagerTests : WindowTest
{
    private const int Main = 500, Mail = 1000, Bag = 1800, Store = 1900;

    [Fact]
    public void The_way_back_leads_through_the_windows_that_were_opened()
    {
        LoadAll();
        foreach (int id in (int[])[Mail, Main, Store, Mail]) Show(id);
        // Mail was opened first and again last. Only its latest visit counts, so the way to it is
        // Main and Store.
        Assert.Equal([Main, Store], Windows.FindwindowProcess(Mail));
        Windows.CloseWindow(Store);

        // Store was closed by hand, yet going back from Mail opens it again, and as the last child
        // of its layer, which is on top.
        Window(Mail).BackTrack();
        Assert.Equal((Store, true, false), (Windows.FindNowWindow(), Window(Mail).IsClose, Window(Store).IsClose));
        Assert.Same(Window(Store).Transform, Windows.Bottom!.Children[^1]);
        Window(Store).BackTrack();
        Assert.Equal(Main, Windows.FindNowWindow());
        Assert.Empty(TakeErrors());

        void Show(int id)
        {
            // An open window is closed first, so that showing it counts as a new visit.
            if (!Window(id).IsClose) Windows.CloseWindow(id);
            Windows.ShowWindow(id);
        }
    }

    [Fact]
    public void However_a_player_has_walked_through_the_windows_the_way_back_leads_home()
    {
        LoadAll();
        int[] all = [Main, Mail, Store, Bag], rooms = all[1..];
        // The fixed seed makes every run take the same walks, so a failure can be repeated.
        Random choice = new(1);
        Windows.ShowWindow(Main);
        for (int walk = 0; walk < 300; walk++)
        {
            for (int step = 0; step < 8; step++)
            {
                int room = rooms[choice.Next(rooms.Length)];
                // One step in four goes back, even when only Main is open; that must neither close
                // it nor log an error.
                if (choice.Next(4) == 0) Window(Seen()).BackTrack();
                else if (Window(room).IsClose)
                {
                    // Some rooms stay open below the next one, the main scene never does.
                    if (Seen() == Main || choice.Next(2) == 0) Windows.CloseWindow(Seen());
                    Windows.ShowWindow(room);
                }
            }
            // At most three rooms can be open above Main, so three steps back must do. The limit
            // also keeps a way that runs in circles from hanging the test.
            for (int i = 0; i < rooms.Length && Seen() != Main; i++) Window(Seen()).BackTrack();
            Assert.Equal([Main], all.Where(id => !Window(id).IsClose));
        }
        Assert.Empty(TakeErrors());

        // The open window with the highest sibling index is the one the player sees. One must be
        // open, as MaxBy throws on an empty sequence of numbers.
        int Seen() => all.Where(id => !Window(id).IsClose).MaxBy(id => Window(id).Transform.SiblingIndex);
    }

    [Fact]
    public void Back_from_a_window_that_is_not_the_last_one_opens_nothing_and_is_reported()
    {
        LoadAll();
        foreach (int id in (int[])[Main, Store, Mail]) Windows.ShowWindow(id);
        Window(Store).BackTrack();
        // Store lies below Mail. The call logs two errors and leaves Mail the current window.
        Assert.Equal(2, TakeErrors().Length);
        Assert.Equal(Mail, Windows.FindNowWindow());
    }

    [Fact]
    public void Each_window_is_drawn_above_all_parts_of_those_below_it()
    {
        Register(Main);
        Register(Store, """
            <Node place="fill">
              <Text name="title" />
              <Node name="far"><Add type="Canvas" sortingLayer="Center" /></Node>
              <Node name="near"><Add type="Canvas" sortingOrder="5" /></Node>
            </Node>
            """);
        Register(Mail);
        Windows.LoadWindows(Main, Store, Mail);
        foreach (int id in (int[])[Main, Store, Mail]) Windows.ShowWindow(id, UILayer.Center);
        // Windows are 100 apart, their parts 2. In Store "far" gets 104 and "near" 102 although
        // near asks for order 5, because the sorting layer of a part weighs more than its order.
        // Afterwards all of them are in the layer of the window, so these numbers alone decide.
        Assert.Equal([0, 100, 104, 102, 200], ((int[])[Main, Store, Mail]).SelectMany(id => Window(id).Transform.GetAll<Canvas>())
            .Select(canvas => canvas.SortingOrder));
        Assert.All(Windows.Center!.GetAll<Canvas>(), canvas => Assert.Equal("Center", canvas.SortingLayer));
    }

    [Fact]
    public void Every_window_that_is_asked_for_counts_as_loaded_in_the_end()
    {
        Register(Main);
        Register(Store, template: null);
        List<string> told = [];
        // Main counts once though it is named twice, which makes three. Store without a template
        // and the unknown 123456 are counted as done too, or whoever waits for 3/3 would wait for
        // ever.
        Windows.AsyncLoadWindows([Main, Main, Store, 123456], (all, done) => told.Add($"{done}/{all}"));
        Windows.AsyncLoadWindows([Main], (all, done) => told.Add($"again {done}/{all}"));
        // Main isn't loaded yet, so the message must be kept and delivered once it is.
        Windows.SendMessage(Main, News("early"));
        RunFrames(5);
        Assert.Equal(["1/3", "2/3", "3/3", "again 1/1"], told.Order());
        Assert.Equal(["early"], Window(Main).Heard);
        Windows.SendMessage(Main, News("late"));
        Assert.Equal(["early", "late"], Window(Main).Heard);
        Assert.False(Window(Store).IsLoad);
        Assert.Contains(nameof(PlainWindow), Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_window_that_was_dropped_on_its_way_comes_when_it_is_asked_for_again()
    {
        Register(Main);
        Windows.AsyncLoadWindows([Main]);
        Windows.UnLoadWindows(Main);
        // The shelf doesn't cancel, so the answer to the first request comes as well. Still only
        // one window may be made.
        Windows.AsyncLoadWindows([Main]);
        RunFrames(5);
        Assert.True(Window(Main).IsLoad);
        Assert.Single(Windows.Bottom!.Children);
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_closed_window_stays_ready_out_of_sight_and_a_gone_one_hears_nothing_more()
    {
        LoadAll();
        Windows.ShowWindow(Mail);
        Windows.CloseWindow(Mail);
        PlainWindow mail = Window(Mail);
        // Closing leaves the node active, but transparent and moved far to the side, so the window
        // goes on hearing signals.
        Assert.Equal((true, 0f, 9999f), (mail.Transform.ActiveInTree, mail.Transform.Need<CanvasGroup>().Alpha, mail.Transform.Rect!.AnchoredPosition.X));
        PlainWindow.GoldChanged.Dispatch(5);
        Assert.Equal("5", mail.Title.text);
        Windows.UnLoadWindows(Mail);
        RunFrames(1);
        PlainWindow.GoldChanged.Dispatch(6);
        Assert.Equal("5", mail.Title.text);
        // Main was never shown, and hears the signal because it is loaded.
        Assert.Equal("6", Window(Main).Title.text);
    }

    private void LoadAll()
    {
        foreach (int id in (int[])[Main, Mail, Store, Bag]) Register(id);
        Windows.LoadWindows(Main, Mail, Store, Bag);
    }

    private static WindowData News(string text)
    {
        WindowData data = WindowData.Create("news");
        data.AddData("text", text);
        return data;
    }
}
