/*
 * Turns a map file's JSON into MapData through the generated MapJson context, which needs
 * IncludeFields because the map classes keep their data in public fields.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Valley.Battle;

/// <summary>Reads the text of a map file.</summary>
internal static class MapReader
{
    public static MapData Read(string path)
    {
        string text = Stage.Art.ReadText(path) ?? throw new InvalidDataException($"There is no battle map {path}.");
        // Null comes only from the JSON literal null; malformed text throws JsonException instead.
        return JsonSerializer.Deserialize(text, MapJson.Default.MapData)
            ?? throw new InvalidDataException($"The battle map {path} is empty.");
    }
}

[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(MapData))]
internal sealed partial class MapJson : JsonSerializerContext;
