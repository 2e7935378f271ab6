/*
 * Compares a template's object tree with the TransformPath fields of the classes whose attributes
 * name that template. The lookup is built once; FaultsOf then yields a text for each missing child
 * or component.
 */
using System.Reflection;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.ContentBuild;

/// <summary>Windows, widgets and panels name the children that they need: a template that lacks one is wrong.</summary>
internal sealed class ChildFieldCheck
{
    /// <summary>
    /// A path that no class names gives an empty group, and so no faults.
    /// </summary>
    private readonly ILookup<string, Type> _owners = OwnCode.Types
        .SelectMany(type => type.GetCustomAttributes(inherit: false).OfType<IHasTemplate>().Select(it => (it.ResourcePath, type)))
        .ToLookup(pair => pair.ResourcePath, pair => pair.type);

    public IEnumerable<string> FaultsOf(string path, Node root)
    {
        foreach (Type owner in _owners[path])
            foreach ((FieldInfo field, string child) in ChildFields.FieldsOf<TransformPath>(owner))
            {
                // A missing child is reported without its component; a field of type Node needs
                // only the child.
                if (root.Find(child) is not { } node)
                    yield return $"{owner.Name}.{field.Name} needs \"{child}\"";
                else if (field.FieldType != typeof(Node) && node.Get(field.FieldType) is null)
                    yield return $"{owner.Name}.{field.Name} needs a {field.FieldType.Name} on \"{child}\"";
            }
    }
}
