/*
 * Lets compiled code use an interpreted object through a library interface such as IEnumerable<T>,
 * IComparer<T> or IValueTaskSource. A bridge turns a member call into Call, which looks up the
 * module's method by interface, name and number of arguments, and runs it in the domain of the
 * instance's type. The result comes back as an object and is cast to what the interface promises.
 * Instance must be set before a member is used; StandardBridges.Make does so right after
 * construction.
 */
using System.Collections;
using System.Threading.Tasks.Sources;

namespace Valley.Interpreter;

/// <summary>Stands for an object of the module as one interface of the library, whose calls it passes on.</summary>
internal abstract class StandardBridge : ICrossBound
{
    public InterpretedObject Instance { get; set; } = null!;

    protected object? Call(Type owner, string name, Type result, params ReadOnlySpan<object?> arguments)
    {
        // Only the number of arguments goes into the lookup, not their types: Compare is sought
        // with two, GetHashCode with one.
        InterpretedMethod method = Instance.Type.Implementation(owner, name, arguments.Length)
            ?? throw new InterpreterException($"{Instance.Type} has no {name}.");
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
        // The generic interface comes first, as its enumerator already gives T. Otherwise Walk
        // casts item by item, so an unfitting item fails during the iteration, not here.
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
    /// <summary>
    /// Both interfaces have a get_Current, so the owner decides which one runs.
    /// </summary>
    public T Current => (T)Call(Instance.Type.Is(typeof(IEnumerator<T>)) ? typeof(IEnumerator<T>) : typeof(IEnumerator), "get_Current", typeof(T))!;

    object? IEnumerator.Current => Current;

    /// <summary>
    /// IEnumerator&lt;T&gt; inherits MoveNext from the plain interface, so the lookup names that
    /// one for generic sequences, too.
    /// </summary>
    public bool MoveNext() => (bool)Call(typeof(IEnumerator), nameof(MoveNext), typeof(bool))!;

    public void Reset() => Call(typeof(IEnumerator), nameof(Reset), typeof(void));

    public void Dispose()
    {
        // A plain IEnumerator need not be disposable, yet foreach disposes this bridge; without
        // the test Call would throw.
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

/// <summary>What "await" in an asynchronous sequence waits for.</summary>
internal class WaitBridge : StandardBridge, IValueTaskSource
{
    /// <summary>
    /// The inherited members look under this interface, so overriding it redirects GetStatus and
    /// OnCompleted as well.
    /// </summary>
    protected virtual Type Owner => typeof(IValueTaskSource);

    public void GetResult(short token) => Call(Owner, nameof(GetResult), typeof(void), token);

    public ValueTaskSourceStatus GetStatus(short token) => (ValueTaskSourceStatus)Call(Owner, nameof(GetStatus), typeof(ValueTaskSourceStatus), token)!;

    public void OnCompleted(Action<object?> then, object? state, short token, ValueTaskSourceOnCompletedFlags flags) =>
        Call(Owner, nameof(OnCompleted), typeof(void), then, state, token, flags);
}

internal sealed class WaitBridge<T> : WaitBridge, IValueTaskSource<T>
{
    protected override Type Owner => typeof(IValueTaskSource<T>);

    /// <summary>
    /// Differs from the inherited GetResult only in what it returns, so it is explicit and both can
    /// exist.
    /// </summary>
    T IValueTaskSource<T>.GetResult(short token) => (T)Call(Owner, nameof(GetResult), typeof(T), token)!;
}
