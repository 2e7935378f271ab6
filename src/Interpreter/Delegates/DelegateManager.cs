using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>
/// Knows the shapes of callbacks that module code may hand to compiled code, and how the named types of callbacks are made of
/// them. Anything else is refused.
/// </summary>
public sealed class DelegateManager
{
    private readonly InterpreterDomain _domain;
    private readonly Dictionary<Type, Func<Delegate, Delegate>> _convertors = [];
    private readonly ConditionalWeakTable<object, MadeDelegates> _made = [];
    private readonly HashSet<Type> _shapes = [typeof(Action)];

    internal DelegateManager(InterpreterDomain domain) => _domain = domain;

    /// <summary>Accepts every shape. Only for a program whose runtime can make new kinds of callbacks while it runs.</summary>
    public bool AcceptsAll { get; set; }

    /// <summary>Hears which type of callbacks was refused.</summary>
    public Action<Type>? Refused { get; set; }

    /// <summary>Allows callbacks without a result. The module's own classes are <see cref="InterpretedObject"/>.</summary>
    public void RegisterMethod(params Type[] arguments) => _shapes.Add(DelegateShapes.Of(arguments, typeof(void)));

    /// <summary>Allows callbacks with a result, whose type comes last.</summary>
    public void RegisterFunction(params Type[] argumentsAndResult) => _shapes.Add(DelegateShapes.Of(argumentsAndResult[..^1], argumentsAndResult[^1]));

    /// <summary>Allows a named type of callbacks.</summary>
    /// <param name="convert">Gets an <see cref="Action"/> or <see cref="Func{TResult}"/> of the same shape and wraps it.</param>
    public void RegisterConvertor<TDelegate>(Func<Delegate, TDelegate> convert) where TDelegate : Delegate => _convertors[typeof(TDelegate)] = convert;

    /// <summary>The compiled callback for one of the module. The same callback gives equal ones, so that it can be taken off an event again.</summary>
    internal object Outside(InterpretedDelegate callback, Type expected)
    {
        if (expected.IsInstanceOfType(callback) && !IsKnown(callback.Type.Compiled)) return callback;
        if (expected.IsAssignableFrom(callback.Type.Compiled)) expected = callback.Type.Compiled;
        MadeDelegates known = _made.GetValue(callback.Target ?? callback.Method, _ => new MadeDelegates());
        Delegate last = known.Get(callback.Method, expected, () => Make(callback, expected));
        return callback.Earlier.Length == 0 ? last : Delegate.Combine([.. callback.Earlier.Select(one => (Delegate)Outside(one, expected)), last])!;
    }

    private bool IsKnown(Type type) => (AcceptsAll && type != typeof(InterpretedDelegate)) || _shapes.Contains(type) || _convertors.ContainsKey(type);

    private Delegate Make(InterpretedDelegate callback, Type expected)
    {
        if (!typeof(Delegate).IsAssignableFrom(expected) || expected.GetMethod("Invoke") is not { } invoke) throw Refuse(callback, expected);
        if (invoke.GetParameters().Any(parameter => parameter.ParameterType.IsByRef)) throw Refuse(callback, expected);
        Type shape = DelegateShapes.Of(invoke);
        if (shape == expected && _shapes.Contains(shape)) return Callbacks.Make(callback, shape, _domain);
        if (_convertors.TryGetValue(expected, out Func<Delegate, Delegate>? convert)) return convert(Callbacks.Make(callback, shape, _domain));
        return AcceptsAll ? Callbacks.Make(callback, expected, _domain) : throw Refuse(callback, expected);
    }

    private InterpreterException Refuse(InterpretedDelegate callback, Type expected)
    {
        Refused?.Invoke(expected);
        return new InterpreterException($"{callback.Method} goes to compiled code as {expected}, but callbacks of this shape are not registered.");
    }
}
