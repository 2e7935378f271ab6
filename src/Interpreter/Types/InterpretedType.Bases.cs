using System.Collections.Concurrent;
using Mono.Cecil;

namespace Valley.Interpreter;

public sealed partial class InterpretedType
{
    private readonly ConcurrentDictionary<Type, bool> _compiledTypes = [];
    private CodeType[]? _interfaces, _allInterfaces;
    private CodeType? _parent;

    /// <summary>The class it derives from, if the module declares that too.</summary>
    public InterpretedType? Base => BaseCode?.Own;

    /// <summary>The first compiled class that it derives from.</summary>
    public Type CompiledBase => Base?.CompiledBase ?? BaseCode?.Compiled ?? typeof(object);

    /// <summary>What the class puts in place of the type parameters of its base.</summary>
    public Type[] BaseArguments => Definition.BaseType is GenericInstanceType generic
        ? [.. generic.GenericArguments.Select(argument => Interpreter.ReflectionType.Of(Domain.Code.Of(argument, this)))] : [];

    internal CodeType? BaseCode => Definition.BaseType is null ? null : _parent ??= Domain.Code.Of(Definition.BaseType, this);

    /// <summary>The interfaces named at the class itself, with those that they ask for.</summary>
    internal CodeType[] Interfaces => _interfaces ??= [.. Definition.Interfaces.Select(one => Domain.Code.Of(one.InterfaceType, this))];

    /// <summary>All interfaces that its objects have.</summary>
    internal CodeType[] AllInterfaces => _allInterfaces ??=
        [.. (Base?.AllInterfaces ?? []).Concat(Interfaces.SelectMany(one => (one.Own?.AllInterfaces ?? []).Prepend(one))).Distinct()];

    public bool Is(InterpretedType other)
    {
        if (this == other) return true;
        if (other.IsInterface) return AllInterfaces.Contains(other.Code);
        for (InterpretedType? type = Base; type is not null; type = type.Base)
        {
            if (type == other) return true;
        }
        return false;
    }

    /// <summary>Whether its objects are, seen from the module, also of a compiled type.</summary>
    public bool Is(Type compiled) => _compiledTypes.GetOrAdd(compiled, (asked, type) => asked.IsAssignableFrom(type.CompiledBase)
        || (asked.IsInterface && type.AllInterfaces.Any(one => asked.IsAssignableFrom(one.Compiled))), this);
}
