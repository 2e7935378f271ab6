using System.Reflection;

namespace Valley.Foundation;

/// <summary>
/// The game's own assemblies, the lowest first, then a code module that was loaded later.
/// The program, a test or a tool fills the list once. Every walk over "all types" uses it, and of two classes
/// with one tag the later wins; that is how a module replaces windows, skills and buffs.
/// </summary>
public static class OwnCode
{
    private static readonly List<Assembly> _assemblies = [typeof(OwnCode).Assembly];
    private static readonly List<Type> _interpreted = [];

    public static IReadOnlyList<Assembly> Assemblies => _assemblies;

    public static IEnumerable<Type> Types => _assemblies.SelectMany(assembly => assembly.GetTypes()).Concat(_interpreted);

    /// <summary>Adds those that are not listed yet, in this order.</summary>
    public static void Add(params ReadOnlySpan<Assembly> more)
    {
        foreach (Assembly assembly in more)
        {
            if (!_assemblies.Contains(assembly)) _assemblies.Add(assembly);
        }
    }

    /// <summary>A module that is interpreted has no assembly. Its types come last too, until there is another one or none.</summary>
    public static void SetInterpreted(IEnumerable<Type> types)
    {
        _interpreted.Clear();
        _interpreted.AddRange(types);
    }

    /// <summary>Interpreted types look like others, but the runtime doesn't know them.</summary>
    public static bool IsCompiled(Type type) => type.GetType() == typeof(Type).GetType();

    /// <summary>An object of a class that may be interpreted, which <see cref="Activator"/> doesn't know.</summary>
    public static object Create(Type type, params ReadOnlySpan<object?> args) => new ObjectMaker(type).Create(args);
}
