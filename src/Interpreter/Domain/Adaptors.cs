namespace Valley.Interpreter;

/// <summary>The adaptors of a domain, and which one serves a class.</summary>
internal sealed class Adaptors
{
    private readonly List<CrossBindingAdaptor> _adaptors = [];

    /// <summary>Those that serve when no other does.</summary>
    private readonly CrossBindingAdaptor[] _standard = [new ErrorAdaptor(), new AttributeAdaptor()];

    public void Add(CrossBindingAdaptor adaptor) => _adaptors.Add(adaptor);

    /// <summary>The adaptor of the class's compiled base, else that of its first interface which has one.</summary>
    public CrossBindingAdaptor? Find(InterpretedType type)
    {
        if (type.CompiledBase != typeof(object) && Find(type.CompiledBase) is { } ofBase) return ofBase;
        if (LibraryAdaptor.CanServe(type.CompiledBase)) return new LibraryAdaptor(type.CompiledBase);
        return type.AllInterfaces.Select(one => one.Own is null ? Find(one.Compiled) : null).FirstOrDefault(adaptor => adaptor is not null);
    }

    public CrossBindingAdaptor? Find(Type served) => _adaptors.Concat(_standard).FirstOrDefault(adaptor => adaptor.Serves(served));
}
