/*
 * Pairs a class with its M_ManagerAtrribute and makes objects of it through one ObjectMaker, which
 * remembers constructors.
 */
namespace Valley.Foundation;

public sealed class M_ClassData(M_ManagerAtrribute attribute, Type type)
{
    private readonly ObjectMaker _maker = new(type);

    public M_ManagerAtrribute Attribute { get; } = attribute;

    public Type Type { get; } = type;

    public object Create(ReadOnlySpan<object?> args) => _maker.Create(args);
}
