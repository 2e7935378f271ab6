namespace Valley.Interpreter;

/// <summary>A callback to methods of the module, as module code holds it. Compiled code gets a real one in its place.</summary>
public sealed class InterpretedDelegate
{
    internal readonly CodeType Type;

    /// <summary>The object, which for a structure is its box; nothing for a static method.</summary>
    internal readonly object? Target;
    internal readonly InterpretedMethod Method;

    /// <summary>Callbacks to call before this one, when several were added up.</summary>
    internal readonly InterpretedDelegate[] Earlier;

    internal InterpretedDelegate(CodeType type, object? target, InterpretedMethod method, InterpretedDelegate[]? earlier = null)
    {
        Type = type;
        Target = target;
        Method = method;
        Earlier = earlier ?? [];
    }

    /// <summary>What the method is called on, as compiled code holds it.</summary>
    public object? Self => (Target as InterpretedObject)?.Outside ?? Target;

    /// <summary>The class in which the callback was written: the compiler puts values that a lambda keeps into a class inside of it.</summary>
    public InterpretedType Home => Method.DeclaringType.Definition.DeclaringType is { } outer
        ? Method.DeclaringType.Domain.Code.Of(outer, [], []).Own! : Method.DeclaringType;

    /// <summary>What a compiled callback leads to, if that is code of a module.</summary>
    public static InterpretedDelegate? Behind(Delegate callback) => InterpreterDomain.Inside(callback) as InterpretedDelegate;

    /// <summary>The single callbacks, in the order in which they are called.</summary>
    internal IEnumerable<InterpretedDelegate> Parts => Earlier.Append(Earlier.Length == 0 ? this : new InterpretedDelegate(Type, Target, Method));

    internal static InterpretedDelegate? Of(InterpretedDelegate[] parts) =>
        parts.Length == 0 ? null : parts.Length == 1 ? parts[0] : new InterpretedDelegate(parts[^1].Type, parts[^1].Target, parts[^1].Method, parts[..^1]);

    public override bool Equals(object? other) => InterpreterDomain.Inside(other) is InterpretedDelegate same && same.Type == Type
        && ReferenceEquals(same.Target, Target) && same.Method == Method && same.Earlier.SequenceEqual(Earlier);

    public override int GetHashCode() => HashCode.Combine(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(Target), Method);
}
