using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class ListenerTests
{
    private readonly ADataListener _store = new();
    private readonly List<object?> _seen = [];

    public ListenerTests() => _store.AddData("Gold");

    [Fact]
    public void FirstListenerGetsTheNewestTwentyValues()
    {
        for (int i = 1; i <= 25; i++) _store.SetData("Gold", i, true);
        _store.AddListener("Gold", _seen.Add, true);
        Assert.Equal(Enumerable.Range(6, 20).Cast<object?>(), _seen);
    }

    [Fact]
    public void ListenersAreCalledOnceOrUntilRemoved()
    {
        Action<object?> listener = value => _seen.Add($"always {value}");
        _store.AddListener("Gold", listener, false);
        _store.AddListenerOnce("Gold", value => _seen.Add($"once {value}"), false);
        _store.SetData("Gold", 1, true);
        _store.SetData("Gold", 2, false);
        _store.SetData("Gold", 3, true);
        _store.RemoveListener("Gold", listener);
        _store.SetData("Gold", 4, true);
        Assert.Equal(["once 1", "always 1", "always 3"], _seen);
        Assert.Equal(4, _store.GetData<int>("Gold"));
    }

    [Fact]
    public void AListenerThatFailsTakesNothingFromTheOthers()
    {
        _store.AddListener("Gold", _ => throw new InvalidOperationException("broken"), false);
        _store.AddListener("Gold", _seen.Add, false);
        _store.SetData("Gold", 1, true);
        Assert.Equal([1], _seen);
    }

    [Fact]
    public void AnOwnerThatIsGoneHearsNothingMore()
    {
        Owner owner = new();
        ListenerOwner.Run(owner, () => owner.Listen(_store, _seen));
        _store.SetData("Gold", 1, true);
        owner.IsGone = true;
        _store.SetData("Gold", 2, true);
        Assert.Equal(["method 1", "lambda 1", "other 1", "other 2"], _seen);
    }

    private sealed class Owner : IListenerOwner
    {
        private List<object?> _seen = [];

        public bool IsGone { get; set; }

        public void Listen(ADataListener store, List<object?> into)
        {
            _seen = into;
            store.AddListener("Gold", Take, false);
            store.AddListener("Gold", value => into.Add($"lambda {value}"), false);
            // Something with a life of its own that only happens to be made meanwhile.
            new Other().Listen(store, into);
        }

        private void Take(object? value) => _seen.Add($"method {value}");
    }

    private sealed class Other
    {
        public void Listen(ADataListener store, List<object?> into) => store.AddListener("Gold", value => into.Add($"other {value}"), false);
    }
}
