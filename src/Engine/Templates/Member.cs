/*
 * Finds by reflection what templates may set on a type, and reads and writes it. Of collects the
 * members once for each type and keeps the array; Find searches that array by name. The access to
 * a member is only made when its value is first read or written.
 */
using System.Reflection;

namespace Valley.Engine;

/// <summary>A public field or property that templates set and copies take over.</summary>
internal sealed class Member
{
    private static readonly Dictionary<Type, Member[]> _byType = [];

    private readonly MemberInfo _info;
    private MemberAccess? _access;

    private Member(MemberInfo info, Type type)
    {
        Name = info.Name;
        Type = type;
        Names = info.GetCustomAttribute<NamesAttribute>();
        _info = info;
    }

    public string Name { get; }

    public Type Type { get; }

    public NamesAttribute? Names { get; }

    public object? Get(object owner) => Access.Get(owner);

    public void Set(object owner, object? value) => Access.Set(owner, value);

    private MemberAccess Access => _access ??= MemberAccess.To(_info);

    /// <summary>In the order of declaration, those of the base classes first.</summary>
    public static Member[] Of(Type type)
    {
        // Callers get the kept array itself, so they must not change it.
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
        // The walk goes from the type up to its base, and the stack turns it round. For B built on
        // A, built on Component, B is pushed first and A comes out first; Component's own members
        // stay out.
        for (Type? t = type; t is not null && t != typeof(object) && t != typeof(Component) && t != typeof(EngineObject); t = t.BaseType)
            line.Push(t);
        foreach (Type t in line)
        {
            // An override or a hiding member finds its name taken, so the entry of the base class
            // stands for both and keeps its place.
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
        // Delegates stay out, so handlers hung on a template do not pass to its copies.
        return type is null || typeof(Delegate).IsAssignableFrom(type) ? null : type;
    }
}
