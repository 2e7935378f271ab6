using System.Reflection;

namespace Valley.Foundation;

/// <summary>
/// The game's own assemblies: Foundation, Engine, Battle, Client, then a code module that was loaded later.
/// The program, a test or a tool fills the list once. Every walk over "all types" uses it, and of two classes
/// with one tag the later wins; that is how a module replaces windows, skills and buffs.
/// </summary>
public static class OwnCode
{
    private static readonly List<Assembly> assemblies = [typeof(OwnCode).Assembly];

    public static IReadOnlyList<Assembly> Assemblies => assemblies;

    public static IEnumerable<Type> Types => assemblies.SelectMany(assembly => assembly.GetTypes());

    /// <summary>Adds those that are not listed yet, in this order.</summary>
    public static void Add(params ReadOnlySpan<Assembly> more)
    {
        foreach (Assembly assembly in more)
        {
            if (!assemblies.Contains(assembly)) assemblies.Add(assembly);
        }
    }
}
