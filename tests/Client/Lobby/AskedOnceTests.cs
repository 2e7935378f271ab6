/*
 * Puts itself in the gateway's place to hold back replies, and checks that a button does not
 * repeat a request while one is pending and how unreadable answers are treated. Requests pile up
 * in a list, and a test answers one by calling its stored reply, with null for a lost link. The
 * former link is put back on Dispose.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class AskedOnceTests : InterfaceTest, IGatewayLink
{
    private readonly IGatewayLink _link = Gateway.Link;
    private readonly List<Action<byte[]?>> _waiting = [];

    public AskedOnceTests() => Gateway.Link = this;

    public override void Dispose()
    {
        Gateway.Link = _link;
        base.Dispose();
    }

    /// <param name="isAnswered">Else the link is lost.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_button_has_asked_it_asks_again_only_when_the_wait_is_over(bool isAnswered)
    {
        Node node = Box("button", 100, 100, 200, 100);
        node.Add<Image>();
        node.Add<IButton>().onClick.AddListener(() =>
            Gateway.Request<s2c_info_main_buyGood>(new c2s_info_main_buyGood(), _ => { }));
        for (int i = 0; i < 2; i++) Tap(150, 150);
        // Two taps, one request: the second fell into the wait.
        Assert.Single(_waiting);
        // An empty body is a valid message with default values. Either outcome has to end the
        // wait, so the third tap gets through.
        _waiting[0](isAnswered ? [] : null);
        Tap(150, 150);
        Assert.Equal(2, _waiting.Count);
    }

    [Fact]
    public void An_answer_that_can_not_be_read_is_none()
    {
        string told = "";
        Gateway.Request<s2c_info_main_buyGood>(new c2s_info_main_buyGood(), _ => told += "answer", () => told += "none");
        // A single byte that can not be parsed: the failure callback runs instead of the answer,
        // and one error is written.
        _waiting[0]([255]);
        Assert.Equal("none", told);
        Assert.Single(TakeErrors());
    }

    void IGatewayLink.Request(string route, byte[] body, Action<byte[]?> reply) => _waiting.Add(reply);

    void IGatewayLink.Listen(string route, Action<byte[]?> handler) { }

    void IGatewayLink.Forget(string route) { }
}
