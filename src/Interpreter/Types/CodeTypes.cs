using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Finds the type that a name in the module's code means, and makes each only once.</summary>
internal sealed partial class CodeTypes(InterpreterDomain domain)
{
    private readonly Dictionary<string, CodeType> _types = [];
    private readonly Dictionary<Type, CodeType> _compiledTypes = [];

    public CodeType Int => Of(typeof(int));

    public CodeType Long => Of(typeof(long));

    public CodeType Float => Of(typeof(float));

    public CodeType Double => Of(typeof(double));

    public CodeType Object => Of(typeof(object));

    public CodeType Of(TypeReference reference, InterpretedMethod method) => Of(reference, method.DeclaringType.Arguments, method.Arguments);

    public CodeType Of(TypeReference reference, InterpretedType type) => Of(reference, type.Arguments, []);

    /// <summary>The type, with the arguments in place of the parameters of its generic type and method.</summary>
    public CodeType Of(TypeReference reference, CodeType[] ofType, CodeType[] ofMethod)
    {
        lock (domain.Gate) return Find(reference, ofType, ofMethod);
    }

    private CodeType Find(TypeReference reference, CodeType[] ofType, CodeType[] ofMethod)
    {
        switch (reference)
        {
            case GenericParameter parameter:
                CodeType[] arguments = parameter.Type == GenericParameterType.Type ? ofType : ofMethod;
                return parameter.Position < arguments.Length ? arguments[parameter.Position] : Object;
            case ByReferenceType pointer:
                return PointerTo(Find(pointer.ElementType, ofType, ofMethod));
            case ArrayType array:
                return ArrayOf(Find(array.ElementType, ofType, ofMethod), array.Rank);
            case GenericInstanceType generic:
                return Generic(generic.ElementType, [.. generic.GenericArguments.Select(argument => Find(argument, ofType, ofMethod))]);
            case Mono.Cecil.PointerType:
                return Of(typeof(nint));
            case TypeSpecification modified:
                return Find(modified.ElementType, ofType, ofMethod);
            default:
                return Generic(reference, []);
        }
    }

    /// <summary>Whether a method of this result has none. That of an "init" accessor is marked.</summary>
    public static bool IsNothing(TypeReference result) =>
        result.MetadataType == MetadataType.Void || (result is IModifierType { ElementType: { } inner } && IsNothing(inner));

    public CodeType PointerTo(CodeType element) => Make(element.Name + "&", _ => new PointerType(element));

    public CodeType ArrayOf(CodeType element, int rank = 1) => Make($"{element.Name}[{new string(',', rank - 1)}]", name =>
        new ObjectType(name, rank == 1 ? element.Compiled.MakeArrayType() : element.Compiled.MakeArrayType(rank), element: element));

    private CodeType Generic(TypeReference reference, CodeType[] arguments)
    {
        string fullName = reference.FullName.Replace('/', '+'), name = fullName;
        TypeDefinition? definition = domain.Declaration(reference);
        // Several modules can have types of the same name, if only those that the compiler adds.
        if (definition is not null) name += $"@{definition.Module.Name}";
        if (arguments.Length > 0)
        {
            name += $"[{string.Join(',', arguments.Select(argument => argument.Name))}]";
            fullName += $"[{string.Join(',', arguments.AsEnumerable())}]";
        }
        if (_types.TryGetValue(name, out CodeType? known)) return known;
        if (definition is not null) return _types[name] = Own(definition, arguments, name, fullName);
        Type compiled = CompiledTypes.Find(reference);
        return _types[name] = arguments.Length == 0 ? Of(compiled) : Generic(name, compiled, arguments);
    }

    private CodeType Own(TypeDefinition definition, CodeType[] arguments, string name, string fullName)
    {
        InterpretedType type = new(domain, definition, arguments, fullName);
        CodeType code = definition switch
        {
            { IsEnum: true } => new EnumType(name, type, Of(definition.Fields.First(field => !field.IsStatic).FieldType, type)),
            { IsValueType: true } => new StructType(name, type),
            { BaseType.FullName: "System.MulticastDelegate" } => new ObjectType(name, typeof(InterpretedDelegate), type),
            _ => new ObjectType(name, typeof(InterpretedObject), type),
        };
        type.Code = code;
        return code;
    }

    private CodeType Make(string name, Func<string, CodeType> make)
    {
        lock (domain.Gate) return _types.TryGetValue(name, out CodeType? known) ? known : _types[name] = make(name);
    }
}
