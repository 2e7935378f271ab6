using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class LobbySignalTests
{
    private readonly LobbySignal<int> _signal = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void Listeners_are_called_in_order_and_one_that_joins_on_the_way_too()
    {
        _signal.AddListener(number =>
        {
            _heard.Add($"first {number}");
            if (number == 1) _signal.AddListener(late => _heard.Add($"late {late}"));
        });
        _signal.AddListener(() => _heard.Add("plain"));
        _signal.Dispatch(1);
        _signal.Dispatch(2);
        Assert.Equal(["first 1", "plain", "late 1", "first 2", "plain", "late 2"], _heard);
    }

    [Fact]
    public void A_listener_that_fails_takes_nothing_from_the_others()
    {
        _signal.AddListener(_ => throw new InvalidOperationException("broken"));
        _signal.AddListener(number => _heard.Add($"{number}"));
        _signal.Dispatch(1);
        Assert.Equal(["1"], _heard);
    }

    [Fact]
    public void An_owner_that_is_gone_hears_nothing_more()
    {
        Owner owner = new();
        ListenerOwner.Run(owner, () => owner.Listen(_signal, _heard));
        _signal.Dispatch(1);
        owner.IsGone = true;
        _signal.Dispatch(2);
        Assert.Equal(["method 1", "lambda 1", "other 1", "other 2"], _heard);
    }

    private sealed class Owner : IListenerOwner
    {
        private List<string> _heard = [];

        public bool IsGone { get; set; }

        public void Listen(LobbySignal<int> signal, List<string> into)
        {
            _heard = into;
            signal.AddListener(Take);
            signal.AddListener(number => into.Add($"lambda {number}"));
            // Something with a life of its own that only happens to be made meanwhile.
            new Other().Listen(signal, into);
        }

        private void Take(int number) => _heard.Add($"method {number}");
    }

    private sealed class Other
    {
        public void Listen(LobbySignal<int> signal, List<string> into) => signal.AddListener(number => into.Add($"other {number}"));
    }
}
