using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Valley.Interpreter;

/// <summary>Writes objects of the module as JSON.</summary>
internal static class JsonText
{
    public static JsonNode? Of(object? value, JsonSerializerOptions? options) => InterpreterDomain.Inside(value) switch
    {
        null => null,
        EnumValue number => JsonSerializer.SerializeToNode(number.Number, options),
        InterpretedObject instance => Of(instance, options),
        IDictionary map when Holds(map.Values) => new JsonObject(map.Keys.Cast<object>().Select(key =>
            KeyValuePair.Create(Convert.ToString(key, CultureInfo.InvariantCulture)!, Of(map[key], options)))),
        IEnumerable list and not string when Holds(list) => new JsonArray([.. list.Cast<object?>().Select(one => Of(one, options))]),
        var compiled => JsonSerializer.SerializeToNode(compiled, compiled.GetType(), options),
    };

    /// <summary>Whether there can be something of the module among the values.</summary>
    private static bool Holds(IEnumerable values) =>
        values.Cast<object?>().Any(value => InterpreterDomain.Inside(value) is InterpretedObject or EnumValue or IEnumerable and not string);

    private static JsonObject Of(InterpretedObject instance, JsonSerializerOptions? options)
    {
        JsonObject json = new();
        for (InterpretedType? type = instance.Type; type is not null; type = type.Base)
        {
            foreach (InterpretedMethod getter in type.Definition.Properties.Select(property => property.GetMethod)
                .Where(getter => getter is { IsPublic: true, IsStatic: false } && getter.Parameters.Count == 0).Select(getter => type.Method(getter, [])))
                json.TryAdd(getter.Name["get_".Length..], Of(type.Domain.Invoke(getter, instance), options));
            if (options?.IncludeFields != true) continue;
            foreach (InterpretedField field in type.Fields.Where(field => field is { IsPublic: true, IsStatic: false }))
                json.TryAdd(field.Name, Of(field.Code.Box(ref instance.Fields[field.Offset]), options));
        }
        return json;
    }
}
