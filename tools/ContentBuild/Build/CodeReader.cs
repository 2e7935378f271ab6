using System.Security.Cryptography;
using System.Text;
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Valley.ContentBuild;

/// <summary>
/// Reads in the compiled program which code a packer runs: what it calls, what that calls, and so on. A list that somebody
/// writes would sooner or later lack something, and the game would keep old art.
/// </summary>
public sealed class CodeReader : IDisposable
{
    private const string Own = "Valley.";

    private readonly DefaultAssemblyResolver _programs = new();
    private readonly Dictionary<MethodDefinition, Body> _bodies = [];

    /// <summary>Changes with all code that the packer runs, and with the packages that its program uses.</summary>
    public string FingerprintOf(Type packer)
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (AssemblyNameReference package in ProgramOf(packer).AssemblyReferences.Where(package => !IsOwn(package)))
            hash.AppendData(Encoding.UTF8.GetBytes(package.FullName));
        foreach (MethodDefinition method in MethodsOf(packer)) hash.AppendData(BodyOf(method).Digest);
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    public IReadOnlyList<MethodDefinition> MethodsOf(Type packer)
    {
        List<MethodDefinition> methods = [];
        HashSet<MethodDefinition> known = [];
        HashSet<TypeDefinition> met = [];
        Meet((TypeDefinition)ProgramOf(packer).LookupToken(packer.MetadataToken));
        for (int i = 0; i < methods.Count; i++)
        {
            Body body = BodyOf(methods[i]);
            foreach (TypeDefinition type in body.Types) Meet(type);
            foreach (MethodDefinition call in body.Calls) Add(call);
        }
        return methods;

        // What an object does for its base type or an interface is called without its name.
        void Meet(TypeDefinition type)
        {
            if (!met.Add(type)) return;
            foreach (MethodDefinition method in type.Methods.Where(method => method.IsConstructor || method.IsVirtual)) Add(method);
            foreach (TypeDefinition parent in OwnTypesIn(type.BaseType)) Meet(parent);
        }

        void Add(MethodDefinition method)
        {
            if (known.Add(method)) methods.Add(method);
        }
    }

    public void Dispose() => _programs.Dispose();

    private static bool IsOwn(IMetadataScope program) => program.Name.StartsWith(Own, StringComparison.Ordinal);

    /// <summary>The type, or what an array or a list of it holds.</summary>
    private static IEnumerable<TypeDefinition> OwnTypesIn(TypeReference? type) => type switch
    {
        null or GenericParameter => [],
        GenericInstanceType generic => generic.GenericArguments.Prepend(generic.ElementType).SelectMany(OwnTypesIn),
        TypeSpecification made => OwnTypesIn(made.ElementType),
        _ => IsOwn(type.Scope) ? [type.Resolve()] : [],
    };

    /// <summary>Nobody names them who looks for all of them.</summary>
    private static IEnumerable<TypeDefinition> KindsOf(TypeDefinition family) =>
        family.Module.GetTypes().Where(type => type.BaseType?.FullName == family.FullName).SelectMany(kind => KindsOf(kind).Prepend(kind));

    private ModuleDefinition ProgramOf(Type packer)
    {
        _programs.AddSearchDirectory(Path.GetDirectoryName(packer.Assembly.Location));
        return _programs.Resolve(AssemblyNameReference.Parse(packer.Assembly.FullName)).MainModule;
    }

    private Body BodyOf(MethodDefinition method)
    {
        if (_bodies.TryGetValue(method, out Body? known)) return known;
        IEnumerable<Instruction> code = method.HasBody ? method.Body.Instructions : [];
        bool findsKinds = code.Any(instruction => instruction.Operand is MethodReference { Name: nameof(Type.IsSubclassOf) });
        StringBuilder text = new(method.FullName);
        List<TypeDefinition> types = [];
        List<MethodDefinition> calls = [];
        foreach (Instruction instruction in code)
        {
            text.Append(instruction).Append('\n');
            if (instruction.Operand is not MemberReference member) continue;
            types.AddRange(OwnTypesIn(member as TypeReference ?? member.DeclaringType));
            if (findsKinds && instruction.OpCode == OpCodes.Ldtoken) types.AddRange(OwnTypesIn(member as TypeReference).SelectMany(KindsOf));
            if (member is GenericInstanceMethod generic) types.AddRange(generic.GenericArguments.SelectMany(OwnTypesIn));
            if (member is MethodReference call && call.DeclaringType is not ArrayType && IsOwn(call.DeclaringType.Scope)) calls.Add(call.Resolve());
        }
        Body body = new(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())), types, calls);
        _bodies.Add(method, body);
        return body;
    }

    private sealed record Body(byte[] Digest, List<TypeDefinition> Types, List<MethodDefinition> Calls);
}
