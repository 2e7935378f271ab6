using Valley.Foundation;
using Keyed = Valley.Foundation.Tools.SimplePool<string>;

namespace Valley.Tests.Foundation;

public class PoolTests
{
    [Fact]
    public void ListGivenBackTwiceGoesOutOnce()
    {
        List<int> list = ListPool<int>.Get();
        list.Add(1);
        ListPool<int>.Recycle(list);
        ListPool<int>.Recycle(list);
        List<int> again = ListPool<int>.Get();
        Assert.Same(list, again);
        Assert.Empty(again);
        Assert.NotSame(again, ListPool<int>.Get());
    }

    [Fact]
    public void SmallerPoolDropsWhatItHolds()
    {
        SimplePool<object> pool = new(2);
        for (int i = 0; i < 3; i++) pool.Recycle(new object());
        Assert.Equal(2, pool.Size());
        pool.maxSize = 1;
        Assert.Equal(1, pool.Size());
        pool.maxSize = -1;
        Assert.Equal((0, 0), (pool.maxSize, pool.Size()));
    }

    [Fact]
    public void KeyedPoolHandsOutAgainAndCleansUpAll()
    {
        List<string> cleared = new();
        Keyed pool = new(2) { OnClear = cleared.Add };
        Assert.Null(pool.Get(null));
        pool.Get(() => "a");
        pool.Get(() => "b");
        pool.Release("a");
        Assert.Equal("a", pool.Get(() => "c"));
        pool.Clear();
        Assert.Equal(["a", "b"], cleared);
    }

    [Fact]
    public void SingletonIsMadeOnceWhateverThreadAsks()
    {
        Slow[] found = new Slow[8];
        Parallel.For(0, found.Length, i => found[i] = Slow.instance);
        Assert.Single(found.Distinct());
        Assert.Equal(1, Slow.Made);
    }

    private sealed class Slow : Singleton<Slow>
    {
        public static int Made;

        public Slow()
        {
            Thread.Sleep(5);
            Interlocked.Increment(ref Made);
        }
    }
}
