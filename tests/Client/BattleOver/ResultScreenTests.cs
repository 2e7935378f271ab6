/*
 * Opens the result screen over the lobby and drives it by server pushes, button presses and a
 * change of window size. The constructor loads and shows the widget, and each test then looks at
 * its nodes through Screen and Find. Pushes change the offer of another round, but the tests run
 * frames before they read the caption or the place of the offer.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

/// <summary>The result of the made-up player's last battle, which he fought in the middle of three.</summary>
public sealed class ResultScreenTests : LobbyTest
{
    private const string Again = "subWinPodium/podiumUInear/ctrl_Again";

    public ResultScreenTests()
    {
        // Must be set before the widget loads, so that texts looked up while it is being built are
        // found.
        Templates.FindText = AnalysisInTranslate.GetTableInTranslate;
        BareStart.Open(() =>
        {
            UIWidgetManager.Inst.LoadWidget((int)WidgetEnum.BattleOver);
            Screen.Show(null, () => { });
        });
        RunFrames(3);
        Assert.True(Screen.IsOpen);
    }

    private static WidgetWindow Screen => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleOver)!;

    private static string Caption => Find<Text>("/agame/agameTex").text;

    private static string StateOfMate => Find<Text>("/teammate_1/txt_ready").text;

    /// <summary>
    /// The offer counts as shown while its node lies right of its anchor; the tests read the
    /// position, not an active flag.
    /// </summary>
    private static bool IsOffered => Find<Rect>("").AnchoredPosition.X > 0;

    public override void Dispose()
    {
        UIWidgetManager.Inst.UnLoadallWidget();
        base.Dispose();
    }

    [Fact]
    public void Another_round_is_offered_until_the_count_ends()
    {
        Hub.Pushes.Run(new s2c_onPlayAgainTimeStart());
        RunFrames(2);
        Assert.Equal("再来一局（10）", Caption);
        // These frames bring the count from 10 to 7; the 200 further down run it out, which also
        // takes the number from the caption.
        RunFrames(60);
        Assert.Equal(("再来一局（7）", true), (Caption, IsOffered));
        Hub.Pushes.Run(new s2c_onPlayAgainReadyOrNot { Uid = 2001, IsReady = true });
        // The mate who is ready shows the word for it, while the other, who hasn't answered, shows
        // the running count.
        Assert.Equal(("已准备", "7"), (StateOfMate, Find<Text>("/teammate_2/txt_ready").text));
        RunFrames(200);
        Assert.Equal(("再来一局", false), (Caption, IsOffered));
    }

    [Fact]
    public void A_mate_who_leaves_ends_the_offer()
    {
        Hub.Pushes.Run(new s2c_onPlayAgainReadyOrNot { Uid = 2001, IsReady = true });
        RunFrames(10);
        Assert.Equal(("已准备", true), (StateOfMate, IsOffered));
        // IsReady is left out and therefore false, which the screen takes as leaving, even from a
        // mate who was ready.
        Hub.Pushes.Run(new s2c_onPlayAgainReadyOrNot { Uid = 2001 });
        RunFrames(10);
        Assert.Equal(("已离开", false), (StateOfMate, IsOffered));
    }

    [Fact]
    public void A_pressed_medal_tells_what_it_is_for()
    {
        string[] words = ["第一滴血", "完成双杀", "完成三杀", "宛如天神", "获得金币最多", "摧毁防御塔最多", "对英雄伤害最多", "承受英雄伤害最多", "击杀最多"];
        UIWidgetManager.Inst.LoadWidget((int)WidgetEnum.Tips);
        Node medals = Screen.Transform.Need("subWinPodium/team0").Children[0].Need("merits");
        // Each press adds a line to the tips and none replaces an earlier one, so the texts must
        // match the words in number and in order.
        foreach (Node medal in medals.Children) medal.Need<IButton>().onClick.Invoke();
        Assert.Equal(words, UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.Tips)!.Transform.GetAll<Text>().Select(line => line.text));
    }

    [Fact]
    public void The_seam_stays_between_the_sides_and_beside_the_wreath_when_the_window_gets_another_shape()
    {
        Rect screen = Screen.Transform.Rect!, mask = Screen.Transform.Need<Rect>("mask");
        float gap = FromWreathToSeam();
        // The full name is needed because the property Screen of this class hides the engine's
        // Screen.
        Valley.Engine.Screen.Resize(1900, 800);
        RunFrames(2);
        Assert.Equal(0.57f, mask.Width / screen.Width, 0.01f);
        Assert.Equal(gap, FromWreathToSeam(), 1f);

        // The mask is measured from the left edge, the wreath from the middle. On a screen 1000
        // wide the mask is 570, so the seam lies 70 right of the middle, and the wreath's own
        // position is taken from that.
        float FromWreathToSeam() => mask.Width - screen.Width / 2 - Screen.Transform.Need("subWinPodium/img_result").LocalPosition.X;
    }

    /// <summary>
    /// The part is simply appended to the path, so it starts with a slash, or is empty for the node
    /// of the offer itself.
    /// </summary>
    private static T Find<T>(string part) where T : class => Screen.Transform.Need<T>(Again + part);
}
