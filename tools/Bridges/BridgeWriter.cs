/*
 * Writes the C# source of a class that derives from a served class, or implements a served
 * interface, and sends calls to its open methods and properties on to a Bridge. Write joins a
 * constructor with the text of what Members yields, each turned into code by the Write overload
 * for its kind. Where a member has a body of its own, the written code falls back on base when the
 * bridge doesn't answer; abstract ones have only the bridge.
 */
using Microsoft.CodeAnalysis;

namespace Valley.Bridges;

/// <summary>The text of one bridge.</summary>
internal sealed class BridgeWriter(INamedTypeSymbol served, IAssemblySymbol home)
{
    /// <summary>
    /// Full names with global:: need no using lines, and the nullable modifier keeps string? in an
    /// overridden signature.
    /// </summary>
    private static readonly SymbolDisplayFormat _types = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    private bool IsInterface => served.TypeKind == TypeKind.Interface;

    public string Write()
    {
        string name = served.Name + "Bridge";
        // A base that takes (string, int) gets base(default(string)!, default(int)!). The text
        // ends in its own blank line, so that an interface, which needs no constructor, leaves no
        // gap.
        string constructor = IsInterface ? "" : $"        private {name}() : base({string.Join(", ", Constructor().Parameters.Select(one => $"default({one.Type.ToDisplayString(_types)})!"))}) {{ }}\n\n";
        return $$"""
                internal sealed class {{name}} : {{served.ToDisplayString(_types)}}, IBridge
                {
            {{constructor}}        public Bridge Bridge { get; set; } = null!;

                    public Valley.Interpreter.InterpretedObject? Instance => Bridge.Instance;

            {{string.Join("\n\n", Members().Select(Write))}}
                }

            """;
    }

    /// <summary>
    /// Private constructors can't be called from a derived class; First throws if there are no
    /// others.
    /// </summary>
    private IMethodSymbol Constructor() =>
        served.InstanceConstructors.Where(one => one.DeclaredAccessibility is not Accessibility.Private).OrderBy(one => one.Parameters.Length).First();

    /// <summary>All that a derived class can override, each once, in its latest form.</summary>
    private IEnumerable<ISymbol> Members()
    {
        HashSet<string> seen = [];
        IEnumerable<INamedTypeSymbol> line = IsInterface ? [served, .. served.AllInterfaces] : BasesOf(served);
        foreach (ISymbol member in line.SelectMany(type => type.GetMembers()))
        {
            bool isOpen = member is { IsStatic: false } and ({ IsVirtual: true } or { IsAbstract: true } or { IsOverride: true });
            // The signature must be noted before the checks for sealed and reachable: if B seals
            // Tick() and its base A declares it virtual, B's entry is dropped here but still hides
            // A's, which can no longer be overridden.
            if (!isOpen || !seen.Add(SignatureOf(member)) || member.IsSealed || !IsReachable(member)) continue;
            if (member is IPropertySymbol || member is IMethodSymbol { MethodKind: MethodKind.Ordinary, IsGenericMethod: false }) yield return member;
        }
    }

    /// <summary>
    /// Starts at the type itself, so Members meets the latest override first. ToString is bridged
    /// only where a class below object overrides it.
    /// </summary>
    private static IEnumerable<INamedTypeSymbol> BasesOf(INamedTypeSymbol type)
    {
        for (INamedTypeSymbol? one = type; one is { SpecialType: not SpecialType.System_Object }; one = one.BaseType) yield return one;
    }

    private static string SignatureOf(ISymbol member) =>
        member is IMethodSymbol method ? $"{method.Name}({string.Join(",", method.Parameters.Select(one => one.Type.ToDisplayString()))})" : member.Name;

    private static bool IsReachable(ISymbol member) =>
        member.DeclaredAccessibility is Accessibility.Public or Accessibility.Protected or Accessibility.ProtectedOrInternal
        && (member is not IMethodSymbol method || method.Parameters.All(one => one.RefKind is RefKind.None or RefKind.Out));

    private string Write(ISymbol member) => member is IMethodSymbol method ? Write(method) : Write((IPropertySymbol)member);

    private string Write(IMethodSymbol method)
    {
        string parameters = string.Join(", ", method.Parameters.Select(one => $"{one.Type.ToDisplayString(_types)} {one.Name}"));
        string given = string.Join(", ", method.Parameters.Select(one => one.Name)), count = method.Parameters.Length.ToString();
        string asked = string.Join(", ", new[] { $"\"{method.Name}\"" }.Concat(method.Parameters.Select(one => one.Name)));
        string head = $"        {Modifiers(method)}{method.ReturnType.ToDisplayString(_types)} {method.Name}({parameters})";
        // This has to come before the other forms: they write neither out in the head nor anything
        // back.
        if (method.Parameters.Any(one => one.RefKind == RefKind.Out)) return WriteWithOut(method);
        if (method.ReturnsVoid && method.IsAbstract) return $"{head} => Bridge.Run({asked});";
        if (method.ReturnsVoid) return $"{head}\n        {{\n            if (!Bridge.Run({asked})) base.{method.Name}({given});\n        }}";
        string ask = $"Bridge.Ask<{method.ReturnType.ToDisplayString(_types)}>({asked})!";
        // Ask returns only the answer, so Has decides beforehand, by name and parameter count. A
        // virtual int Cost(int level) gets Bridge.Has("Cost", 1) ? Bridge.Ask<int>("Cost", level)!
        // : base.Cost(level).
        return method.IsAbstract ? $"{head} => {ask};" : $"{head} => Bridge.Has(\"{method.Name}\", {count}) ? {ask} : base.{method.Name}({given});";
    }

    /// <summary>What the published method leaves in its "out" parameters goes on to the caller.</summary>
    private string WriteWithOut(IMethodSymbol method)
    {
        string result = method.ReturnType.ToDisplayString(_types), name = method.Name;
        string Join(Func<IParameterSymbol, string> part) => string.Join(", ", method.Parameters.Select(part));
        string Out(IParameterSymbol one) => one.RefKind == RefKind.Out ? "out " : "";
        // The index counts all parameters, so it fits the places in args: bool TryFind(int id, out
        // string name) sends [id, null] and then runs name = (string)args[1]!;
        IEnumerable<string> taken = method.Parameters.Select((one, i) => Out(one) == "" ? "" : $"{one.Name} = ({one.Type.ToDisplayString(_types)})args[{i}]!;");
        return $$"""
                    {{Modifiers(method)}}{{result}} {{name}}({{Join(one => $"{Out(one)}{one.Type.ToDisplayString(_types)} {one.Name}")}})
                    {
                        if (!Bridge.Has("{{name}}", {{method.Parameters.Length}})) return base.{{name}}({{Join(one => Out(one) + one.Name)}});
                        object?[] args = [{{Join(one => Out(one) == "" ? one.Name : "null")}}];
                        var result = Bridge.AskWriting<{{result}}>("{{name}}", args)!;
                        {{string.Join(" ", taken)}}
                        return result;
                    }
            """;
    }

    private string Write(IPropertySymbol property)
    {
        string type = property.Type.ToDisplayString(_types), name = property.Name;
        string get = $"Bridge.Ask<{type}>(\"get_{name}\")!", set = $"Bridge.Run(\"set_{name}\", value)";
        // Run tells whether it was answered, so a setter needs no Has. For a virtual int Speed it
        // reads { if (!Bridge.Run("set_Speed", value)) base.Speed = value; }, while an abstract
        // one has no base to turn to.
        if (!property.IsAbstract) (get, set) = ($"Bridge.Has(\"get_{name}\", 0) ? {get} : base.{name}", $"{{ if (!{set}) base.{name} = value; }}");
        else set = $"{{ {set}; }}";
        string body = (property.GetMethod is null ? "" : $" get => {get};") + (property.SetMethod is null ? "" : $" set {set}");
        return $"        {Modifiers(property)}{type} {name} {{{body} }}";
    }

    /// <summary>
    /// Interface members are implemented, not overridden. C# wants a protected internal member of
    /// another assembly to be overridden as protected, hence the comparison with home.
    /// </summary>
    private string Modifiers(ISymbol member) => IsInterface ? "public " : member.DeclaredAccessibility switch
    {
        Accessibility.Public => "public override ",
        Accessibility.ProtectedOrInternal when SymbolEqualityComparer.Default.Equals(member.ContainingAssembly, home) => "protected internal override ",
        _ => "protected override ",
    };
}
