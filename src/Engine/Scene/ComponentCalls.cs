/*
 * Reflects over a behaviour class once, on its first use, and keeps the answer per type, so
 * switching behaviours on and off costs a dictionary lookup.
 */
using System.Reflection;

namespace Valley.Engine;

/// <summary>Which of the frame's calls a class overrides, so that only those are made.</summary>
internal sealed class ComponentCalls
{
    private static readonly Dictionary<Type, ComponentCalls> _byType = [];

    private ComponentCalls(Type type)
    {
        FixedUpdate = Overrides(type, nameof(Behaviour.OnFixedUpdate));
        Update = Overrides(type, nameof(Behaviour.OnUpdate));
        LateUpdate = Overrides(type, nameof(Behaviour.OnLateUpdate));
        Start = Overrides(type, nameof(Behaviour.OnStart));
        // Without the attribute both orders are 0, between the negative and the positive ones.
        Order = type.GetCustomAttribute<FrameOrderAttribute>() ?? new FrameOrderAttribute(0);
    }

    public bool FixedUpdate { get; }
    public bool Update { get; }
    public bool LateUpdate { get; }
    public bool Start { get; }
    public FrameOrderAttribute Order { get; }

    public static ComponentCalls Of(Type type)
    {
        if (!_byType.TryGetValue(type, out ComponentCalls? calls)) _byType[type] = calls = new ComponentCalls(type);
        return calls;
    }

    /// <summary>
    /// GetMethod finds the most derived version, so an override inherited from a class between this
    /// one and Behaviour counts too. The type must derive from Behaviour, or there is no method to
    /// find.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!
            .DeclaringType != typeof(Behaviour);
}
