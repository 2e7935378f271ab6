using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>
/// Gives the reader the other modules of its domain, and the descriptions of the program's own assemblies, which it needs for the
/// values in attributes.
/// </summary>
internal sealed class ProgramAssemblies(IReadOnlyList<ModuleDefinition> modules) : IAssemblyResolver
{
    private readonly Dictionary<string, AssemblyDefinition> _read = [];

    public AssemblyDefinition Resolve(AssemblyNameReference name) => Resolve(name, new ReaderParameters());

    public AssemblyDefinition Resolve(AssemblyNameReference name, ReaderParameters parameters)
    {
        if (modules.FirstOrDefault(module => module.Assembly.Name.Name == name.Name) is { } loaded) return loaded.Assembly;
        if (_read.TryGetValue(name.Name, out AssemblyDefinition? known)) return known;
        parameters.AssemblyResolver = this;
        return _read[name.Name] = AssemblyDefinition.ReadAssembly(Assembly.Load(new AssemblyName(name.Name)).Location, parameters);
    }

    public void Dispose()
    {
        foreach (AssemblyDefinition assembly in _read.Values) assembly.Dispose();
    }
}
