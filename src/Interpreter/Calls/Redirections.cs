using System.Reflection;

namespace Valley.Interpreter;

/// <summary>The compiled methods that other compiled code does in their place.</summary>
internal sealed class Redirections
{
    private readonly Dictionary<(Module, int), Redirection> _methods = [];
    private readonly Dictionary<(Type, string), Redirection> _names = [];

    public Redirections() => LibraryCalls.AddTo(this);

    public void Add(MethodBase method, Redirection native) => _methods[Key(method)] = native;

    /// <summary>Redirects all methods of a name.</summary>
    /// <param name="type">A generic one without its arguments.</param>
    public void Add(Type type, string name, Redirection native)
    {
        if (type.GetMember(name, MemberTypes.Method | MemberTypes.Constructor, CompiledMethods.All | BindingFlags.DeclaredOnly).Length == 0)
            throw new InterpreterException($"{type} has no {name} to redirect.");
        _names[(type, name)] = native;
    }

    /// <summary>A generic method is redirected as a whole, whatever its arguments.</summary>
    public Redirection? Find(MethodBase method)
    {
        if (_methods.TryGetValue(Key(method), out Redirection? native)) return native;
        Type type = method.DeclaringType!;
        return _names.GetValueOrDefault((type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type, method.Name));
    }

    private static (Module, int) Key(MethodBase method) => (method.Module, method.MetadataToken);
}
