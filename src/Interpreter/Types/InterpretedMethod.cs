using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>A method that the module declares. It is translated when it runs for the first time.</summary>
public sealed class InterpretedMethod
{
    internal readonly MethodDefinition Definition;

    /// <summary>What stands for the method's own type parameters.</summary>
    internal readonly CodeType[] Arguments;
    private CodeType[]? _parameters;
    private CodeType? _result;
    private MethodBody? _body;

    internal InterpretedMethod(InterpretedType type, MethodDefinition definition, CodeType[] arguments)
    {
        DeclaringType = type;
        Definition = definition;
        Arguments = arguments;
    }

    public InterpretedType DeclaringType { get; }

    public string Name => Definition.Name;

    public string FullName => $"{DeclaringType.FullName}.{Name}";

    public bool IsStatic => Definition.IsStatic;

    public bool IsPublic => Definition.IsPublic;

    public bool IsAbstract => Definition.IsAbstract;

    /// <summary>Without the object.</summary>
    public int ParameterCount => Definition.Parameters.Count;

    internal InterpreterDomain Domain => DeclaringType.Domain;

    internal CodeType[] Parameters => _parameters ??= [.. Definition.Parameters.Select(parameter => Domain.Code.Of(parameter.ParameterType, this))];

    /// <summary>None when the method returns nothing.</summary>
    internal CodeType? Result => CodeTypes.IsNothing(Definition.ReturnType) ? null : _result ??= Domain.Code.Of(Definition.ReturnType, this);

    internal MethodBody Body => _body ??= Domain.Translate(this);

    public override string ToString() => FullName;
}
