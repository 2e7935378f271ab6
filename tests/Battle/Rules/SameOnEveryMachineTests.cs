using System.Reflection;
using System.Reflection.Emit;
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>
/// Reads the compiled simulation and finds what could make two clients disagree or stop one of them. Each finding
/// names the method; an exception needs its reason here.
/// </summary>
public class SameOnEveryMachineTests
{
    private const BindingFlags All =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The mapping of a random number to its range is defined in double precision. Two columns of the tables hold any
    /// number, and who reads them cuts it to a whole one. The last one is there for the views of modules.
    /// </summary>
    private static readonly string[] _mayUseFloats =
    [
        "SeededRandom.Next", "SeededRandom.Fraction", "SeededRandom.WideFraction",
        "TableBattleTool.GetCommonValue", "NoviceGuideGameCore.WaitOf", "CMath.Equals",
    ];

    /// <summary>The one place that looks at the divisor first.</summary>
    private static readonly string[] _mayDivide = ["CMath.Div"];

    [Fact]
    public void NothingTouchesAFloat()
    {
        IEnumerable<string> fields = OwnTypes()
            .SelectMany(type => type.GetFields(All))
            .Where(field => IsFloat(field.FieldType))
            .Select(field => $"{field.DeclaringType!.Name}.{field.Name}");
        Assert.Empty(fields.Concat(Find(UsesFloat)).Except(_mayUseFloats));
    }

    /// <summary>A divisor of 0, or -1 under the smallest value, would end the frame: CMath.Div answers both.</summary>
    [Fact]
    public void OnlyConstantsDivideDirectly() => Assert.Empty(Find(DividesByVariable).Except(_mayDivide));

    /// <summary>Their order depends on the runtime: OrderedMap and SlotMap have one of their own.</summary>
    [Fact]
    public void NobodyWalksAHashedContainer() => Assert.Empty(Find(WalksHashed));

    private static IEnumerable<Type> OwnTypes() => typeof(CMath).Assembly.GetTypes()
        .Where(type => type.GetCustomAttribute<System.CodeDom.Compiler.GeneratedCodeAttribute>() is null);

    private static IEnumerable<string> Find(Func<MethodBase, bool> isFault) => OwnTypes()
        .SelectMany(type => type.GetMethods(All).Cast<MethodBase>().Concat(type.GetConstructors(All)))
        .Where(isFault)
        .Select(method => $"{method.DeclaringType!.Name}.{method.Name}")
        .Distinct();

    private static bool UsesFloat(MethodBase method) =>
        method.GetParameters().Any(parameter => IsFloat(parameter.ParameterType))
        || (method is MethodInfo { ReturnType: var result } && IsFloat(result))
        || MethodCode.Read(method).Any(line => line.Code.Name is { } name
            && (name.Contains(".r4") || name.Contains(".r8") || name == "conv.r.un"));

    private static bool DividesByVariable(MethodBase method)
    {
        OpCode before = OpCodes.Nop;
        foreach ((OpCode code, _) in MethodCode.Read(method))
        {
            bool divides = code == OpCodes.Div || code == OpCodes.Rem;
            if (divides && !before.Name!.StartsWith("ldc", StringComparison.Ordinal))
            {
                return true;
            }
            if (code != OpCodes.Conv_I8)
            {
                before = code;
            }
        }
        return false;
    }

    private static bool WalksHashed(MethodBase method) => MethodCode.Read(method).Any(line =>
        line.Called is { DeclaringType: { IsGenericType: true } type, Name: "GetEnumerator" or "get_Keys" or "get_Values" }
        && (type.GetGenericTypeDefinition() == typeof(Dictionary<,>) || type.GetGenericTypeDefinition() == typeof(HashSet<>)));

    private static bool IsFloat(Type type) =>
        type == typeof(float) || type == typeof(double) || type == typeof(decimal)
        || (type.HasElementType && IsFloat(type.GetElementType()!));
}
