using System.Runtime.InteropServices;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>The contents of arrays that are constant in the source: the compiler stores them as the bytes of a field.</summary>
internal static class ConstantData
{
    public static Array Array(object field, Type element)
    {
        byte[] bytes = ((FieldDefinition)field).InitialValue;
        Array made = System.Array.CreateInstance(element, bytes.Length / Marshal.SizeOf(element == typeof(char) ? typeof(short) : element == typeof(bool) ? typeof(byte) : element));
        Fill(made, field);
        return made;
    }

    public static void Fill(Array array, object field)
    {
        byte[] bytes = ((FieldDefinition)field).InitialValue;
        bytes.AsSpan(0, Math.Min(bytes.Length, Buffer.ByteLength(array))).CopyTo(MemoryMarshal.CreateSpan(ref MemoryMarshal.GetArrayDataReference(array), Buffer.ByteLength(array)));
    }
}
