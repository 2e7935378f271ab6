/*
 * Pins how Signal calls its listeners and how SignalSet hands out signals by key. Listeners append
 * to _calls, so a test can compare the exact order and number of calls. xUnit creates a new
 * instance for each test, which gives every test an empty signal and list.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class SignalTests
{
    private readonly Signal<string> _signal = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void ListenersRunInTheOrderOfSubscriptionAndAsOftenAsSubscribed()
    {
        // Dispatching without listeners is allowed and does nothing.
        _signal.Dispatch("nobody");
        _signal.AddListener(First);
        _signal.AddListener(Second);
        _signal.AddListener(First);
        _signal.Dispatch("a");
        // One removal takes away one subscription, the latest: "b" still reaches First before
        // Second.
        _signal.RemoveListener(First);
        _signal.Dispatch("b");
        _signal.Clear();
        _signal.Dispatch("c");
        Assert.Equal(["1a", "2a", "1a", "1b", "2b"], _calls);
    }

    [Fact]
    public void ChangesDuringADispatchShowInTheNext()
    {
        void Change(string text)
        {
            _calls.Add("change" + text);
            // The running dispatch keeps the listeners it began with. First is therefore still
            // called with "a" after its removal, and Second is called only from "b" on.
            _signal.RemoveListener(Change);
            _signal.RemoveListener(First);
            _signal.AddListener(Second);
        }
        _signal.AddListener(Change);
        _signal.AddListener(First);
        _signal.Dispatch("a");
        _signal.Dispatch("b");
        Assert.Equal(["changea", "1a", "2b"], _calls);
    }

    [Fact]
    public void ABrokenListenerIsLoggedAndTheNextOneRuns()
    {
        using LogCatcher log = new();
        _signal.AddListener(_ => throw new InvalidOperationException("broken panel"));
        _signal.AddListener(First);
        _signal.Dispatch("a");
        Assert.Equal(["1a"], _calls);
        // The exception does not reach the caller of Dispatch; it leaves exactly one error in the
        // log.
        Assert.Contains("broken panel", Assert.Single(log.Errors));
    }

    [Fact]
    public void DispatchingAllocatesNothing()
    {
        Signal<int, SVector3> signal = new();
        int sum = 0;
        signal.AddListener((number, pos) => sum += number + pos.x);
        // The first call takes one-time costs such as compilation, so that only the second is
        // measured.
        signal.Dispatch(1, SVector3.right);
        long before = GC.GetAllocatedBytesForCurrentThread();
        signal.Dispatch(1, SVector3.right);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // Each of the two calls adds 1 + 1000.
        Assert.Equal(2002, sum);
    }

    [Fact]
    public void AKeyOfASetBelongsToOneFormOfSignal()
    {
        SignalSet<int> set = new();
        Signal<int>? first = set.GetSignal<int>(5);
        Assert.NotNull(first);
        // The key 5 was first asked for with an int argument. Other forms get null rather than a
        // second signal under the same key.
        Assert.Null(set.GetSignal<string>(5));
        Assert.Null(set.GetSignal(5));
        Assert.Same(first, set.GetSignal<int>(5));
    }

    private void First(string text) => _calls.Add("1" + text);

    private void Second(string text) => _calls.Add("2" + text);
}
