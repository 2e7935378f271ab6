/*
 * Checks the lobby's buttons and layout on real window templates. The first test walks through all
 * registered windows and their tabs and gathers the buttons that nobody listens to. The others
 * compare screen positions and send presses through Input, so that the click finds its target by
 * place as it does for a player.
 */
using System.Numerics;
using System.Reflection;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class LobbyButtonTests() : LobbyWindowTest("Window/500")
{
    /// <summary>
    /// The field is not public, so it is read by reflection; null in it counts as no listener. The
    /// name in the string must follow any renaming of the field.
    /// </summary>
    private static readonly FieldInfo _listeners = typeof(Listeners).GetField("_listeners", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>Whoever presses what sinks and sounds, but does nothing, takes the game for broken.</summary>
    [Fact]
    public void What_answers_a_press_does_something()
    {
        // Gathered over all windows before the assertion, so one run names every idle button. A
        // set, because a button outside the tabs is found again after each tab.
        HashSet<string> idle = [];
        foreach (int id in UIManager.Inst.GetAllClassDatas().Select(found => found.Attribute.IntTag))
        {
            AWindow window = UIManager.Inst.GetWindow(id)!;
            if (window.IsClose) UIManager.Inst.ShowWindow(id);
            RunFrames(4);
            idle.UnionWith(IdleButtons(window.Transform));
            // A window without ctrl_Tab has no tabs to go through.
            foreach (IButton tab in window.Transform.Find("ctrl_Tab")?.GetAll<IButton>() ?? [])
            {
                tab.onClick.Invoke();
                RunFrames(2);
                idle.UnionWith(IdleButtons(window.Transform));
            }
            window.Close();
        }
        Assert.Empty(idle);
    }

    [Fact]
    public void News_run_beside_the_clock_of_a_guest()
    {
        Widget(WidgetEnum.Broadcast).Show(null);
        Rect clock = UIManager.Inst.GetWindow(Windows.Main)!.Transform.Need<Rect>("allButton/btn_AntiAddiction");
        Rect news = Widget(WidgetEnum.Broadcast).Transform.Need<Rect>("Broadcast");
        // Both corners are turned into screen coordinates because each Rect has its own local
        // space. The clock's right edge must lie left of the news' left edge.
        Assert.True(clock.LocalToScreen(clock.LocalArea.Max).X < news.LocalToScreen(news.LocalArea.Min).X);
    }

    /// <summary>The third one is too many, and opens nothing in the main scene.</summary>
    [Fact]
    public void Two_quick_clicks_on_the_arrow_lead_back_two_windows()
    {
        // Opening and closing the hero list first puts it on the way back, so the arrow leads from
        // ChooseHero to HeroList and then to Main.
        Hub.ChooseHeroData.OpenHeroListUI(-1);
        UIManager.Inst.CloseWindow(Windows.HeroList);
        UIManager.Inst.ShowWindow(Windows.ChooseHero);
        RunFrames(2);
        Rect arrow = UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform.Need<Rect>("btn_Close");
        // Measured once, before the first click. The later clicks hit the same spot on the screen,
        // whatever window is there by then.
        Vector2 place = arrow.LocalToScreen(arrow.LocalArea.Center);
        foreach (Windows next in (Windows[])[Windows.HeroList, Windows.Main, Windows.Main])
        {
            Input.Press(place);
            Input.Release(place);
            RunFrames(8);
            Assert.Equal(next, (Windows)UIManager.Inst.FindNowWindow());
        }
    }

    /// <summary>
    /// A button is idle if it can be pressed and neither onClick nor onDownClick has a listener;
    /// one of the two is enough to pass. The parent's name is given too, as many buttons share a
    /// name.
    /// </summary>
    private static IEnumerable<string> IdleButtons(Node window) =>
        from button in window.GetAll<IButton>()
        where button.interactable && new Listeners[] { button.onClick, button.onDownClick }.All(listeners => _listeners.GetValue(listeners) is null)
        select $"{window.Name}: {button.Node.Parent!.Name}/{button.Node.Name}";
}
