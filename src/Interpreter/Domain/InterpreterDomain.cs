using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>
/// Holds modules of code and runs them without ever loading them natively.
/// <para>
/// A method is translated when it is first called: the <see cref="Translator"/> makes linked <see cref="Instruction"/>s of it, which
/// work on the slots of a <see cref="Frame"/>. How a value lies in slots, and what compiled code gets in its place, its
/// <see cref="CodeType"/> knows. Compiled methods are called by reflection; what reflection cannot do, the calls in "Library" do.
/// </para>
/// </summary>
public sealed partial class InterpreterDomain
{
    private readonly List<ModuleDefinition> _modules = [];
    private readonly List<InterpretedType> _types = [];

    public InterpreterDomain()
    {
        Code = new CodeTypes(this);
        Objects = new ObjectBasics(this);
        Attributes = new AttributeReader(this);
        Delegates = new DelegateManager(this);
    }

    /// <summary>The types of the loaded modules, in the order of their declaration. Of generic ones only their uses are types.</summary>
    public IReadOnlyCollection<InterpretedType> Types => _types;

    /// <summary>The same as compiled code looks at types: names, bases, attributes.</summary>
    public IEnumerable<Type> ReflectionTypes => _types.Select(type => type.ReflectionType);

    /// <summary>Which callbacks the module can hand to compiled code.</summary>
    public DelegateManager Delegates { get; }

    /// <summary>
    /// Held by whoever finds out what the module's code means. Types, their layout and their methods ask for each other in any order, so
    /// all share this one.
    /// </summary>
    internal Lock Gate { get; } = new();

    internal CodeTypes Code { get; }

    internal ObjectBasics Objects { get; }

    internal AttributeReader Attributes { get; }

    internal Adaptors Adaptors { get; } = new();

    internal Redirections Redirections { get; } = new();

    /// <summary>Adds a module. Of several each can use those before it.</summary>
    /// <param name="module">Is read to the end and can be closed afterwards.</param>
    /// <param name="symbols">The portable symbols of the module: they give errors their lines.</param>
    public void LoadModule(Stream module, Stream? symbols = null)
    {
        ModuleDefinition loaded = ModuleReader.Read(module, symbols, _modules);
        _modules.Add(loaded);
        foreach (TypeDefinition type in loaded.GetTypes().Where(type => !type.HasGenericParameters && type.Name != "<Module>"))
            _types.Add(Code.Of(type, [], []).Own!);
    }

    /// <summary>Has to happen before objects of the served classes are made.</summary>
    public void RegisterAdaptor(CrossBindingAdaptor adaptor) => Adaptors.Add(adaptor);

    /// <summary>Has to happen before code runs that uses the structure.</summary>
    public void RegisterBinder<T>(ValueBinder<T> binder) where T : struct
    {
        Code.Bind(binder);
        binder.Redirect(this);
    }

    /// <summary>
    /// Lets a compiled method or constructor be done by other compiled code when the module calls it. A later redirection replaces an
    /// earlier one.
    /// </summary>
    public void Redirect(MethodBase method, Redirection native) => Redirections.Add(method, native);

    /// <summary>Lets programs on this machine ask what the module does.</summary>
    /// <param name="port">Zero for any free one.</param>
    public DebuggerService StartDebugger(int port) => new(this, port);

    /// <summary>A type by its full name, or else by its name alone.</summary>
    public InterpretedType? FindType(string name) =>
        _types.FirstOrDefault(type => type.FullName == name) ?? _types.FirstOrDefault(type => type.Name == name);

    /// <summary>Where one of the modules declares what the code of another names.</summary>
    internal TypeDefinition? Declaration(TypeReference reference)
    {
        if (reference.Scope is ModuleDefinition) return reference.Resolve();
        string name = reference.Scope is AssemblyNameReference assembly ? assembly.Name : "";
        return _modules.Exists(module => module.Assembly.Name.Name == name) ? reference.Resolve() : null;
    }

    internal MethodBody Translate(InterpretedMethod method)
    {
        lock (Gate) return new Translator(method).Translate();
    }
}
