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
    public void AListenerMayLeaveAndTellSomethingItself()
    {
        _store.AddData("Diamonds");
        _store.AddListener("Gold", LeaveAndTell, false);
        _store.AddListener("Gold", value => _seen.Add($"second {value}"), false);
        _store.AddListenerOnce("Gold", value =>
        {
            _seen.Add($"once {value}");
            if (_seen.Count < 9) _store.SetData("Gold", 2, true);
        }, false);
        _store.SetData("Gold", 1, true);
        Assert.Equal(["once 1", "first 2", "second 2", "second 1"], _seen);

        void LeaveAndTell(object? value)
        {
            _seen.Add($"first {value}");
            _store.RemoveListener("Gold", LeaveAndTell);
            _store.SetData("Diamonds", value, true);
        }
    }
}
