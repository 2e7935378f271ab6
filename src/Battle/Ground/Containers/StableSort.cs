/*
 * Sorts in place by merging, with short runs sorted by insertion. The public methods lead to one
 * span version, which rents a buffer and shares it through the whole recursion. Equal items keep
 * their order because both the merge and the insertion move an item only on a strict difference.
 */
using System.Buffers;
using System.Runtime.InteropServices;

namespace Valley.Battle;

/// <summary>
/// Sorts and keeps equal items in their order, which the runtime's own sort doesn't: two clients could then disagree
/// about the nearest of two equally near units.
/// </summary>
public static class StableSort
{
    private const int ShortRun = 16;

    /// <summary>
    /// The span looks into the list's own storage, so the comparison must not add or remove items.
    /// </summary>
    public static void Sort<T>(List<T> items, Comparison<T> comparison) => Sort(CollectionsMarshal.AsSpan(items), comparison);

    public static void Sort<T>(Span<T> items, Comparison<T> comparison)
    {
        if (items.Length <= ShortRun)
        {
            InsertEach(items, comparison);
            return;
        }
        // Half the length is enough, as only the left half of a merge is copied out: 17 items need
        // 8 places.
        T[] buffer = ArrayPool<T>.Shared.Rent(items.Length / 2);
        MergeSort(items, buffer, comparison);
        // Cleared so that the pool holds no references to the sorted items.
        ArrayPool<T>.Shared.Return(buffer, clearArray: true);
    }

    private static void MergeSort<T>(Span<T> items, T[] buffer, Comparison<T> comparison)
    {
        if (items.Length <= ShortRun)
        {
            InsertEach(items, comparison);
            return;
        }
        int middle = items.Length / 2;
        MergeSort(items[..middle], buffer, comparison);
        MergeSort(items[middle..], buffer, comparison);
        items[..middle].CopyTo(buffer);
        int left = 0;
        int right = middle;
        int next = 0;
        // Once the left half is used up, the rest of the right half already stands in its place.
        while (left < middle)
        {
            // On a tie the left item goes first.
            bool takesRight = right < items.Length && comparison(items[right], buffer[left]) < 0;
            items[next++] = takesRight ? items[right++] : buffer[left++];
        }
    }

    private static void InsertEach<T>(Span<T> items, Comparison<T> comparison)
    {
        for (int i = 1; i < items.Length; i++)
        {
            T item = items[i];
            int place = i;
            while (place > 0 && comparison(items[place - 1], item) > 0)
            {
                items[place] = items[place - 1];
                place--;
            }
            items[place] = item;
        }
    }
}
