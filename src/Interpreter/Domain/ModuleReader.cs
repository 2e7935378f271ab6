using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>Reads the file of a module. The code of a method is looked at only when it runs, so all of it is kept.</summary>
internal static class ModuleReader
{
    public static ModuleDefinition Read(Stream module, Stream? symbols, IReadOnlyList<ModuleDefinition> earlier)
    {
        ReaderParameters parameters = new() { AssemblyResolver = new ProgramAssemblies(earlier) };
        if (symbols is not null)
        {
            parameters.ReadSymbols = true;
            parameters.SymbolStream = Keep(symbols);
            parameters.SymbolReaderProvider = new PortablePdbReaderProvider();
        }
        return ModuleDefinition.ReadModule(Keep(module), parameters);
    }

    private static MemoryStream Keep(Stream source)
    {
        MemoryStream kept = new();
        source.CopyTo(kept);
        kept.Position = 0;
        return kept;
    }
}
