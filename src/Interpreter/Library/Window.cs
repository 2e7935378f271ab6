namespace Valley.Interpreter;

/// <summary>What <see cref="Span{T}"/> is for module code: a part of an array.</summary>
internal sealed record Window(Array Items, int Start, int Length)
{
    /// <summary>Where the only value lies when the part is of a single variable.</summary>
    public Slot? Place { get; init; }

    public static Window Of(Array? items) => new(items ?? Array.Empty<object>(), 0, items?.Length ?? 0);

    public static Window Of(string? text) => Of(text?.ToCharArray());

    public Window Slice(int start, int length)
    {
        if ((uint)start > (uint)Length || (uint)length > (uint)(Length - start)) throw new ArgumentOutOfRangeException(nameof(start));
        return new Window(Items, Start + start, length);
    }

    public object? this[int index]
    {
        get => Items.GetValue(Start + index);
        set => Items.SetValue(value, Start + index);
    }

    public Array ToArray()
    {
        Array copy = Array.CreateInstance(Items.GetType().GetElementType()!, Length);
        Array.Copy(Items, Start, copy, 0, Length);
        return copy;
    }

    public IEnumerable<object?> All => Enumerable.Range(0, Length).Select(i => this[i]);

    public override string ToString() => Items is char[] letters ? new string(letters, Start, Length) : $"{Items.GetType().GetElementType()}[{Length}]";
}
