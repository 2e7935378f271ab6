using System.Reflection;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

internal sealed partial class CodeTypes
{
    /// <summary>The type for one that compiled code has.</summary>
    public CodeType Of(Type type)
    {
        lock (domain.Gate)
        {
            if (_compiledTypes.TryGetValue(type, out CodeType? known)) return known;
            return _compiledTypes[type] = Make(NameOf(type), name => Compiled(name, type));
        }
    }

    /// <summary>From now on values of a structure lie in slots.</summary>
    public void Bind<T>(ValueBinder<T> binder) where T : struct
    {
        lock (domain.Gate)
        {
            if (_compiledTypes.ContainsKey(typeof(T)))
                throw new InterpreterException($"The binder of {typeof(T)} comes too late: code that uses the type has run.");
            string name = NameOf(typeof(T));
            _types[name] = _compiledTypes[typeof(T)] = new BoundType<T>(name, binder);
        }
    }

    private static string NameOf(Type type)
    {
        if (type.IsArray) return $"{NameOf(type.GetElementType()!)}[{new string(',', type.GetArrayRank() - 1)}]";
        if (!type.IsConstructedGenericType) return type.FullName ?? type.Name;
        return $"{type.GetGenericTypeDefinition().FullName}[{string.Join(',', type.GetGenericArguments().Select(NameOf))}]";
    }

    private CodeType Compiled(string name, Type type)
    {
        if (type.IsByRef) return new PointerType(Of(type.GetElementType()!));
        if (type.IsArray) return new ObjectType(name, type, element: Of(type.GetElementType()!));
        if (!type.IsValueType || type == typeof(void)) return new ObjectType(name, type);
        if (Nullable.GetUnderlyingType(type) is { } element) return new NullableType(name, type, Of(element));
        if (type.IsPrimitive || type.IsEnum) return (CodeType)Activator.CreateInstance(typeof(PrimitiveType<>).MakeGenericType(type), name)!;
        return type.IsByRefLike ? new StackOnlyType(name, type) : new BoxedType(name, type);
    }

    private CodeType Generic(string name, Type definition, CodeType[] arguments)
    {
        if (definition == typeof(Nullable<>))
        {
            Type inner = arguments[0].Compiled;
            return new NullableType(name, inner.IsValueType ? definition.MakeGenericType(inner) : inner, arguments[0]);
        }
        Type closed = CompiledTypes.Close(definition, arguments, domain);
        if (closed.IsByRefLike) return new StackOnlyType(name, closed);
        if (definition.GetCustomAttribute<InlineArrayAttribute>() is { } repeated) return new RepeatedType(name, closed, arguments[0], repeated.Length);
        return closed.IsValueType ? new BoxedType(name, closed) : new ObjectType(name, closed, arguments: arguments);
    }
}
