namespace Valley.Interpreter;

/// <summary>
/// Lets module code hold a compiled structure in slots of its own, one for each field in the order of their declaration,
/// in place of an object for each value.
/// </summary>
public abstract class ValueBinder<T> where T : struct
{
    /// <summary>How many slots a value takes.</summary>
    public abstract int Size { get; }

    public abstract void Write(in T value, Span<Slot> slots);

    public abstract T Read(ReadOnlySpan<Slot> slots);

    /// <summary>Called once when the binder is registered: the place to redirect the type's operations.</summary>
    public virtual void Redirect(InterpreterDomain domain)
    {
    }
}
