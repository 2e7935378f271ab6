using System.Reflection;

namespace Valley.Battle;

public static class EnumHelper
{
    private static readonly Dictionary<string, List<string>> _cache = [];

    /// <summary>The tags of an enumeration's members, in the order of declaration; members without one add nothing.</summary>
    public static List<string> GetEnumTag(Type enumType)
    {
        string name = enumType.FullName!;
        if (_cache.TryGetValue(name, out List<string>? tags)) return tags;

        tags = [];
        foreach (FieldInfo field in enumType.GetFields())
        {
            if (field.GetCustomAttribute<EnumTagAttribute>() is { } tag) tags.Add(tag.Tag);
        }

        _cache[name] = tags;
        return tags;
    }
}
