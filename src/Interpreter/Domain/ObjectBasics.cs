namespace Valley.Interpreter;

/// <summary>What every object can do, for those of the module: with their own methods where they have them.</summary>
internal sealed class ObjectBasics(InterpreterDomain domain)
{
    public bool Equals(InterpretedObject instance, object? other)
    {
        other = InterpreterDomain.Inside(other);
        if (instance.Type.Sameness is not { } own) return AreSame(instance, other);
        return other is not null && own.Parameters[0].IsInstance(other) && (bool)domain.Invoke(own, instance, other)!;
    }

    /// <summary>What "base.Equals" says: the same object, or structures with equal fields.</summary>
    public static bool AreSame(InterpretedObject instance, object? other)
    {
        if (!instance.Type.IsValue) return ReferenceEquals(instance, other);
        return other is InterpretedObject same && same.Type == instance.Type && Values(instance).SequenceEqual(Values(same));
    }

    public int Hash(InterpretedObject instance)
    {
        if (instance.Type.Find("GetHashCode", 0) is { } own) return (int)domain.Invoke(own, instance)!;
        return PlainHash(instance);
    }

    public static int PlainHash(InterpretedObject instance)
    {
        if (!instance.Type.IsValue) return System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(instance);
        HashCode hash = new();
        foreach (object? value in Values(instance)) hash.Add(value);
        return hash.ToHashCode();
    }

    public string Text(InterpretedObject instance) =>
        instance.Type.Find("ToString", 0) is { } own ? (string?)domain.Invoke(own, instance) ?? "" : instance.Type.FullName;

    public int Compare(InterpretedObject instance, object? other) =>
        instance.Type.Find("CompareTo", 1) is { } own
            ? (int)domain.Invoke(own, instance, other)!
            : throw new InvalidOperationException($"Objects of {instance.Type} have no order: the class has no CompareTo.");

    private static IEnumerable<object?> Values(InterpretedObject instance) =>
        instance.Type.Fields.Where(field => !field.IsStatic).Select(field => field.Code.Box(ref instance.Fields[field.Offset]));
}
