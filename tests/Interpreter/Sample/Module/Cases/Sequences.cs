/*
 * Runs LINQ queries, iterators, list operations and array expressions, and returns each method's
 * results as one string. Bag supplies the same four items to Queries, Iterators and Sorting
 * through its enumerator, which foreach, spreads and LINQ consume. Countdown is the hand-written
 * iterator that Iterators enumerates, once directly and once through a filter.
 */
using System.Collections;

namespace Sample.Cases;

public static class Sequences
{
    private sealed class Item(string name, int price)
    {
        public string Name => name;

        public int Price { get; set; } = price;
    }

    private sealed class Bag : IEnumerable<Item>
    {
        /// <summary>
        /// Built anew for each Bag, so the price changes and removals in Sorting do not reach other
        /// methods.
        /// </summary>
        private readonly List<Item> _items = [new("sword", 30), new("bow", 20), new("ring", 90), new("bread", 2)];

        public IEnumerator<Item> GetEnumerator() => _items.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    public static object Queries()
    {
        List<Item> items = [.. new Bag()];
        // Deferred: it runs when string.Join enumerates it, giving bow,sword,ring. Bread, at 2, is
        // filtered out.
        IEnumerable<string> names = items.Where(item => item.Price > 5).OrderBy(item => item.Price).Select(item => item.Name);
        return $"{string.Join(',', names)} {items.Sum(item => item.Price)} {items.Any(item => item.Name == "bow")} {items.First(item => item.Price > 50).Name} {items.Max(item => item.Price)} {items.Count(item => item.Price < 25)}";
    }

    public static object Groups()
    {
        string[] words = new[] { "apple", "avocado", "banana", "blueberry", "cherry" };
        // Larger groups come first and ties go by letter, so the result is a2 b2 c1.
        IEnumerable<string> groups = from word in words group word by word[0] into letter orderby letter.Count() descending, letter.Key select $"{letter.Key}{letter.Count()}";
        return string.Join(' ', groups) + string.Concat(words.ToDictionary(word => word, word => word.Length).Values) + words.Aggregate(0, (sum, word) => sum + word.Length);
    }

    public static object Iterators()
    {
        string all = "";
        foreach (int n in Countdown(3)) all += n;
        foreach (Item item in new Bag()) all += item.Name[0];
        all += string.Join('|', Countdown(4).Where(n => n % 2 == 0));
        all += new Bag().Select(item => item.Price).Sum();
        return all;
    }

    /// <summary>
    /// Nothing runs until enumeration starts. The value is yielded before it is lowered, so 3 gives
    /// 3, 2, 1, and zero or less gives nothing. The finally block runs at the end of the loop or
    /// when the enumerator is disposed early.
    /// </summary>
    private static IEnumerable<int> Countdown(int from)
    {
        try
        {
            while (from > 0) yield return from--;
        }
        finally
        {
            from = -1;
        }
    }

    public static object Sorting()
    {
        List<Item> items = [.. new Bag()];
        // Puts the highest price first. The subtraction relies on prices small enough not to
        // overflow.
        items.Sort((a, b) => b.Price - a.Price);
        // Joined at once, so the text still contains bread, which the next step removes.
        string all = string.Concat(items.Select(item => item.Name));
        items.RemoveAll(item => item.Price < 10);
        Item? found = items.Find(item => item.Name.StartsWith('b'));
        // Changes the shared Item objects, so items[0], the ring, then shows 91.
        items.ForEach(item => item.Price++);
        return all + items.Count + found!.Name + items[0].Price + items.FindIndex(item => item.Name == "bow");
    }

    public static object Collections()
    {
        int[] numbers = [3, 1, 2];
        // The spread copies the elements before the sort, so more stays 0,3,1,2,9 while numbers
        // becomes 1,2,3.
        int[] more = [0, .. numbers, 9];
        Array.Sort(numbers);
        List<int> list = [.. more, 4];
        int[,] grid = new int[2, 3];
        grid[1, 2] = 5;
        grid[0, 1] += 2;
        int[][] steps = [[1], [2, 3]];
        Queue<Item> queue = new([new Item("q", 1)]);
        return $"{string.Join(',', numbers)} {string.Join(',', more)} {list.Count} {grid[1, 2] + grid[0, 1]} {grid.GetLength(1)} {steps[1][1]} {queue.Dequeue().Name} {more.Contains(9)} {Array.IndexOf(more, 2)} {more[^1]} {string.Join(',', more[1..3])}";
    }
}
