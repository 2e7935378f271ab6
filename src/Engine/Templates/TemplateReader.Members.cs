/*
 * Turns attributes and child elements into the values of components and records. SetMember sets a
 * plain value at once, but puts references to nodes and components into _references, from which
 * Connect resolves them when all roots have been built. SetRecords and ReadRecord call each other,
 * so records may hold lists and further records to any depth. What does not fit is reported, and
 * reading goes on.
 */
using System.Xml.Linq;

namespace Valley.Engine;

/// <summary>What attributes and lists of a file mean to the members of components and records.</summary>
public sealed partial class TemplateReader
{
    private void SetMember(Node node, Component component, XAttribute attribute)
    {
        if (Member.Find(component.GetType(), attribute.Name.LocalName) is not { } member)
        {
            Report(attribute, $"{component.GetType().Name} has no field \"{attribute.Name}\"");
            return;
        }
        // Folder and value are joined as they stand, without a slash between: "Sounds/" and "Step"
        // note "Sounds/Step". The member itself gets only "Step".
        if (member.Names is { } named) Note(named.Kind, named.Folder + attribute.Value, attribute);
        // The target may stand further down in the file and not exist yet.
        if (IsReference(member.Type)) _references.Add((node, component, member, attribute));
        else if (Read(member.Type, attribute) is { } value) member.Set(component, value);
    }

    private object? Read(Type type, XAttribute attribute)
    {
        // A material is named by its shader: there is no file of it.
        if (type == typeof(Material)) return new Material(attribute.Value) { Name = attribute.Value };
        if (type.IsSubclassOf(typeof(EngineObject)))
        {
            // Noted before the search, so that the uses also name an asset that is missing.
            Note(type, attribute.Value, attribute);
            EngineObject? asset = Templates.FindAsset(type, attribute.Value);
            if (asset is null) Report(attribute, $"there is no {type.Name} \"{attribute.Value}\"");
            return asset;
        }
        if (type == typeof(string) && Templates.TryGetTextId(attribute.Value, out _)) Note(type, attribute.Value, attribute);
        object? value = ValueReader.Read(type, attribute.Value);
        if (value is null) Report(attribute, $"\"{attribute.Value}\" is no value for {attribute.Name}");
        return value;
    }

    /// <summary>Lists and single records are written as elements: one child element an entry.</summary>
    private void SetRecords(object owner, XElement list)
    {
        if (Member.Find(owner.GetType(), list.Name.LocalName) is not { } member)
        {
            Report(list, $"{owner.GetType().Name} has no field \"{list.Name}\"");
            return;
        }
        // Any generic type is taken for a list of its first type argument.
        bool isList = member.Type.IsArray || member.Type.IsGenericType;
        if (!isList)
        {
            member.Set(owner, ReadRecord(member.Type, list));
            return;
        }
        Type item = member.Type.IsArray ? member.Type.GetElementType()! : member.Type.GetGenericArguments()[0];
        XElement[] entries = [.. list.Elements()];
        Array items = Array.CreateInstance(item, entries.Length);
        // The names of the entry elements are not looked at; only their order and contents count.
        for (int i = 0; i < entries.Length; i++) items.SetValue(ReadRecord(item, entries[i]), i);
        // As items is declared as Array, it goes to the constructor as one argument instead of
        // being spread over its parameters; a List then fills itself from it.
        member.Set(owner, member.Type.IsArray ? items : Activator.CreateInstance(member.Type, items));
    }

    private object ReadRecord(Type type, XElement element)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (XAttribute attribute in element.Attributes())
        {
            if (Member.Find(type, attribute.Name.LocalName) is not { } member)
                Report(attribute, $"{type.Name} has no field \"{attribute.Name}\"");
            else if (Read(member.Type, attribute) is { } value)
                member.Set(record, value);
        }
        foreach (XElement list in element.Elements()) SetRecords(record, list);
        return record;
    }

    /// <summary>A path leads from the template's root, one that begins with "./" from the node itself.</summary>
    private void Connect(List<Node> roots, Node node, Component component, Member member, XAttribute source)
    {
        Type type = member.Type.IsArray ? member.Type.GetElementType()! : member.Type;
        // A single reference is treated as an array of one. For an array, "Bar; Bar/Fill" gives
        // two paths without the blank.
        string[] paths = member.Type.IsArray ? source.Value.Split(';', StringSplitOptions.TrimEntries) : [source.Value];
        Array found = Array.CreateInstance(type, paths.Length);
        for (int i = 0; i < paths.Length; i++)
        {
            // For "./Icon" the node is asked for "Icon".
            Node? target = paths[i].StartsWith("./") ? node.Find(paths[i][2..]) : Find(roots, paths[i]);
            object? value = type == typeof(Node) ? target : target?.Get(type);
            if (value is null) Report(source, $"there is no {type.Name} at \"{paths[i]}\"");
            else found.SetValue(value, i);
        }
        if (found.GetValue(0) is not null) member.Set(component, member.Type.IsArray ? found : found.GetValue(0));
    }

    private static Node? Find(List<Node> roots, string path)
    {
        if (path == ".") return roots[0];
        // With one root, paths begin below it. With several, the first part names the root:
        // "Hud/Bar" looks for "Bar" in the root "Hud", and "Hud" alone is that root itself.
        if (roots.Count == 1) return roots[0].Find(path);
        int slash = path.IndexOf('/');
        Node? root = roots.Find(it => it.Name == (slash < 0 ? path : path[..slash]));
        return slash < 0 ? root : root?.Find(path[(slash + 1)..]);
    }

    private static bool IsReference(Type type)
    {
        Type item = type.IsArray ? type.GetElementType()! : type;
        return item == typeof(Node) || item.IsSubclassOf(typeof(Component));
    }
}
