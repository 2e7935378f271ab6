using System.Text.Encodings.Web;
using System.Text.Json;

namespace Valley.Foundation;

/// <summary>
/// The one way in which the game reads and writes JSON: fields and properties by their exact names, enumerations as
/// numbers, unknown keys skipped, Chinese as it is.
/// </summary>
public static class Json
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>For answers from outside: nothing when there is none or it is something else.</summary>
    public static T? TryRead<T>(string? text) where T : class
    {
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            return Read<T>(text);
        }
        catch (JsonException fault)
        {
            Log.Warning($"This is no {typeof(T).Name}: {fault.Message}");
            return null;
        }
    }

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);
}
