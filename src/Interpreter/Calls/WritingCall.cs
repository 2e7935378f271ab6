using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Calls a method that writes into a <see cref="Span{T}"/>: alone, behind an object, or before a value.</summary>
internal abstract class WritingCall<T> : SpanCall
{
    public static SpanCall Make(MethodInfo method, Type[] types)
    {
        bool isFirst = types[0] == typeof(Span<T>);
        Type[] others = [.. types.Where(type => type != typeof(Span<T>)), method.ReturnType == typeof(void) ? typeof(object) : method.ReturnType];
        Type shape = types.Length == 1 ? typeof(Alone<>) : isFirst ? typeof(Before<,>) : typeof(Behind<,>);
        return (SpanCall)Activator.CreateInstance(shape.MakeGenericType([typeof(T), .. others]), method)!;
    }

    public override object? Run(ReadOnlySpan<object?> given)
    {
        Window window = (Window)given[IsFirst ? 0 : ^1]!;
        T[] items = (T[])window.ToArray();
        object? result = Run(items, given[IsFirst ? ^1 : 0]);
        window.Take(items, items.Length);
        return result;
    }

    protected virtual bool IsFirst => true;

    protected abstract object? Run(T[] items, object? other);

    private sealed class Alone<R>(MethodInfo method) : WritingCall<T>
    {
        private readonly Action<Span<T>>? _act = method.ReturnType == typeof(void) ? method.CreateDelegate<Action<Span<T>>>() : null;
        private readonly Func<Span<T>, R>? _ask = method.ReturnType == typeof(void) ? null : method.CreateDelegate<Func<Span<T>, R>>();

        protected override object? Run(T[] items, object? other)
        {
            if (_ask is not null) return _ask(items);
            _act!(items);
            return null;
        }
    }

    private sealed class Before<B, R>(MethodInfo method) : WritingCall<T>
    {
        private readonly Action<Span<T>, B>? _act = method.ReturnType == typeof(void) ? method.CreateDelegate<Action<Span<T>, B>>() : null;
        private readonly Func<Span<T>, B, R>? _ask = method.ReturnType == typeof(void) ? null : method.CreateDelegate<Func<Span<T>, B, R>>();

        protected override object? Run(T[] items, object? other)
        {
            if (_ask is not null) return _ask(items, (B)other!);
            _act!(items, (B)other!);
            return null;
        }
    }

    private sealed class Behind<A, R>(MethodInfo method) : WritingCall<T>
    {
        private readonly Action<A, Span<T>>? _act = method.ReturnType == typeof(void) ? method.CreateDelegate<Action<A, Span<T>>>() : null;
        private readonly Func<A, Span<T>, R>? _ask = method.ReturnType == typeof(void) ? null : method.CreateDelegate<Func<A, Span<T>, R>>();

        protected override bool IsFirst => false;

        protected override object? Run(T[] items, object? other)
        {
            if (_ask is not null) return _ask((A)other!, items);
            _act!((A)other!, items);
            return null;
        }
    }
}
