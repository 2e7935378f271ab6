using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>A type that the module declares; of a generic one each set of arguments is a type of its own.</summary>
public sealed partial class InterpretedType
{
    internal readonly TypeDefinition Definition;

    /// <summary>What stands for the type parameters.</summary>
    internal readonly CodeType[] Arguments;
    private readonly Dictionary<string, InterpretedMethod> _methods = [];
    private Type? _reflectionType;
    private CrossBindingAdaptor? _adaptor;
    private bool _hasLooked;

    internal InterpretedType(InterpreterDomain domain, TypeDefinition definition, CodeType[] arguments, string fullName)
    {
        Domain = domain;
        Definition = definition;
        Arguments = arguments;
        FullName = fullName;
    }

    public InterpreterDomain Domain { get; }

    /// <summary>The same type as code names it.</summary>
    internal CodeType Code { get; set; } = null!;

    /// <summary>Namespace and name; a type within another follows it after a plus.</summary>
    public string FullName { get; }

    public string Name => Definition.Name;

    public bool IsValue => Definition.IsValueType;

    public bool IsInterface => Definition.IsInterface;

    public bool IsAbstract => Definition.IsAbstract;

    public bool IsEnum => Definition.IsEnum;

    /// <summary>Whether compiled code holds something else than the object itself.</summary>
    internal bool HasBridge => Adaptor is not null;

    internal CrossBindingAdaptor? Adaptor => _hasLooked ? _adaptor : LookForAdaptor();

    /// <summary>The type as compiled code looks at it.</summary>
    public Type ReflectionType => _reflectionType ??= new ReflectionType(this);

    /// <summary>The methods that the type itself declares, without constructors. Generic ones are left out.</summary>
    public IEnumerable<InterpretedMethod> Methods =>
        Definition.Methods.Where(method => !method.IsConstructor && !method.HasGenericParameters).Select(method => Method(method, []));

    /// <summary>
    /// Finds a method here or in the base types, by its name or, for the explicit implementation of an interface, by that of the
    /// interface followed by a point and the name.
    /// </summary>
    public InterpretedMethod? Find(string name, int parameterCount)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            MethodDefinition? found = type.Definition.Methods.FirstOrDefault(method =>
                method.Name == name && method.Parameters.Count == parameterCount && !method.HasGenericParameters);
            if (found is not null) return type.Method(found, []);
        }
        return null;
    }

    internal InterpretedMethod Method(MethodDefinition definition, CodeType[] arguments)
    {
        string key = arguments.Length == 0 ? definition.FullName : $"{definition.FullName}<{string.Join(',', arguments.Select(argument => argument.Name))}>";
        lock (_methods)
        {
            if (!_methods.TryGetValue(key, out InterpretedMethod? method))
                _methods[key] = method = new InterpretedMethod(this, definition, arguments);
            return method;
        }
    }

    /// <summary>The name of an enumeration's value, or of its flags; the number when it has none.</summary>
    internal string NameOf(object number) => EnumNames.Of(this, number);

    public override string ToString() => FullName;

    private CrossBindingAdaptor? LookForAdaptor()
    {
        _adaptor = IsValue ? null : Domain.Adaptors.Find(this);
        _hasLooked = true;
        return _adaptor;
    }
}
