using System.Reflection;

namespace Valley.Interpreter;

/// <summary>
/// Calls a method whose last parameter is a <see cref="ReadOnlySpan{T}"/>, as "params" often are. Reflection cannot pass one, but a
/// callback of exactly that shape can. Each shape is a class.
/// </summary>
internal abstract class SpanCall
{
    private static readonly Type[] _actions = [typeof(Act<>), typeof(Act<,>), typeof(Act<,,>), typeof(Act<,,,>)];
    private static readonly Type[] _functions = [typeof(Ask<,>), typeof(Ask<,,>), typeof(Ask<,,,>), typeof(Ask<,,,,>)];

    public static bool Fits(MethodBase method)
    {
        if (method is not MethodInfo || method.DeclaringType!.IsValueType) return false;
        Type[] types = TypesOf(method);
        return Written(types) is not null || types.Length > 0 && types.Length <= _actions.Length && types[..^1].All(type => !type.IsByRef && !type.IsByRefLike)
            && types[^1] is { IsGenericType: true } last && last.GetGenericTypeDefinition() == typeof(ReadOnlySpan<>);
    }

    public static SpanCall Make(MethodInfo method)
    {
        Type[] types = TypesOf(method);
        if (Written(types) is { } written)
            return (SpanCall)typeof(WritingCall<>).MakeGenericType(written).GetMethod(nameof(Make), [typeof(MethodInfo), typeof(Type[])])!.Invoke(null, [method, types])!;
        Type[] arguments = [.. types[..^1], types[^1].GetGenericArguments()[0]];
        Type shape = method.ReturnType == typeof(void)
            ? _actions[arguments.Length - 1].MakeGenericType(arguments)
            : _functions[arguments.Length - 1].MakeGenericType([.. arguments, method.ReturnType]);
        return (SpanCall)Activator.CreateInstance(shape, method)!;
    }

    /// <param name="given">With the object, if there is one. What stands for the span comes last.</param>
    public abstract object? Run(ReadOnlySpan<object?> given);

    /// <summary>What the method writes, if it takes one span to write into and at most one thing more.</summary>
    private static Type? Written(Type[] types)
    {
        Type[] spans = [.. types.Where(type => type.IsByRefLike)];
        bool fits = types.Length <= 2 && spans is [{ IsGenericType: true } span] && span.GetGenericTypeDefinition() == typeof(Span<>) && !types.Any(type => type.IsByRef);
        return fits ? spans[0].GetGenericArguments()[0] : null;
    }

    private static Type[] TypesOf(MethodBase method)
    {
        IEnumerable<Type> parameters = method.GetParameters().Select(parameter => parameter.ParameterType);
        return method.IsStatic ? [.. parameters] : [method.DeclaringType!, .. parameters];
    }

    private static T[] Items<T>(ReadOnlySpan<object?> given) => (T[]?)((Window?)given[^1])?.ToArray() ?? [];

    private sealed class Act<T>(MethodInfo method) : SpanCall
    {
        private readonly Action<ReadOnlySpan<T>> _call = method.CreateDelegate<Action<ReadOnlySpan<T>>>();

        public override object? Run(ReadOnlySpan<object?> given)
        {
            _call(Items<T>(given));
            return null;
        }
    }

    private sealed class Act<A, T>(MethodInfo method) : SpanCall
    {
        private readonly Action<A, ReadOnlySpan<T>> _call = method.CreateDelegate<Action<A, ReadOnlySpan<T>>>();

        public override object? Run(ReadOnlySpan<object?> given)
        {
            _call((A)given[0]!, Items<T>(given));
            return null;
        }
    }

    private sealed class Act<A, B, T>(MethodInfo method) : SpanCall
    {
        private readonly Action<A, B, ReadOnlySpan<T>> _call = method.CreateDelegate<Action<A, B, ReadOnlySpan<T>>>();

        public override object? Run(ReadOnlySpan<object?> given)
        {
            _call((A)given[0]!, (B)given[1]!, Items<T>(given));
            return null;
        }
    }

    private sealed class Act<A, B, C, T>(MethodInfo method) : SpanCall
    {
        private readonly Action<A, B, C, ReadOnlySpan<T>> _call = method.CreateDelegate<Action<A, B, C, ReadOnlySpan<T>>>();

        public override object? Run(ReadOnlySpan<object?> given)
        {
            _call((A)given[0]!, (B)given[1]!, (C)given[2]!, Items<T>(given));
            return null;
        }
    }

    private sealed class Ask<T, R>(MethodInfo method) : SpanCall
    {
        private readonly Func<ReadOnlySpan<T>, R> _call = method.CreateDelegate<Func<ReadOnlySpan<T>, R>>();

        public override object? Run(ReadOnlySpan<object?> given) => _call(Items<T>(given));
    }

    private sealed class Ask<A, T, R>(MethodInfo method) : SpanCall
    {
        private readonly Func<A, ReadOnlySpan<T>, R> _call = method.CreateDelegate<Func<A, ReadOnlySpan<T>, R>>();

        public override object? Run(ReadOnlySpan<object?> given) => _call((A)given[0]!, Items<T>(given));
    }

    private sealed class Ask<A, B, T, R>(MethodInfo method) : SpanCall
    {
        private readonly Func<A, B, ReadOnlySpan<T>, R> _call = method.CreateDelegate<Func<A, B, ReadOnlySpan<T>, R>>();

        public override object? Run(ReadOnlySpan<object?> given) => _call((A)given[0]!, (B)given[1]!, Items<T>(given));
    }

    private sealed class Ask<A, B, C, T, R>(MethodInfo method) : SpanCall
    {
        private readonly Func<A, B, C, ReadOnlySpan<T>, R> _call = method.CreateDelegate<Func<A, B, C, ReadOnlySpan<T>, R>>();

        public override object? Run(ReadOnlySpan<object?> given) => _call((A)given[0]!, (B)given[1]!, (C)given[2]!, Items<T>(given));
    }
}
