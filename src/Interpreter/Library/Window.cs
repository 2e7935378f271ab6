namespace Valley.Interpreter;

/// <summary>What <see cref="Span{T}"/> is for module code: a part of an array, or variables that lie side by side.</summary>
internal sealed class Window
{
    private readonly Array? _array;
    private readonly Variables? _variables;

    public Window(Array array, int start, int length) => (_array, Start, Length) = (array, start, length);

    public Window(Variables variables, int start, int length) => (_variables, Start, Length) = (variables, start, length);

    public int Start { get; }

    public int Length { get; }

    /// <summary>The array that the part is of. Of variables it is a copy.</summary>
    public Array Items => _array ?? _variables!.Read(Start + Length);

    public IEnumerable<object?> All => ToArray().Cast<object?>();

    public static Window Of(Array? items) => new(items ?? Array.Empty<object>(), 0, items?.Length ?? 0);

    public static Window Of(string? text) => Of(text?.ToCharArray());

    public Window Slice(int start, int length)
    {
        if ((uint)start > (uint)Length || (uint)length > (uint)(Length - start)) throw new ArgumentOutOfRangeException(nameof(start));
        return _array is not null ? new Window(_array, Start + start, length) : new Window(_variables!, Start + start, length);
    }

    /// <summary>Leads to one of the values.</summary>
    public void PointTo(int index, ref Slot pointer, CodeType element)
    {
        if ((uint)index >= (uint)Length) throw new IndexOutOfRangeException();
        if (_array is not null) Pointer.ToElement(ref pointer, _array, Start + index, element);
        else pointer = _variables!.At(Start + index);
    }

    public Array ToArray()
    {
        Array items = Items;
        if (items is InterpretedObject?[] boxes) InterpretedObject.Share(boxes);
        Array copy = Array.CreateInstance(items.GetType().GetElementType()!, Length);
        Array.Copy(items, Start, copy, 0, Length);
        return copy;
    }

    /// <summary>Takes over the first values of an array that was made or changed elsewhere.</summary>
    public void Take(Array changed, int count)
    {
        if (count > Length) throw new ArgumentException("Destination is too short.");
        if (_array is not null) Array.Copy(changed, 0, _array, Start, count);
        else _variables!.Write(changed, Start, count);
    }

    public override string ToString() => Items is char[] letters ? new string(letters, Start, Length) : $"{Items.GetType().GetElementType()}[{Length}]";
}
