/*
 * Finds component types by the names that templates use, taking in each assembly once, when a
 * lookup first meets it.
 */
using System.Reflection;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The component classes that templates can name.</summary>
public static class ComponentTypes
{
    private static readonly Dictionary<string, Type> _byName = [];
    private static readonly HashSet<Assembly> _known = [];

    public static Type? Find(string name)
    {
        Learn(typeof(ComponentTypes).Assembly);
        foreach (Assembly assembly in OwnCode.Assemblies) Learn(assembly);
        return _byName.GetValueOrDefault(name);
    }

    private static void Learn(Assembly assembly)
    {
        if (!_known.Add(assembly)) return;
        foreach (Type type in assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Component))) continue;
            // Names carry no namespace, and the type learned last wins: own code, learned after
            // the engine, can replace an engine component.
            _byName[type.Name] = type;
            if (type.GetCustomAttribute<ElementAttribute>() is { } element) _byName[element.Name] = type;
        }
    }
}
