using CsMsg;
using Valley.Client;
using Valley.Servers;

namespace Valley.Tests.Play;

public sealed class RoughLineTest : OnlineTest
{
    private readonly List<string> _ends = [];

    [Fact]
    public void Whoever_waits_for_an_answer_hears_of_a_lost_link()
    {
        LogIn();
        Server.Line = Line.Rough;
        Ask("one");
        Ask("two");
        RunUntil(() => _ends.Count == 4);
        Assert.Equal(["one: answer", "one: over", "two: answer", "two: over"], _ends);

        _ends.Clear();
        Ask("three");
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => _ends.Count == 2);
        Ask("four");
        Assert.Equal(["three: none", "three: over", "four: none", "four: over"], _ends);
    }

    private void Ask(string name) =>
        Gateway.Request<s2c_connector_main_getTime>("connector.main.getTime", new c2s_connector_main_getTime(), _ => _ends.Add($"{name}: answer"), () => _ends.Add($"{name}: none"))
            .WhenOver(() => _ends.Add($"{name}: over"));
}
