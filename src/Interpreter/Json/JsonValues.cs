using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Valley.Interpreter;

/// <summary>Reads JSON into objects of the module, which the serializer of the library does not know.</summary>
internal sealed class JsonValues(InterpreterDomain domain, JsonSerializerOptions? options)
{
    public static bool Knows(CodeType type) => type.Own is not null || type switch
    {
        ObjectType { Element: { } element } => Knows(element),
        ObjectType generic => generic.Arguments.Any(Knows),
        NullableType maybe => Knows(maybe.Element),
        _ => false,
    };

    /// <summary>The value as module code holds it.</summary>
    public object? Read(JsonElement json, CodeType type)
    {
        if (json.ValueKind == JsonValueKind.Null) return null;
        if (!Knows(type)) return json.Deserialize(type.Compiled, options);
        return type switch
        {
            NullableType maybe => Read(json, maybe.Element),
            EnumType number => number.Wrap(json.ValueKind == JsonValueKind.String
                ? EnumNames.Parse(number.Own, json.GetString()!, true) ?? throw new JsonException($"{json} is no {number}.")
                : json.Deserialize(number.Compiled, options)!),
            ObjectType { Element: { } element } => Items(json, element),
            { Own: not null } => new JsonObjects(domain, this, options).Read(json, type.Own),
            ObjectType { Arguments: [var element] } list => Fill(json, list, element),
            ObjectType { Arguments: [var key, var value] } map => Fill(json, map, key, value),
            _ => throw new JsonException($"{type} cannot be read from JSON."),
        };
    }

    private Array Items(JsonElement json, CodeType element)
    {
        Array items = Array.CreateInstance(element.Compiled, json.GetArrayLength());
        for (int i = 0; i < items.Length; i++) items.SetValue(domain.HandOver(Read(json[i], element), element), i);
        return items;
    }

    private object Fill(JsonElement json, ObjectType type, CodeType element) =>
        Activator.CreateInstance(type.Compiled.IsInterface ? typeof(List<>).MakeGenericType(element.Compiled) : type.Compiled, Items(json, element))!;

    private IDictionary Fill(JsonElement json, ObjectType type, CodeType key, CodeType value)
    {
        Type wanted = type.Compiled.IsInterface ? typeof(Dictionary<,>).MakeGenericType(key.Compiled, value.Compiled) : type.Compiled;
        IDictionary map = (IDictionary)Activator.CreateInstance(wanted)!;
        foreach (JsonProperty pair in json.EnumerateObject())
            map[Convert.ChangeType(pair.Name, key.Compiled, CultureInfo.InvariantCulture)] = domain.HandOver(Read(pair.Value, value), value);
        return map;
    }
}
