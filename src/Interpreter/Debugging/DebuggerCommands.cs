namespace Valley.Interpreter;

/// <summary>What the debugger service is asked, and the answers.</summary>
internal sealed class DebuggerCommands(InterpreterDomain domain)
{
    public string Answer(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return words switch
        {
            ["types"] => Lines(domain.Types.Select(type => type.FullName)),
            ["methods", var name] => About(name, type => Lines(type.Methods.Select(method => $"{method.Name}/{method.ParameterCount}"))),
            ["statics", var name] => About(name, Statics),
            _ => "types\nmethods TYPE\nstatics TYPE",
        };
    }

    private string About(string name, Func<InterpretedType, string> tell) => domain.FindType(name) is { } type ? tell(type) : $"There is no type {name}.";

    /// <summary>Looking must not start anything, so a type that has not run yet says only that.</summary>
    private static string Statics(InterpretedType type) => type.IsReady
        ? Lines(type.Fields.Where(field => field.IsStatic).Select(field => $"{field.Name} = {field.GetValue(null) ?? "null"}"))
        : "Not used yet.";

    private static string Lines(IEnumerable<string> lines) => string.Join('\n', lines);
}
