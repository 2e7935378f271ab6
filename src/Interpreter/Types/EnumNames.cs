using System.Globalization;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>The names of the values of enumerations that the module declares.</summary>
internal static class EnumNames
{
    /// <summary>In the order of the runtime: negative ones come last.</summary>
    public static IEnumerable<(string Name, object Value)> All(InterpretedType type) =>
        type.Definition.Fields.Where(field => field.HasConstant).Select(field => (field.Name, field.Constant)).OrderBy(one => (ulong)Bits(one.Constant));

    public static string Of(InterpretedType type, object number)
    {
        long bits = Bits(number);
        foreach ((string name, object value) in All(type))
        {
            if (Bits(value) == bits) return name;
        }
        return (IsFlags(type) ? Combined(type, bits) : null) ?? Convert.ToString(number, CultureInfo.InvariantCulture)!;
    }

    /// <summary>The value of a name or of several with commas between them, or of a number; none when there is none such.</summary>
    public static object? Parse(InterpretedType type, string text, bool ignoreCase)
    {
        StringComparison comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        Type numbers = type.Code.Compiled;
        long bits = 0;
        foreach (string part in text.Split(',', StringSplitOptions.TrimEntries))
        {
            object? value = All(type).FirstOrDefault(one => one.Name.Equals(part, comparison)).Value;
            if (value is not null) bits |= Bits(value);
            else if (long.TryParse(part, CultureInfo.InvariantCulture, out long number)) bits |= number;
            else return null;
        }
        return Convert.ChangeType(bits, numbers, CultureInfo.InvariantCulture);
    }

    private static bool IsFlags(InterpretedType type) =>
        type.Definition.CustomAttributes.Any(attribute => attribute.AttributeType.Name == nameof(FlagsAttribute));

    private static string? Combined(InterpretedType type, long bits)
    {
        List<string> names = new();
        foreach ((string name, object value) in All(type).Reverse())
        {
            long flag = Bits(value);
            if (flag == 0 || (bits & flag) != flag) continue;
            names.Insert(0, name);
            bits &= ~flag;
        }
        return bits == 0 && names.Count > 0 ? string.Join(", ", names) : null;
    }

    private static long Bits(object number) => number is ulong large ? unchecked((long)large) : Convert.ToInt64(number, CultureInfo.InvariantCulture);
}
