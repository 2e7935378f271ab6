using Mono.Cecil;

namespace Valley.Interpreter;

public sealed partial class InterpreterDomain
{
    /// <summary>Calls a static method.</summary>
    /// <param name="typeName">With or without its namespace.</param>
    public object? Invoke(string typeName, string method, params object?[] args)
    {
        InterpretedType type = FindType(typeName) ?? throw new InterpreterException($"The module has no type {typeName}.");
        InterpretedMethod found = type.Find(method, args.Length)
            ?? throw new InterpreterException($"{type} has no method {method} that takes {args.Length} arguments.");
        return Invoke(found, null, args);
    }

    /// <summary>Calls exactly this method, also when the object's class overrides it.</summary>
    /// <param name="self">The object, or the bridge that stands for it; nothing for a static method.</param>
    public object? Invoke(InterpretedMethod method, object? self, params ReadOnlySpan<object?> args)
    {
        if (args.Length != method.ParameterCount)
            throw new ArgumentException($"{method} takes {method.ParameterCount} arguments, not {args.Length}.", nameof(args));
        return Run(method, self, args, method.Result?.Compiled ?? typeof(void));
    }

    /// <summary>Calls a method that has ref or out parameters. Afterwards the arguments hold what it wrote there.</summary>
    public object? InvokeWriting(InterpretedMethod method, object? self, object?[] args)
    {
        if (args.Length != method.ParameterCount) throw new ArgumentException($"{method} takes {method.ParameterCount} arguments, not {args.Length}.", nameof(args));
        return Run(method, self, args, method.Result?.Compiled ?? typeof(void), args);
    }

    /// <summary>Makes an object with the constructor that takes the arguments.</summary>
    /// <returns>Its bridge, if its class has a compiled base or interface that is served; else the <see cref="InterpretedObject"/>.</returns>
    public object Create(InterpretedType type, params ReadOnlySpan<object?> args) => Make(type, args).Outside;

    internal InterpretedObject Make(InterpretedType type, params ReadOnlySpan<object?> args)
    {
        if (type.IsAbstract) throw new InterpreterException($"{type} is abstract: there are no objects of it.");
        InterpretedObject instance = new(type);
        foreach (MethodDefinition method in type.Definition.Methods.Where(method => method.IsConstructor && !method.IsStatic))
        {
            InterpretedMethod constructor = type.Method(method, []);
            if (!Takes(constructor, args)) continue;
            Invoke(constructor, instance, args);
            return instance;
        }
        if (args.Length > 0 || !type.IsValue) throw new InterpreterException($"{type} has no constructor that takes these {args.Length} arguments.");
        return instance;
    }

    private static bool Takes(InterpretedMethod method, ReadOnlySpan<object?> args)
    {
        if (method.ParameterCount != args.Length) return false;
        for (int i = 0; i < args.Length; i++)
        {
            CodeType type = method.Parameters[i];
            bool fits = Inside(args[i]) is { } value ? type.IsInstance(value) || type.Compiled.IsInstanceOfType(args[i]) : !type.IsValue || type is NullableType;
            if (!fits) return false;
        }
        return true;
    }

    /// <summary>Calls what a callback leads to.</summary>
    internal object? Call(InterpretedDelegate callback, Type result, ReadOnlySpan<object?> args)
    {
        // A static method with an object is an extension method: the object is its first argument.
        if (callback is { Method.IsStatic: true, Target: not null }) return Run(callback.Method, null, [callback.Target, .. args], result);
        if (callback is { Method.IsStatic: false, Target: null }) return Run(callback.Method, args[0], args[1..], result);
        return Run(callback.Method, callback.Target, args, result);
    }

    /// <summary>Calls a method whose result has to be of a type.</summary>
    internal object? Call(InterpretedMethod method, InterpretedObject self, Type result, ReadOnlySpan<object?> args) => Run(method, self, args, result);

    /// <param name="written">Takes what the method writes to its arguments.</param>
    private object? Run(InterpretedMethod method, object? self, ReadOnlySpan<object?> args, Type result, object?[]? written = null)
    {
        Slot[]?[] places = written is null ? [] : new Slot[args.Length][];
        CallStack stack = CallStack.Current;
        int depth = stack.Depth, at = 0;
        if (method.IsStatic) method.DeclaringType.Ready();
        try
        {
            MethodBody body = method.Body;
            Frame frame = stack.Enter(body.Size);
            if (!method.IsStatic) PutSelf(ref frame.At(at++), Inside(self) as InterpretedObject ?? throw new ArgumentException($"{method} needs an object."));
            for (int i = 0; i < args.Length; i++)
            {
                CodeType type = method.Parameters[i];
                type.TakeOver(args[i], ref frame.At(at));
                if (i < places.Length && type is PointerType) places[i] = (Slot[]?)frame.At(at).Ref;
                at += type.Size;
            }
            body.Run(frame);
            for (int i = 0; i < places.Length; i++)
            {
                if (places[i] is { } place && method.Parameters[i] is PointerType { Element: var element }) written![i] = element.HandOver(ref place[0], element.Compiled, this);
            }
            return method.Result?.HandOver(ref frame.At(0), result, this);
        }
        finally
        {
            stack.Unwind(depth);
        }
    }

    private static void PutSelf(ref Slot slot, InterpretedObject instance)
    {
        if (instance.Type.IsValue) Pointer.Set(ref slot, instance.Fields, 0);
        else slot.Ref = instance;
    }
}
