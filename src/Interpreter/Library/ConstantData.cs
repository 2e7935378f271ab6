using System.Runtime.InteropServices;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>The contents of arrays that are constant in the source: the compiler stores them as the bytes of a field.</summary>
internal static class ConstantData
{
    public static Array Array(object field, Type element)
    {
        byte[] bytes = ((FieldDefinition)field).InitialValue;
        int width = Buffer.ByteLength(System.Array.CreateInstance(element, 1));
        Array made = System.Array.CreateInstance(element, bytes.Length / width);
        Fill(made, field);
        return made;
    }

    public static void Fill(Array array, object field)
    {
        byte[] bytes = ((FieldDefinition)field).InitialValue;
        int length = Math.Min(bytes.Length, Buffer.ByteLength(array));
        bytes.AsSpan(0, length).CopyTo(MemoryMarshal.CreateSpan(ref MemoryMarshal.GetArrayDataReference(array), length));
    }
}
