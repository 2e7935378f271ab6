using System.Globalization;

namespace Valley.Interpreter;

/// <summary>A boxed value of an enumeration that the module declares.</summary>
public sealed class EnumValue(InterpretedType type, object number) : IComparable, IFormattable
{
    public InterpretedType Type => type;

    /// <summary>The value as a compiled number.</summary>
    public object Number => number;

    public int CompareTo(object? other) => other is EnumValue value ? ((IComparable)number).CompareTo(value.Number) : 1;

    public override bool Equals(object? other) => other is EnumValue value && value.Type == type && value.Number.Equals(number);

    public override int GetHashCode() => number.GetHashCode();

    public override string ToString() => type.NameOf(number);

    public string ToString(string? format, IFormatProvider? provider) => format switch
    {
        null or "" or "G" or "g" or "F" or "f" => ToString(),
        "D" or "d" => Convert.ToString(number, CultureInfo.InvariantCulture)!,
        _ => ((IFormattable)number).ToString(format, provider),
    };
}
