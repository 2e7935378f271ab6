using System.Runtime.CompilerServices;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>
/// Hands the calls that a compiled object gets to the methods of the published object behind it. A method is looked up at
/// its first call, and not again when there was none.
/// </summary>
internal sealed class Bridge(InterpreterDomain domain, InterpretedObject instance)
{
    private readonly Dictionary<(string Name, int Takes), InterpretedMethod?> _known = [];

    public InterpretedObject Instance => instance;

    /// <summary>An object whose constructors have not run: those of the base are called by the published constructor.</summary>
    public static T Unmade<T>() where T : class => (T)RuntimeHelpers.GetUninitializedObject(typeof(T));

    /// <returns>Whether the published class has such a method.</returns>
    public bool Run(string name, params ReadOnlySpan<object?> args)
    {
        if (Find(name, args.Length) is not { } method) return false;
        domain.Invoke(method, instance, args);
        return true;
    }

    /// <summary>The empty value when the published class has no such method.</summary>
    public T? Ask<T>(string name, params ReadOnlySpan<object?> args) =>
        Find(name, args.Length) is { } method ? (T?)domain.Invoke(method, instance, args) : default;

    /// <summary>For a method that has ref or out parameters: afterwards the arguments hold what it wrote.</summary>
    public T? AskWriting<T>(string name, object?[] args) =>
        Find(name, args.Length) is { } method ? (T?)domain.InvokeWriting(method, instance, args) : default;

    /// <summary>For what a class can't do without.</summary>
    public T? Need<T>(string name, params ReadOnlySpan<object?> args) =>
        Has(name, args.Length) ? Ask<T>(name, args) : throw new InterpreterException($"{instance.Type} has no {name}.");

    public bool Has(string name, int takes) => Find(name, takes) is not null;

    /// <summary>What the published class says of itself, else its name.</summary>
    public string TextOf() => Ask<string>(nameof(ToString)) ?? instance.Type.FullName;

    private InterpretedMethod? Find(string name, int takes)
    {
        if (_known.TryGetValue((name, takes), out InterpretedMethod? method)) return method;
        return _known[(name, takes)] = instance.Type.Find(name, takes);
    }
}
