using System.Text.Json;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Objects of the module in JSON: their public properties and, if wanted, fields by their names.</summary>
internal sealed class JsonObjects(InterpreterDomain domain, JsonValues values, JsonSerializerOptions? options)
{
    private readonly StringComparison _comparison = options?.PropertyNameCaseInsensitive == true ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;

    /// <summary>With the constructor without arguments, or else with that of the most, whose names are those of the values.</summary>
    public InterpretedObject Read(JsonElement json, InterpretedType type)
    {
        MethodDefinition? constructor = type.Definition.Methods.Where(method => method is { IsConstructor: true, IsStatic: false, IsPublic: true })
            .OrderBy(method => method.Parameters.Count == 0 ? 0 : 1).ThenByDescending(method => method.Parameters.Count).FirstOrDefault();
        InterpretedObject made = new(type);
        if (constructor is not null) Construct(made, type.Method(constructor, []), json);
        foreach (JsonProperty property in json.EnumerateObject()) Set(made, property);
        return made;
    }

    private void Construct(InterpretedObject made, InterpretedMethod constructor, JsonElement json)
    {
        object?[] arguments = new object?[constructor.ParameterCount];
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = constructor.Definition.Parameters[i].Name;
            JsonElement given = json.EnumerateObject().FirstOrDefault(property => property.Name.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;
            CodeType type = constructor.Parameters[i];
            arguments[i] = domain.HandOver(given.ValueKind == JsonValueKind.Undefined ? null : values.Read(given, type), type);
        }
        domain.Invoke(constructor, made, arguments);
    }

    private void Set(InterpretedObject made, JsonProperty value)
    {
        for (InterpretedType? type = made.Type; type is not null; type = type.Base)
        {
            if (type.Definition.Properties.FirstOrDefault(one => one.SetMethod is { IsPublic: true, IsStatic: false } && IsNamed(one.Name)) is { } property)
            {
                InterpretedMethod setter = type.Method(property.SetMethod, []);
                domain.Invoke(setter, made, domain.HandOver(values.Read(value.Value, setter.Parameters[0]), setter.Parameters[0]));
                return;
            }
            if (options?.IncludeFields != true) continue;
            if (type.Fields.FirstOrDefault(one => one is { IsPublic: true, IsStatic: false } && IsNamed(one.Name)) is { } field)
            {
                field.Code.Unbox(values.Read(value.Value, field.Code), ref made.Fields[field.Offset]);
                return;
            }
        }

        bool IsNamed(string name) => name.Equals(value.Name, _comparison);
    }
}
