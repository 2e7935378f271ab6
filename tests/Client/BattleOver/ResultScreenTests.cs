using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>The result of the made-up player's last battle, which he fought in the middle of three.</summary>
public sealed class ResultScreenTests : EngineTest
{
    private const string Rewards = "subWinPodium/podiumUInear/";

    private readonly IGatewayLink link = Gateway.Link;

    public ResultScreenTests()
    {
        OwnCode.Add(typeof(Node).Assembly, typeof(UserNetData).Assembly);
        Templates.FindText = AnalysisInTranslate.GetTableInTranslate;
        BareStart.Open(() =>
        {
            GameDataManager.Inst.Init();
            AnalysisInTranslate.ChangeLanguage(ELanguage.Chinese);
            SampleGateway.Enter();
            UIWidgetManager.Inst.LoadWidget((int)WidgetEnum.BattleOver);
            Screen.Show(null, () => { });
        });
        RunFrames(3);
        Assert.True(Screen.IsOpen);
    }

    private static WidgetWindow Screen => UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleOver)!;

    private static string Caption => Find<Text>(Rewards + "ctrl_Again/agame/agameTex").text;

    private static bool IsOffered => Find<Rect>(Rewards + "ctrl_Again").AnchoredPosition.X > 0;

    public override void Dispose()
    {
        UIWidgetManager.Inst.UnLoadallWidget();
        Gateway.Link = link;
        BResources.Loader = null;
        base.Dispose();
    }

    [Fact]
    public void Another_round_is_offered_until_the_count_ends()
    {
        Push("onPlayAgainTimeStart");
        RunFrames(2);
        Assert.Equal("再来一局（10）", Caption);
        RunFrames(60);
        Assert.Equal(("再来一局（7）", true), (Caption, IsOffered));
        RunFrames(200);
        Assert.Equal(("再来一局", false), (Caption, IsOffered));
    }

    [Fact]
    public void A_mate_who_leaves_ends_the_offer()
    {
        Push("onPlayAgainReadyOrNot", new s2c_onPlayAgainReadyOrNot { Uid = 2001, IsReady = true });
        RunFrames(10);
        Assert.Equal(("已准备", true), (Find<Text>(Rewards + "ctrl_Again/teammate_1/txt_ready").text, IsOffered));
        Push("onPlayAgainReadyOrNot", new s2c_onPlayAgainReadyOrNot { Uid = 2001 });
        RunFrames(10);
        Assert.Equal(("已离开", false), (Find<Text>(Rewards + "ctrl_Again/teammate_1/txt_ready").text, IsOffered));
    }

    private static void Push(string route, Google.Protobuf.IMessage? message = null) =>
        GameDataManager.Inst.UserData!.Pushes.Run(route, message is null ? null : Google.Protobuf.MessageExtensions.ToByteArray(message));

    private static T Find<T>(string path) where T : class => Screen.Transform.Find<T>(path)!;
}
