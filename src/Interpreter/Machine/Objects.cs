using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

internal static class Objects
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Slot[] FieldsOf(object? instance) => ((InterpretedObject)instance!).Fields;
}
