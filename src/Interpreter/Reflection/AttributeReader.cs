using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Makes the attributes that stand at types and members of the module: real objects of their classes.</summary>
internal sealed class AttributeReader(InterpreterDomain domain)
{
    private readonly Dictionary<CustomAttribute, object> _made = [];

    /// <summary>An array of the asked type, as the runtime gives it.</summary>
    public object[] Of(Mono.Cecil.ICustomAttributeProvider owner, Type type)
    {
        object[] found = [.. owner.CustomAttributes.Where(attribute => Is(attribute.AttributeType, type)).Select(Make)];
        Array result = Array.CreateInstance(type is ReflectionType own ? own.Interpreted.CompiledBase : type, found.Length);
        found.CopyTo(result, 0);
        return (object[])result;
    }

    public static bool IsInherited(object attribute) => attribute.GetType().GetCustomAttribute<AttributeUsageAttribute>() is not { Inherited: false };

    private bool Is(TypeReference named, Type asked)
    {
        CodeType type = domain.Code.Of(named, [], []);
        if (asked is ReflectionType own) return type.Own?.Is(own.Interpreted) == true;
        return type.Own?.Is(asked) ?? asked.IsAssignableFrom(type.Compiled);
    }

    private object Make(CustomAttribute source)
    {
        lock (_made)
        {
            if (_made.TryGetValue(source, out object? known)) return known;
            CodeType type = domain.Code.Of(source.AttributeType, [], []);
            object?[] arguments = [.. source.ConstructorArguments.Select(Value)];
            object attribute = type.Own is { } own
                ? new ReflectionConstructor((ReflectionType)own.ReflectionType, own.Method(source.Constructor.Resolve(), [])).Invoke(arguments)
                : Constructor(source, type.Compiled).Invoke(arguments);
            foreach (Mono.Cecil.CustomAttributeNamedArgument field in source.Fields) Set(attribute, type, field, isField: true);
            foreach (Mono.Cecil.CustomAttributeNamedArgument property in source.Properties) Set(attribute, type, property, isField: false);
            return _made[source] = attribute;
        }
    }

    private static ConstructorInfo Constructor(CustomAttribute source, Type type) =>
        type.GetConstructors(CompiledMethods.AllOfObjects).First(constructor => Signatures.Match(source.Constructor, constructor));

    private void Set(object attribute, CodeType type, Mono.Cecil.CustomAttributeNamedArgument named, bool isField)
    {
        Type owner = ReflectionType.Of(type);
        object? value = Value(named.Argument);
        if (isField) owner.GetField(named.Name)!.SetValue(attribute, value);
        else owner.GetProperty(named.Name)!.SetValue(attribute, value);
    }

    /// <summary>Arrays and enumerations come in pieces.</summary>
    private object? Value(CustomAttributeArgument argument)
    {
        CodeType type = domain.Code.Of(argument.Type, [], []);
        switch (argument.Value)
        {
            case CustomAttributeArgument boxed: return Value(boxed);
            case TypeReference named: return ReflectionType.Of(domain.Code.Of(named, [], []));
            case CustomAttributeArgument[] several:
                Array array = Array.CreateInstance(type.Compiled.GetElementType()!, several.Length);
                for (int i = 0; i < several.Length; i++) array.SetValue(Value(several[i]), i);
                return array;
            default: return type.Compiled.IsEnum ? Enum.ToObject(type.Compiled, argument.Value) : argument.Value;
        }
    }
}
