/*
 * Decodes the bytes of a method body into its instructions and the methods they call, for tests
 * that search the simulation for forbidden ones. Read walks lazily from opcode to opcode and
 * relies on OperandLength to find the next; one wrong length would make it take operand bytes for
 * opcodes.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Valley.Tests.Battle;

/// <summary>The instructions of a compiled method.</summary>
internal static class MethodCode
{
    private static readonly Dictionary<short, OpCode> _opCodes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public static IEnumerable<(OpCode Code, MethodBase? Called)> Read(MethodBase method)
    {
        byte[] bytes = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int i = 0; i < bytes.Length;)
        {
            short value = bytes[i++];
            if (value == 0xFE)
            {
                // The cast makes two-byte codes negative, as OpCode.Value has them: FE 01 becomes
                // -511.
                value = (short)(0xFE00 | bytes[i++]);
            }
            OpCode code = _opCodes[value];
            yield return (code, code.OperandType == OperandType.InlineMethod ? Resolve(method, bytes.AsSpan(i)) : null);
            i += OperandLength(code, bytes.AsSpan(i));
        }
    }

    /// <summary>
    /// Tokens inside generic code need the type arguments around them. Constructors have none of
    /// their own, and asking one for them throws.
    /// </summary>
    private static MethodBase? Resolve(MethodBase method, ReadOnlySpan<byte> operand) => method.Module.ResolveMethod(
        BinaryPrimitives.ReadInt32LittleEndian(operand),
        method.DeclaringType?.GetGenericArguments(),
        method is MethodInfo ? method.GetGenericArguments() : null);

    /// <summary>
    /// A switch holds a count and then that many 4-byte targets: three targets take 4 + 4 * 3 = 16
    /// bytes.
    /// </summary>
    private static int OperandLength(OpCode code, ReadOnlySpan<byte> operand) => code.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(operand),
        _ => 4,
    };
}
