namespace Valley.Interpreter;

/// <summary>A type whose values go in and out of slots without a box.</summary>
internal interface IHolds<T>
{
    T Read(ref Slot from);

    void Write(T value, ref Slot to);
}
