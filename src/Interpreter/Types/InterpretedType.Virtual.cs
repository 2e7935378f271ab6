using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Finds the method that really runs when a virtual one or one of an interface is called.</summary>
public sealed partial class InterpretedType
{
    private readonly Dictionary<object, InterpretedMethod?> _targets = [];

    /// <summary>Its own "Equals": the one for any object, or else that for its own kind, by which collections go as well.</summary>
    internal InterpretedMethod? Sameness
    {
        get
        {
            lock (Domain.Gate)
            {
                if (_targets.TryGetValue(nameof(Equals), out InterpretedMethod? known)) return known;
                return _targets[nameof(Equals)] = Implicit(nameof(Equals), [Domain.Code.Object], []) ?? Implicit(nameof(Equals), [Code], []);
            }
        }
    }

    internal InterpretedMethod Target(InterpretedMethod called)
    {
        lock (Domain.Gate)
        {
            if (_targets.TryGetValue(called, out InterpretedMethod? known)) return known!;
            InterpretedMethod? found = called.DeclaringType.IsInterface ? Implementation(called) : Override(called);
            if (found is null || found.IsAbstract) throw new InterpreterException($"{this} does not implement {called}.");
            _targets[called] = found;
            return found;
        }
    }

    /// <summary>What the type has for a static member of an interface.</summary>
    internal InterpretedMethod StaticTarget(InterpretedMethod called)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            if (Explicit(type, called) is { } found) return found;
            MethodDefinition? named = type.Definition.Methods.FirstOrDefault(method =>
                method.IsStatic && method.Name == called.Name && Takes(method, called.ParameterCount, called.Arguments));
            if (named is not null) return type.Method(named, called.Arguments);
        }
        return called;
    }

    /// <summary>The module's own method for a compiled one; none when the class leaves it to its compiled base.</summary>
    internal InterpretedMethod? Target(CompiledMethod called)
    {
        lock (Domain.Gate)
        {
            if (_targets.TryGetValue(called, out InterpretedMethod? known)) return known;
            return _targets[called] = Explicit(called) ?? Implicit(called.Name, called.Parameters, called.TypeArguments);
        }
    }

    /// <summary>The method that does the work of one of a compiled interface.</summary>
    internal InterpretedMethod? Implementation(Type owner, string name, int parameterCount)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            MethodDefinition? found = type.Definition.Methods.FirstOrDefault(method => method.Parameters.Count == parameterCount
                && method.Overrides.Any(one => one.Name == name && owner.IsAssignableFrom(Domain.Code.Of(one.DeclaringType, type).Compiled)));
            if (found is not null) return type.Method(found, []);
        }
        return Find(name, parameterCount);
    }

    private InterpretedMethod? Implementation(InterpretedMethod called)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            if (Explicit(type, called) is { } found) return found;
        }
        if (Implicit(called.Name, called.Parameters, called.Arguments) is { } own) return own;
        return AllInterfaces.Select(one => one.Own is { } type ? Explicit(type, called) : null).FirstOrDefault(found => found is not null) ?? called;
    }

    private InterpretedMethod? Explicit(InterpretedType type, InterpretedMethod called)
    {
        MethodDefinition? found = type.Definition.Methods.FirstOrDefault(method => method.Overrides.Any(one =>
            one.Name == called.Name && one.Resolve() == called.Definition && Domain.Code.Of(one.DeclaringType, type).Own == called.DeclaringType));
        return found is null ? null : type.Method(found, called.Arguments);
    }

    private InterpretedMethod? Explicit(CompiledMethod called)
    {
        InterpretedMethod? similar = null;
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            foreach (MethodDefinition method in type.Definition.Methods.Where(method => method.HasOverrides))
            {
                foreach (MethodReference one in method.Overrides.Where(one => one.Name == called.Name && one.Parameters.Count == called.Parameters.Length))
                {
                    CodeType owner = Domain.Code.Of(one.DeclaringType, type);
                    if (owner == called.Owner) return type.Method(method, called.TypeArguments);
                    if (called.Owner.Compiled.IsAssignableFrom(owner.Compiled)) similar ??= type.Method(method, called.TypeArguments);
                }
            }
        }
        return similar;
    }

    private static bool Takes(MethodDefinition method, int parameters, CodeType[] arguments) =>
        method.Parameters.Count == parameters && method.GenericParameters.Count == arguments.Length;

    private InterpretedMethod? Implicit(string name, CodeType[] parameters, CodeType[] arguments)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            foreach (MethodDefinition method in type.Definition.Methods)
            {
                if (method.Name != name || !method.IsVirtual || !Takes(method, parameters.Length, arguments)) continue;
                InterpretedMethod candidate = type.Method(method, arguments);
                if (candidate.Parameters.SequenceEqual(parameters)) return candidate;
            }
        }
        return null;
    }

    /// <summary>Follows the overrides from the class that declares the method down to this one, unless a new method of the same name begins.</summary>
    private InterpretedMethod Override(InterpretedMethod called)
    {
        Stack<InterpretedType> line = new();
        for (InterpretedType? type = this; type is not null && type != called.DeclaringType; type = type.Base) line.Push(type);
        InterpretedMethod current = called;
        foreach (InterpretedType type in line)
        {
            foreach (MethodDefinition method in type.Definition.Methods)
            {
                if (!method.IsVirtual || !Takes(method, called.ParameterCount, called.Arguments)) continue;
                bool isNamed = method.Overrides.Any(one => one.Resolve() == current.Definition);
                if (!isNamed && method.Name != called.Name) continue;
                InterpretedMethod candidate = type.Method(method, called.Arguments);
                if (!isNamed && !candidate.Parameters.SequenceEqual(called.Parameters)) continue;
                if (!isNamed && method.IsNewSlot) return current;
                current = candidate;
            }
        }
        return current;
    }
}
