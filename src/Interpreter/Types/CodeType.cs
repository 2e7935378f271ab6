namespace Valley.Interpreter;

/// <summary>
/// A type as the code of a module names it: how its values lie in slots, and what compiled code sees in their place. There is
/// one for each name, so equal types are the same object.
/// </summary>
internal abstract class CodeType(string name, Type compiled)
{
    public string Name { get; } = name;

    /// <summary>What stands for the type in compiled code, as in a list of the module's objects.</summary>
    public Type Compiled { get; } = compiled;

    public abstract Kind Kind { get; }

    public virtual int Size => 1;

    /// <summary>The type, if the module declares it.</summary>
    public virtual InterpretedType? Own => null;

    /// <summary>Whether a value lies in the bits alone.</summary>
    public bool IsNumber => Kind <= Kind.Double;

    public bool IsValue => Compiled.IsValueType || Own is { IsValue: true };

    /// <summary>The value as an object of module code.</summary>
    public abstract object? Box(ref Slot from);

    /// <summary>The reverse. Nothing becomes the empty value.</summary>
    public abstract void Unbox(object? value, ref Slot to);

    /// <summary>The value as compiled code takes it that expects a type.</summary>
    public virtual object? HandOver(ref Slot from, Type expected, InterpreterDomain domain) => Box(ref from);

    /// <summary>Takes a value from compiled code.</summary>
    public virtual void TakeOver(object? value, ref Slot to) => Unbox(value, ref to);

    /// <summary>Whether an object of module code can be cast to the type.</summary>
    public abstract bool IsInstance(object value);

    public override string ToString() => Own?.FullName ?? Name;
}
