using Valley.Engine;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Interface;

/// <summary>Types by which compiled and published code find each other.</summary>
public static class HotfixTypeHelper
{
    /// <summary>Published code asks here for components of the interface by their full name.</summary>
    public static Dictionary<string, Type> UIComponentTypes { get; } = [];

    public static void CollectUIComponents()
    {
        foreach (Type type in OwnCode.Types)
            if (type.IsSubclassOf(typeof(InterfaceBehaviour))) UIComponentTypes[type.FullName!] = type;
    }

    /// <summary>The class as it was written: for an object that stands for a published one that of the module.</summary>
    public static Type ClassOf(object it) => it switch
    {
        ICrossBound { Instance: { } published } => published.Type.ReflectionType,
        InterpretedObject published => published.Type.ReflectionType,
        _ => it.GetType(),
    };
}
