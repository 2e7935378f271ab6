/*
 * Carries out the constructor, Get, Set and the taking of an element's address for arrays of
 * several dimensions, by way of the reflection methods of Array.
 */
namespace Valley.Interpreter;

/// <summary>Arrays of several dimensions are reached by methods that the runtime makes for each of them.</summary>
internal sealed class CallGrid(string name, int[] places, int to, ObjectType grid, InterpreterDomain domain) : Producer(to)
{
    private readonly int _dimensions = grid.Compiled.GetArrayRank();

    public override Instruction? Execute(Frame frame)
    {
        CodeType element = grid.Element!;
        if (name == ".ctor")
        {
            // No array exists yet, so the places start with the lengths; in the other calls the
            // array comes first and the indices start at 1.
            frame.At(To).Ref = Array.CreateInstance(element.Compiled, Indices(frame, 0));
            return Next;
        }
        Array array = (Array)frame.At(places[0]).Ref!;
        int[] indices = Indices(frame, 1);
        if (name == "Get") element.TakeOver(array.GetValue(indices), ref frame.At(To));
        else if (name == "Set") array.SetValue(element.HandOver(ref frame.At(places[_dimensions + 1]), element.Compiled, domain), indices);
        else Pointer.Set(ref frame.At(To), new GridPlace(array, indices), 0);
        return Next;
    }

    private int[] Indices(Frame frame, int first)
    {
        int[] indices = new int[_dimensions];
        for (int i = 0; i < _dimensions; i++) indices[i] = frame.Value<int>(places[first + i]);
        return indices;
    }

    /// <summary>
    /// Keeps the array and the indices, so that reading or writing through the pointer reaches the
    /// element itself and not a copy.
    /// </summary>
    private sealed class GridPlace(Array array, int[] indices) : Place
    {
        public override Type Type => array.GetType().GetElementType()!;

        public override object? Value
        {
            get => array.GetValue(indices);
            set => array.SetValue(value, indices);
        }
    }
}
