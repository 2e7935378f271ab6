namespace Valley.Foundation;

/// <summary>A class that a manager found, and how to make one.</summary>
public sealed class ClassData(ManagerAtrribute attribute, Type type)
{
    private readonly ObjectMaker _maker = new(type);

    public ManagerAtrribute Attribute { get; } = attribute;

    public Type Type { get; } = type;

    public object Create(ReadOnlySpan<object?> args) => _maker.Create(args);
}
