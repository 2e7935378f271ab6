/*
 * Chooses the bridge that presents an interpreted object as a wanted library interface. Make
 * compares the plain interfaces directly; a generic one is looked up by its open definition, and
 * the bridge found is closed with the same type arguments and created by reflection. An interface
 * without a bridge gives null, which the caller has to handle.
 */
using System.Collections;
using System.Threading.Tasks.Sources;

namespace Valley.Interpreter;

/// <summary>
/// Bridges for the interfaces that the language itself and its queries live on, so that sequences and orders of the module work
/// without an adaptor.
/// </summary>
internal static class StandardBridges
{
    /// <summary>
    /// Each bridge must take as many type parameters as its interface, or MakeGenericType throws.
    /// IEnumerable&lt;int&gt;, for example, is found as IEnumerable&lt;&gt; and becomes
    /// SequenceBridge&lt;int&gt;.
    /// </summary>
    private static readonly Dictionary<Type, Type> _generic = new()
    {
        [typeof(IEnumerable<>)] = typeof(SequenceBridge<>),
        [typeof(IReadOnlyCollection<>)] = typeof(ListBridge<>),
        [typeof(IReadOnlyList<>)] = typeof(ListBridge<>),
        [typeof(ICollection<>)] = typeof(ListBridge<>),
        [typeof(IList<>)] = typeof(ListBridge<>),
        [typeof(IEnumerator<>)] = typeof(WalkBridge<>),
        [typeof(IComparer<>)] = typeof(OrderBridge<>),
        [typeof(IEqualityComparer<>)] = typeof(SamenessBridge<>),
        [typeof(IValueTaskSource<>)] = typeof(WaitBridge<>),
    };

    public static StandardBridge? Make(Type expected, InterpretedObject instance)
    {
        StandardBridge? bridge = null;
        if (expected == typeof(IEnumerable)) bridge = new SequenceBridge<object>();
        else if (expected == typeof(IEnumerator)) bridge = new WalkBridge<object>();
        else if (expected == typeof(IDisposable)) bridge = new ClosingBridge();
        else if (expected == typeof(IValueTaskSource)) bridge = new WaitBridge();
        else if (expected.IsConstructedGenericType && _generic.TryGetValue(expected.GetGenericTypeDefinition(), out Type? type))
            bridge = (StandardBridge)Activator.CreateInstance(type.MakeGenericType(expected.GetGenericArguments()))!;
        // The bridges are made without arguments, so the instance is set here, before anybody can
        // call them.
        if (bridge is not null) bridge.Instance = instance;
        return bridge;
    }
}
