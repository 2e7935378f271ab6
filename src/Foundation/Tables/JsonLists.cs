using System.Text.Json;

namespace Valley.Foundation;

/// <summary>Reads the list cells of the tables.</summary>
internal static class JsonLists
{
    /// <summary>Nearly all lists are of whole numbers, and the battle reads thousands of them at its start.</summary>
    public static List<int> Ints(ReadOnlySpan<byte> text)
    {
        try
        {
            Utf8JsonReader reader = new(text);
            List<int> list = new();
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray) throw NoJson(null);
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(reader.GetInt32());
            reader.Read();
            return list;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or FormatException)
        {
            throw NoJson(fault);
        }
    }

    public static object? Any(ReadOnlySpan<byte> text, Type type)
    {
        try
        {
            return JsonSerializer.Deserialize(text, type);
        }
        catch (JsonException fault)
        {
            throw NoJson(fault);
        }
    }

    private static FormatException NoJson(Exception? cause) => new("Input doesn't evaluate to proper JSON text", cause);
}
