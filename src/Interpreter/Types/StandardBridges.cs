using System.Collections;

namespace Valley.Interpreter;

/// <summary>
/// Bridges for the interfaces that the language itself and its queries live on, so that sequences and orders of the module work
/// without an adaptor.
/// </summary>
internal static class StandardBridges
{
    private static readonly Dictionary<Type, Type> generic = new()
    {
        [typeof(IEnumerable<>)] = typeof(SequenceBridge<>),
        [typeof(IEnumerator<>)] = typeof(WalkBridge<>),
        [typeof(IComparer<>)] = typeof(OrderBridge<>),
        [typeof(IEqualityComparer<>)] = typeof(SamenessBridge<>),
    };

    public static StandardBridge? Make(Type expected, InterpretedObject instance)
    {
        StandardBridge? bridge = null;
        if (expected == typeof(IEnumerable)) bridge = new SequenceBridge<object>();
        else if (expected == typeof(IEnumerator)) bridge = new WalkBridge<object>();
        else if (expected == typeof(IDisposable)) bridge = new ClosingBridge();
        else if (expected.IsConstructedGenericType && generic.TryGetValue(expected.GetGenericTypeDefinition(), out Type? type))
            bridge = (StandardBridge)Activator.CreateInstance(type.MakeGenericType(expected.GetGenericArguments()))!;
        if (bridge != null) bridge.Instance = instance;
        return bridge;
    }
}

internal abstract class StandardBridge : ICrossBound
{
    public InterpretedObject Instance { get; set; } = null!;

    protected object? Call(Type owner, string name, Type result, params ReadOnlySpan<object?> arguments)
    {
        InterpretedMethod method = Instance.Type.Implementation(owner, name, arguments.Length) ?? throw new InterpreterException($"{Instance.Type} has no {name}.");
        return Instance.Type.Domain.Call(method, Instance, result, arguments);
    }
}

internal sealed class ClosingBridge : StandardBridge, IDisposable
{
    public void Dispose() => Call(typeof(IDisposable), nameof(Dispose), typeof(void));
}

internal sealed class SequenceBridge<T> : StandardBridge, IEnumerable<T>
{
    public IEnumerator<T> GetEnumerator()
    {
        if (Instance.Type.Is(typeof(IEnumerable<T>))) return (IEnumerator<T>)Call(typeof(IEnumerable<T>), nameof(GetEnumerator), typeof(IEnumerator<T>))!;
        return Walk((IEnumerator)Call(typeof(IEnumerable), nameof(GetEnumerator), typeof(IEnumerator))!);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static IEnumerator<T> Walk(IEnumerator items)
    {
        while (items.MoveNext()) yield return (T)items.Current!;
    }
}

internal sealed class WalkBridge<T> : StandardBridge, IEnumerator<T>
{
    public T Current => (T)Call(Instance.Type.Is(typeof(IEnumerator<T>)) ? typeof(IEnumerator<T>) : typeof(IEnumerator), "get_Current", typeof(T))!;

    object? IEnumerator.Current => Current;

    public bool MoveNext() => (bool)Call(typeof(IEnumerator), nameof(MoveNext), typeof(bool))!;

    public void Reset() => Call(typeof(IEnumerator), nameof(Reset), typeof(void));

    public void Dispose()
    {
        if (Instance.Type.Is(typeof(IDisposable))) Call(typeof(IDisposable), nameof(Dispose), typeof(void));
    }
}

internal sealed class OrderBridge<T> : StandardBridge, IComparer<T>
{
    public int Compare(T? a, T? b) => (int)Call(typeof(IComparer<T>), nameof(Compare), typeof(int), a, b)!;
}

internal sealed class SamenessBridge<T> : StandardBridge, IEqualityComparer<T>
{
    public bool Equals(T? a, T? b) => (bool)Call(typeof(IEqualityComparer<T>), nameof(Equals), typeof(bool), a, b)!;

    public int GetHashCode(T value) => (int)Call(typeof(IEqualityComparer<T>), nameof(GetHashCode), typeof(int), value)!;
}
