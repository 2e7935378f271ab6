/*
 * Checks that an exception in one widget or window is logged and doesn't stop the managers from
 * handling the others. Each test registers a class that throws next to a sound one, sends both
 * through a manager and looks at the sound one. Dispose then requires that an error was logged.
 */
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.Tests.Interface;

/// <summary>What one class does wrong, perhaps of a published module, is no matter of the others.</summary>
public sealed class BrokenRoomTests : WindowTest
{
    private const int Broken = 9001, Sound = 9002;

    private static UIWidgetManager Widgets => UIWidgetManager.Inst;

    public override void Dispose()
    {
        Windows.UnLoadALLWindows();
        // The errors are taken before the base class cleans up, and a test in which nothing was
        // logged fails here.
        Assert.NotEmpty(TakeErrors());
        base.Dispose();
    }

    [Fact]
    public void A_broken_widget_stays_out_of_sight_and_keeps_nobody_from_coming_and_going()
    {
        RegisterWidget(Broken, typeof(BrokenWidget));
        RegisterWidget(Sound, typeof(SoundWidget));
        Widgets.LoadWidget(Broken, Sound);
        // Init has thrown, yet the widget is still found and is fully transparent.
        Assert.Equal(0, Widgets.FindWidget(Broken)!.Transform.Need<CanvasGroup>().Alpha);
        WidgetWindow sound = Widgets.GetWidgetWindow(Sound)!;
        sound.Show(null);
        Widgets.CloseAllWidgetWindows();
        Assert.False(sound.IsOpen);
    }

    [Fact]
    public void A_window_that_can_not_close_keeps_no_other_one_open()
    {
        Register(Broken);
        Register(Sound);
        // Register has entered PlainWindow for this number. Saving again under the same number
        // puts StuckWindow in its place and keeps the attribute, and with it the template path.
        Windows.SaveAttribute(Broken, new ClassData(Windows.GetClassData(Broken)!.Attribute, typeof(StuckWindow)));
        Windows.LoadWindows(Broken, Sound);
        foreach (int id in (int[])[Broken, Sound]) Windows.ShowWindow(id);
        Windows.CloseAllWindows();
        // Window casts to PlainWindow, so it may be asked for the sound window but not for the
        // stuck one.
        Assert.True(Window(Sound).IsClose);
    }

    private void RegisterWidget(int id, Type type)
    {
        UIWidgetAttribute about = new(id, $"widget{id}");
        Widgets.SaveAttribute($"{id}", new ClassData(about, type));
        Shelf.Add(about.ResourcePath, "<Node place=\"fill\" />");
    }

    private sealed class BrokenWidget(string path) : WidgetWindow(path)
    {
        public override void Init() => throw new InvalidOperationException();

        /// <summary>As one does that needs what Init has not made.</summary>
        public override void Hide() => throw new InvalidOperationException();
    }

    private sealed class SoundWidget(string path) : WidgetWindow(path);

    private sealed class StuckWindow(string path) : AWindow(path)
    {
        public override void Close() => throw new InvalidOperationException();
    }
}
