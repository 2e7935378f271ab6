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

    public override bool Equals(object? other) => other is InterpretedDelegate same && same.Type == Type
        && ReferenceEquals(same.Target, Target) && same.Method == Method && same.Earlier.SequenceEqual(Earlier);

    public override int GetHashCode() => HashCode.Combine(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(Target), Method);
}
