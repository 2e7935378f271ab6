/*
 * Reaches into a list whose element type is known only at run time: Of builds the generic subclass
 * by reflection, and its overrides cast the object back to the typed list.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>The array within a list, which the compiler fills directly when all elements are known.</summary>
internal abstract class ListParts
{
    public static ListParts Of(Type list) => (ListParts)Activator.CreateInstance(typeof(ListParts<>).MakeGenericType(list.GetGenericArguments()))!;

    public abstract void SetCount(object list, int count);

    public abstract Window ItemsOf(object list);
}

internal sealed class ListParts<T> : ListParts
{
    public override void SetCount(object list, int count) => CollectionsMarshal.SetCount((List<T>)list, count);

    public override Window ItemsOf(object list)
    {
        List<T> items = (List<T>)list;
        // The window ends at Count, not at the array's capacity. It keeps this array, so a list
        // that grows into a new one leaves it behind.
        return new Window(Items(items), 0, items.Count);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_items")]
    private static extern ref T[] Items(List<T> list);
}
