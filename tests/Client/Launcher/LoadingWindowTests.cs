/*
 * Opens the loading window through the real UI manager and checks its progress bar, its tips and
 * its logo. The constructor brings up the gallery preview, lets ten frames pass, then loads and
 * shows the window, so a test starts with it standing on the top layer. From there the tests speak
 * to the window by messages and read the result from its nodes. Dispose unloads windows and
 * widgets while the engine is still up.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class LoadingWindowTests : EngineTest
{
    private const int Loading = (int)Windows.Logo;

    private readonly Node _window;

    public LoadingWindowTests()
    {
        GameCode.Use();
        GalleryPreview.Open(GalleryPreview.Root);
        RunFrames(10);
        UIManager.Inst.LoadWindows(Loading);
        UIManager.Inst.ShowWindow(Loading, UILayer.Top);
        _window = UIManager.Inst.GetWindow(Loading)!.Transform;
        RunFrames(2);
    }

    public override void Dispose()
    {
        UIManager.Inst.UnLoadALLWindows();
        UIWidgetManager.Inst.UnLoadallWidget();
        base.Dispose();
    }

    /// <summary>
    /// 7 of 21 is 0.333 and reads "33%", 20 of 21 is 0.952 and reads "95%"; the slider gets the
    /// unrounded quotient.
    /// </summary>
    [Theory]
    [InlineData(7, 21, "33%")]
    [InlineData(20, 21, "95%")]
    public void The_bar_shows_the_share_that_is_loaded(int count, int load, string expected)
    {
        WindowData data = WindowData.Create(Window_Logo.OnLoadBattles);
        data.AddData("count", count);
        data.AddData("load", load);
        UIManager.Inst.SendMessage(Loading, data);
        Assert.Equal(expected, _window.Need<Text>("tx_loading").text);
        Assert.Equal((float)count / load, _window.Need<Slider>("img_Slider").Value);
    }

    [Fact]
    public void Tips_turn_while_the_rest_loads_and_end_with_the_window()
    {
        ScreenViewManager.Inst.Init();
        Text tip = _window.Need<Text>("tx_intro");
        string first = AnalysisInTranslate.GetTableInTranslate(LogoConst.logotips[0]), second = AnalysisInTranslate.GetTableInTranslate(LogoConst.logotips[1]);
        Assert.Equal(first, tip.text);
        UIManager.Inst.SendMessage(Loading, WindowData.Create(Window_Logo.OnLoadWindows));
        RunFrames(62);
        Assert.Equal(second, tip.text);
        UIManager.Inst.CloseWindow(Loading);
        // As many frames as were enough for one turn before, so a tip that still ran after closing
        // would show here.
        RunFrames(62);
        Assert.Equal(second, tip.text);
        // What does not exist yet is told, and keeps nobody from going on.
        TakeErrors();
    }

    [Fact]
    public void The_name_of_the_game_follows_when_the_players_language_becomes_known()
    {
        ScreenViewManager.Inst.Init();
        UIManager.Inst.SendMessage(Loading, WindowData.Create(Window_Logo.OnLoadWindows));
        Image logo = _window.Need<Image>("Image");
        Sprite? chinese = logo.Sprite;
        Languages.Use(ELanguage.English);
        try
        {
            RunFrames(62);
            Assert.NotSame(chinese, logo.Sprite);
        }
        finally
        {
            // The language is shared by the whole process, so it goes back even when the assertion
            // fails.
            Languages.Use(ELanguage.Chinese);
        }
        TakeErrors();
    }
}
