namespace Valley.Interpreter;

/// <summary>Something in compiled code that a pointer of the module can lead to.</summary>
internal abstract class Place
{
    public abstract Type Type { get; }

    public abstract object? Value { get; set; }
}
