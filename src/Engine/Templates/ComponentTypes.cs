using System.Reflection;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The component classes that templates can name.</summary>
public static class ComponentTypes
{
    private static readonly Dictionary<string, Type> ByName = [];
    private static readonly HashSet<Assembly> Known = [];

    public static Type? Find(string name)
    {
        Learn(typeof(ComponentTypes).Assembly);
        foreach (Assembly assembly in OwnCode.Assemblies) Learn(assembly);
        return ByName.GetValueOrDefault(name);
    }

    private static void Learn(Assembly assembly)
    {
        if (!Known.Add(assembly)) return;
        foreach (Type type in assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Component))) continue;
            ByName[type.Name] = type;
            if (type.GetCustomAttribute<ElementAttribute>() is { } element) ByName[element.Name] = type;
        }
    }
}
