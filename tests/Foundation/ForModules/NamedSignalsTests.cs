using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class NamedSignalsTests
{
    [Fact]
    public void Who_listens_by_name_takes_his_turn_among_the_others()
    {
        List<string> heard = [];
        LobbySignal<string> signal = new();
        NamedSignals names = new() { { "news", signal } };
        signal.AddListener(() => heard.Add("first"));
        names.AddListener("news", news => heard.Add($"second {news}"), false);
        signal.AddListener(() => heard.Add("third"));
        names.SetData("news", "a", true);
        Assert.Equal(["first", "second a", "third"], heard);
        Assert.Equal("a", names.GetData<string>("news"));
    }

    [Fact]
    public void Only_what_nobody_has_heard_is_told_to_who_comes_later()
    {
        List<object?> heard = [];
        LobbySignal<int> signal = new();
        NamedSignals names = new() { { "news", signal } };
        signal.Dispatch(1);
        signal.AddListener(_ => { });
        signal.Dispatch(2);
        names.AddListener("news", heard.Add, true);
        Assert.Equal([1], heard);
    }
}
