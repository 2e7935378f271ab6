using System.Reflection;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>An attribute that says below which path of its template a field finds its component.</summary>
public interface IChildPath
{
    string Path { get; }
}

/// <summary>Fills the fields of windows, widgets and panels with components of their templates.</summary>
public static class ChildFields
{
    private static readonly Dictionary<Type, (FieldInfo Field, string Path)[]> _byClass = [];

    /// <summary>A field whose child is missing keeps its value; one whose child lacks the component becomes nothing.</summary>
    /// <param name="reportMissing">Gets the path.</param>
    /// <param name="reportWrong">Gets the field's type and the path.</param>
    public static void Fill<TPath>(object owner, Node root, Action<string> reportMissing, Action<Type, string> reportWrong)
        where TPath : Attribute, IChildPath
    {
        foreach ((FieldInfo field, string path) in FieldsOf<TPath>(HotfixTypeHelper.ClassOf(owner)))
        {
            if (root.Find(path) is not { } child)
            {
                reportMissing(path);
                continue;
            }
            object? value = field.FieldType == typeof(Node) ? child : child.Get(field.FieldType);
            if (value is null) reportWrong(field.FieldType, path);
            field.SetValue(owner, value);
        }
    }

    /// <summary>The bound fields of a class and its bases; the content build compares them with the template.</summary>
    public static (FieldInfo Field, string Path)[] FieldsOf<TPath>(Type type) where TPath : Attribute, IChildPath
    {
        if (_byClass.TryGetValue(type, out (FieldInfo Field, string Path)[]? known)) return known;
        List<(FieldInfo, string)> found = [];
        for (Type? t = type; t is not null && t != typeof(object); t = t.BaseType)
            foreach (FieldInfo field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.FieldType.IsAssignableTo(typeof(EngineObject)) && field.GetCustomAttributes<TPath>().FirstOrDefault() is { } path)
                    found.Add((field, path.Path));
        return _byClass[type] = [.. found];
    }
}
