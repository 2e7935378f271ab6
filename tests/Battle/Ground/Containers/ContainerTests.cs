/*
 * Pins the order in which SlotMap, OrderedMap, StableSort and IndexedSet keep their items through
 * adding, removing and sorting. Each test changes one container in a fixed sequence and compares
 * the whole result, since the position of an item matters here as much as its presence. Walk turns
 * the slots of a SlotMap into a string for that purpose.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class ContainerTests
{
    [Fact]
    public void ANewEntryOfASlotMapTakesTheSlotFreedLast()
    {
        SlotMap<int, string> map = new();
        foreach (string name in new[] { "a", "b", "c", "d" })
        {
            Assert.True(map.TryAdd(name[0], name));
        }
        Assert.False(map.TryAdd('a', "again"));
        Assert.True(map.Remove('b'));
        Assert.True(map.Remove('d'));
        Assert.False(map.Remove('d'));
        // Slots 1 and 3 are free, and 3 was freed last, so "e" goes there and the walk gives a, c,
        // e. Then "f" takes slot 1 and "g" opens slot 4, which gives "afceg".
        map.TryAdd('e', "e");
        Assert.Equal("ace", Walk(map));
        map.TryAdd('f', "f");
        map.TryAdd('g', "g");
        Assert.Equal("afceg", Walk(map));
        Assert.Equal(5, map.Count);
        map.Clear();
        map.TryAdd('z', "z");
        Assert.Equal("z", Walk(map));
    }

    [Fact]
    public void AnOrderedMapKeepsTheOrderOfAdding()
    {
        OrderedMap<int, string> map = new() { [9] = "a", [3] = "b", [7] = "c" };
        // Removing 9 moves 3 and 7 forward, and adding it again puts it at the end. Setting the
        // existing key 3 changes its value but not its place.
        map.Remove(9);
        map.Add(9, "d");
        map[3] = "e";
        Assert.Equal((3, "e", 7, "c", 9, "d"),
            (map.KeyAt(0), map.ValueAt(0), map.KeyAt(1), map.ValueAt(1), map.KeyAt(2), map.ValueAt(2)));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(1000)]
    public void SortingKeepsEqualItemsInTheirOrder(int count)
    {
        SeededRandom random = new(count);
        // Few distinct keys make ties, and Place tells tied items apart.
        List<(int Key, int Place)> items = [.. Enumerable.Range(0, count).Select(i => (random.Next(7), i))];
        // OrderBy is a stable sort by its contract, so it can serve as the reference.
        List<(int Key, int Place)> expected = [.. items.OrderBy(item => item.Key)];
        StableSort.Sort(items, static (a, b) => a.Key - b.Key);
        Assert.Equal(expected, items);
    }

    [Fact]
    public void RemovingFromAnIndexedSetMovesTheLastItemIntoTheGap()
    {
        IndexedSet<string> set = new();
        foreach (string item in new[] { "p", "q", "r", "s" })
        {
            Assert.True(set.AddUnique(item));
        }
        Assert.False(set.AddUnique("p"));
        // From p, q, r, s the set becomes p, s, r: the index of "s" must change from 3 to 1.
        Assert.True(set.Remove("q"));
        Assert.Equal((3, 1, -1), (set.Count, set.IndexOf("s"), set.IndexOf("q")));
        // Writing by index must also forget the old item "s" and register "x" in its place.
        set[1] = "x";
        Assert.Equal((false, 1), (set.Contains("s"), set.IndexOf("x")));
        set.Sort(string.CompareOrdinal);
        Assert.Equal((0, 1, 2), (set.IndexOf("p"), set.IndexOf("r"), set.IndexOf("x")));
        set.RemoveAll(_ => true);
        Assert.Equal((0, false), (set.Count, set.Contains("p")));
    }

    private static string Walk(SlotMap<int, string> map)
    {
        string names = "";
        // SlotCount includes freed slots, for which TryGetAt returns false, so it may exceed
        // Count.
        for (int slot = 0; slot < map.SlotCount; slot++)
        {
            if (map.TryGetAt(slot, out string? name))
            {
                names += name;
            }
        }
        return names;
    }
}
