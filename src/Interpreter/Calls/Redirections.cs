using System.Reflection;

namespace Valley.Interpreter;

/// <summary>The compiled methods that other compiled code does in their place.</summary>
internal sealed class Redirections
{
    private readonly Dictionary<(Module, int), Redirection> known = [];

    public void Add(MethodBase method, Redirection native) => known[Key(method)] = native;

    /// <summary>A generic method is redirected as a whole, whatever its arguments.</summary>
    public Redirection? Find(MethodBase method) => known.GetValueOrDefault(Key(method));

    private static (Module, int) Key(MethodBase method) => (method.Module, method.MetadataToken);
}
