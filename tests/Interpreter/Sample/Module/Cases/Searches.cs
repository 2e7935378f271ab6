/*
 * Runs the searching, comparing and trimming extensions for spans and arrays on small fixed
 * inputs. Each public method returns its answers as one string, so a differing position or flag
 * shows up in the text. ByLength supplies an equality that differs from the default one, to show
 * that a passed comparer is really used.
 */
namespace Sample.Cases;

/// <summary>The compiler also chooses these for whole arrays.</summary>
public static class Searches
{
    /// <summary>
    /// Strings of equal length count as equal, and the hash follows the same rule. In Comparers
    /// "xyz" is therefore found, matching "Bee".
    /// </summary>
    private sealed class ByLength : IEqualityComparer<string>
    {
        public bool Equals(string? a, string? b) => a?.Length == b?.Length;

        public int GetHashCode(string text) => text.Length;
    }

    public static object Parts()
    {
        int[] numbers = [1, 2, 3, 1, 2, 4];
        ReadOnlySpan<int> all = numbers, part = [1, 2];
        // The pair 1, 2 occurs at 0 and 3. Searching all[1..] gives 2, since positions count from
        // the start of the slice.
        return $"{all.IndexOf(part)} {all.LastIndexOf(part)} {all.LastIndexOf(2)} {all[1..].IndexOf(part)} {all.LastIndexOf([])} {all.LastIndexOf([2, 1])}"
            + $"{all.StartsWith(part)} {all.EndsWith(part)} {all.EndsWith(4)} {all.IndexOfAny(4, 3)} {all.ContainsAny([7, 8])} {part.SequenceEqual([1, 2])}";
    }

    public static object WaysToCompareTexts()
    {
        ReadOnlySpan<char> line = "Row, row, ROW";
        const StringComparison Any = StringComparison.OrdinalIgnoreCase, Exact = StringComparison.Ordinal;
        // Ignoring case, "row" is found first at 0 and last at 10; the exact search finds it at 5.
        // "w, R" also matches exactly, between the second and third word.
        return $"{line.IndexOf("row", Any)} {line.IndexOf("row", Exact)} {line.LastIndexOf("row", Any)} {line.Contains("w, R", Any)} {line.Contains("w, R", Exact)}"
            + $"{line.StartsWith("rOW", Any)} {line.StartsWith("rOW", Exact)} {line.EndsWith("row", Any)} {line.EndsWith("row", Exact)} {line.Equals("ROW, ROW, ROW", Any)}";
    }

    public static object Comparers()
    {
        string[] words = ["a", "Bee", "cc"], others = ["A", "bEE", "CC"];
        return $"{words.Contains("bee", StringComparer.OrdinalIgnoreCase)} {words.Contains("bee")} {words.Contains("xyz", new ByLength())}"
            + $"{words.SequenceEqual(others, StringComparer.OrdinalIgnoreCase)} {words.SequenceEqual(others)} {words.AsSpan().SequenceEqual(others, new ByLength())}";
    }

    public static object Trimming()
    {
        int[] numbers = [0, 0, 5, 0, 6, 0];
        // Trim returns a view on the same array, here 5,0,6, so writing its first element changes
        // numbers[2] to 7. The lengths below are then 2 and 5.
        numbers.AsSpan().Trim(0)[0] = 7;
        ReadOnlySpan<char> line = " -x- ";
        return $"{string.Join(',', numbers)} {numbers.AsSpan().TrimStart([0, 7]).Length} {numbers.AsSpan().TrimEnd(0).Length}"
            + $"<{line.Trim()}> <{line.Trim(" -")}> <{line.TrimEnd(' ')}> <{line.TrimStart("")}>";
    }
}
