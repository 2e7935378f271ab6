/*
 * Converts attribute text into typed values, with null for text that does not fit. Read chooses a
 * branch by type; lists call back into it for each item, so one bad item voids the whole list.
 * Colours may be names from Templates.Styles, and types left over are built from floats by their
 * count. Numbers use the invariant culture, so "0.5" reads alike on every system.
 */
using System.Globalization;
using System.Numerics;

namespace Valley.Engine;

/// <summary>Turns the text of an attribute into a value. Lists are parted by ";" or, for plain numbers, by blanks.</summary>
internal static class ValueReader
{
    private static readonly char[] _blanks = [' ', ',', '\t', '\n', '\r'];

    /// <summary>Nothing when the text does not fit the type.</summary>
    public static object? Read(Type type, string text)
    {
        // Unwrapped first: a nullable type is itself generic and would be taken for a list below.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return bool.TryParse(text, out bool flag) ? flag : null;
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out object? value) ? value : null;
        if (type == typeof(Color)) return ReadColor(text);
        if (type.IsArray || type.IsGenericType) return ReadList(type, text);
        if (type.IsPrimitive) return ReadNumber(type, text);
        float[]? parts = ReadFloats(text);
        return parts is null ? null : ReadVector(type, parts);
    }

    /// <summary>
    /// Null as soon as one word is no number, but an empty array for empty text.
    /// </summary>
    public static float[]? ReadFloats(string text)
    {
        string[] words = text.Split(_blanks, StringSplitOptions.RemoveEmptyEntries);
        float[] parts = new float[words.Length];
        for (int i = 0; i < words.Length; i++)
            if (!float.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out parts[i])) return null;
        return parts;
    }

    private static object? ReadNumber(Type type, string text)
    {
        try
        {
            // Text of the wrong form or range throws here: "1.5" for an int or "300" for a byte
            // ends as null.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    private static object? ReadVector(Type type, float[] parts)
    {
        // One number fills every component: "2" read as a Vector3 gives (2, 2, 2).
        float At(int i) => parts.Length == 1 ? parts[0] : parts[i];
        if (type == typeof(Vector2) && parts.Length is 1 or 2) return new Vector2(At(0), At(1));
        if (type == typeof(Vector3) && parts.Length is 1 or 3) return new Vector3(At(0), At(1), At(2));
        if (type == typeof(Vector4) && parts.Length is 1 or 4) return new Vector4(At(0), At(1), At(2), At(3));
        if (type == typeof(Area) && parts.Length == 4) return new Area(parts[0], parts[1], parts[2], parts[3]);
        if (type == typeof(Insets) && parts.Length is 1 or 4) return new Insets(At(0), At(1), At(2), At(3));
        if (type == typeof(Quaternion) && parts.Length == 3) return Angles.FromEuler(new Vector3(parts[0], parts[1], parts[2]));
        return type == typeof(Curve) ? Curve.FromNumbers(parts) : null;
    }

    /// <summary>"#rrggbb", "#rrggbbaa", or a colour of the style sheet, with "/0.5" for its alpha.</summary>
    private static object? ReadColor(string text)
    {
        int slash = text.IndexOf('/');
        string name = slash < 0 ? text : text[..slash];
        if (!Color.TryParse(name, out Color color) && !Templates.Styles.Colors.TryGetValue(name, out color)) return null;
        if (slash < 0) return color;
        // The number scales the alpha the colour already has: 0.8 with "/0.5" becomes 0.4.
        // Anything but exactly one number after the slash gives null.
        return ReadFloats(text[(slash + 1)..]) is [float alpha] ? color.WithAlpha(color.A * alpha) : null;
    }

    private static object? ReadList(Type type, string text)
    {
        Type item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        // Items that are not primitive are parted by ";" alone, so "1 2; 3 4" keeps its inner
        // blanks and gives two Vector2 items.
        string[] words = item.IsPrimitive && !text.Contains(';')
            ? text.Split(_blanks, StringSplitOptions.RemoveEmptyEntries)
            : text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        Array items = Array.CreateInstance(item, words.Length);
        for (int i = 0; i < words.Length; i++)
        {
            if (Read(item, words[i]) is not { } value) return null;
            items.SetValue(value, i);
        }
        // A generic type needs a constructor that accepts an array of its first type argument, as
        // List<T> has.
        return type.IsArray ? items : Activator.CreateInstance(type, items);
    }
}
