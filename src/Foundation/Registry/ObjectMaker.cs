/*
 * Builds objects by matching the arguments against public constructors. Create tries the
 * remembered ones first, then searches by reflection, and throws when none fits. The first fit
 * wins, not the closest one.
 */
using System.Reflection;

namespace Valley.Foundation;

/// <summary>Makes objects of one type, for any thread, by constructors that are looked up only once.</summary>
internal sealed class ObjectMaker(Type type)
{
    /// <summary>
    /// The array is replaced and never changed in place, so a thread can walk it without a lock
    /// while another adds to it.
    /// </summary>
    private volatile (ConstructorInvoker Invoke, Type[] Takes)[] _known = [];

    public object Create(ReadOnlySpan<object?> args)
    {
        foreach ((ConstructorInvoker invoke, Type[] takes) in _known)
        {
            if (Fits(takes, args)) return Invoke(invoke, args);
        }
        foreach (ConstructorInfo constructor in type.GetConstructors())
        {
            Type[] takes = Array.ConvertAll(constructor.GetParameters(), parameter => parameter.ParameterType);
            if (!Fits(takes, args)) continue;
            // Constructors of interpreted types are called directly and not remembered, so they
            // are searched for on each call.
            if (!OwnCode.IsCompiled(type)) return constructor.Invoke(args.ToArray());
            ConstructorInvoker invoke = ConstructorInvoker.Create(constructor);
            _known = [.. _known, (invoke, takes)];
            return Invoke(invoke, args);
        }
        throw new MissingMethodException(type.FullName, $".ctor with {args.Length} arguments");
    }

    private static object Invoke(ConstructorInvoker constructor, ReadOnlySpan<object?> args) => args.Length switch
    {
        0 => constructor.Invoke(),
        1 => constructor.Invoke(args[0]),
        2 => constructor.Invoke(args[0], args[1]),
        _ => constructor.Invoke(args.ToArray()),
    };

    private static bool Fits(Type[] takes, ReadOnlySpan<object?> args)
    {
        if (takes.Length != args.Length) return false;
        for (int i = 0; i < takes.Length; i++)
        {
            // Null fits a reference type but no value type: a single null matches a string
            // parameter, but not int or int?.
            if (args[i] is { } given ? !takes[i].IsInstanceOfType(given) : takes[i].IsValueType) return false;
        }
        return true;
    }
}
