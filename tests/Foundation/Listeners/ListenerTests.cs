using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class ListenerTests
{
    private readonly ADataListener store = new();
    private readonly List<object?> seen = [];

    public ListenerTests() => store.AddData("Gold");

    [Fact]
    public void FirstListenerGetsTheNewestTwentyValues()
    {
        for (int i = 1; i <= 25; i++) store.SetData("Gold", i, true);
        store.AddListener("Gold", seen.Add, true);
        Assert.Equal(Enumerable.Range(6, 20).Cast<object?>(), seen);
    }

    [Fact]
    public void ListenersAreCalledOnceOrUntilRemoved()
    {
        Action<object?> listener = value => seen.Add($"always {value}");
        store.AddListener("Gold", listener, false);
        store.AddListenerOnce("Gold", value => seen.Add($"once {value}"), false);
        store.SetData("Gold", 1, true);
        store.SetData("Gold", 2, false);
        store.SetData("Gold", 3, true);
        store.RemoveListener("Gold", listener);
        store.SetData("Gold", 4, true);
        Assert.Equal(["once 1", "always 1", "always 3"], seen);
        Assert.Equal(4, store.GetData<int>("Gold"));
    }

    [Fact]
    public void AnOwnerThatIsGoneHearsNothingMore()
    {
        Owner owner = new();
        ListenerOwner.Run(owner, () => owner.Listen(store, seen));
        store.SetData("Gold", 1, true);
        owner.IsGone = true;
        store.SetData("Gold", 2, true);
        Assert.Equal(["method 1", "lambda 1", "other 1", "other 2"], seen);
    }

    private sealed class Owner : IListenerOwner
    {
        private List<object?> seen = [];

        public bool IsGone { get; set; }

        public void Listen(ADataListener store, List<object?> into)
        {
            seen = into;
            store.AddListener("Gold", Take, false);
            store.AddListener("Gold", value => into.Add($"lambda {value}"), false);
            // Something with a life of its own that only happens to be made meanwhile.
            new Other().Listen(store, into);
        }

        private void Take(object? value) => seen.Add($"method {value}");
    }

    private sealed class Other
    {
        public void Listen(ADataListener store, List<object?> into) => store.AddListener("Gold", value => into.Add($"other {value}"), false);
    }
}
