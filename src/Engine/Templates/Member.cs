using System.Linq.Expressions;
using System.Reflection;

namespace Valley.Engine;

/// <summary>A public field or property that templates set and copies take over.</summary>
internal sealed class Member
{
    private static readonly Dictionary<Type, Member[]> _byType = [];

    private readonly Lazy<Func<object, object?>> _get;
    private readonly Lazy<Action<object, object?>> _set;

    private Member(MemberInfo info, Type type)
    {
        Name = info.Name;
        Type = type;
        _get = new(() => CompileGet(info));
        _set = new(() => CompileSet(info, type));
    }

    public string Name { get; }

    public Type Type { get; }

    public object? Get(object owner) => _get.Value(owner);

    public void Set(object owner, object? value) => _set.Value(owner, value);

    /// <summary>In the order of declaration, those of the base classes first.</summary>
    public static Member[] Of(Type type)
    {
        if (!_byType.TryGetValue(type, out Member[]? members)) _byType[type] = members = Collect(type);
        return members;
    }

    /// <summary>Capitals do not count.</summary>
    public static Member? Find(Type type, string name) =>
        Array.Find(Of(type), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private static Member[] Collect(Type type)
    {
        List<Member> members = [];
        Stack<Type> line = new();
        for (Type? t = type; t is not null && t != typeof(object) && t != typeof(Component) && t != typeof(EngineObject); t = t.BaseType)
            line.Push(t);
        foreach (Type t in line)
        {
            foreach (MemberInfo info in t.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (ValueType(info) is { } valueType && !members.Exists(member => member.Name == info.Name))
                    members.Add(new Member(info, valueType));
        }
        return [.. members];
    }

    private static Type? ValueType(MemberInfo info)
    {
        if (info.IsDefined(typeof(NotSavedAttribute))) return null;
        Type? type = info switch
        {
            FieldInfo { IsInitOnly: false, IsLiteral: false } field => field.FieldType,
            PropertyInfo { SetMethod.IsPublic: true, GetMethod.IsPublic: true } property
                when property.GetIndexParameters().Length == 0 => property.PropertyType,
            _ => null,
        };
        return type is null || typeof(Delegate).IsAssignableFrom(type) ? null : type;
    }

    private static Func<object, object?> CompileGet(MemberInfo info)
    {
        ParameterExpression owner = Expression.Parameter(typeof(object));
        Expression value = Expression.MakeMemberAccess(Expression.Convert(owner, info.DeclaringType!), info);
        return Expression.Lambda<Func<object, object?>>(Expression.Convert(value, typeof(object)), owner).Compile();
    }

    private static Action<object, object?> CompileSet(MemberInfo info, Type type)
    {
        ParameterExpression owner = Expression.Parameter(typeof(object)), value = Expression.Parameter(typeof(object));
        Expression target = Expression.MakeMemberAccess(Expression.Convert(owner, info.DeclaringType!), info);
        return Expression.Lambda<Action<object, object?>>(
            Expression.Assign(target, Expression.Convert(value, type)), owner, value).Compile();
    }
}
