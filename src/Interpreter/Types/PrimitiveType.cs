using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>A number, a flag, a character or a compiled enumeration.</summary>
internal sealed class PrimitiveType<T>(string name) : CodeType(name, typeof(T)), IHolds<T> where T : unmanaged
{
    private static readonly TypeCode _code = Type.GetTypeCode(typeof(T));

    public override Kind Kind { get; } = _code switch
    {
        TypeCode.Single => Kind.Float,
        TypeCode.Double => Kind.Double,
        TypeCode.Int64 or TypeCode.UInt64 or TypeCode.Object => Kind.Long,
        _ => Kind.Int,
    };

    public override object Box(ref Slot from) => from.As<T>();

    public override void Unbox(object? value, ref Slot to)
    {
        Write(value switch { null => default, T same => same, _ => Convert(value) }, ref to);
    }

    /// <summary>As in a call by reflection, a shorter number will do.</summary>
    public override void TakeOver(object? value, ref Slot to)
    {
        if (value is not (null or T or Enum or EnumValue) && typeof(T).IsPrimitive && Type.GetTypeCode(value.GetType()) is >= TypeCode.SByte and var given && given < _code)
            value = System.Convert.ChangeType(value, _code, null);
        Unbox(value, ref to);
    }

    public T Read(ref Slot from) => from.As<T>();

    /// <summary>Short numbers fill the slot as an int does.</summary>
    public void Write(T number, ref Slot to)
    {
        to.Bits = _code switch
        {
            TypeCode.SByte => Unsafe.BitCast<T, sbyte>(number),
            TypeCode.Int16 => Unsafe.BitCast<T, short>(number),
            _ => 0,
        };
        to.As<T>() = number;
    }

    public override bool IsInstance(object value) => value is T;

    /// <summary>Enumerations and their numbers come out of each other's boxes.</summary>
    private static T Convert(object value)
    {
        if (value is EnumValue own) value = own.Number;
        if (NumberOf(value.GetType()) != NumberOf(typeof(T))) throw new InvalidCastException($"A value of type {value.GetType()} is no {typeof(T)}.");
        return Unsafe.As<byte, T>(ref Unsafe.As<AnyBox>(value).Content);
    }

    private static Type NumberOf(Type type)
    {
        if (type.IsEnum) return type.GetEnumUnderlyingType();
        return type == typeof(char) ? typeof(ushort) : type == typeof(bool) ? typeof(byte) : type;
    }

    /// <summary>The layout that all boxes share.</summary>
    private sealed class AnyBox
    {
        public byte Content;
    }
}
