/*
 * Turns the XML of one file into template nodes and a list of what they use. The static Read
 * parses the text and makes a reader for this one file; Fill then works down the elements, and
 * FillChild decides whether a child is a further component, another template or a new node, which
 * leads back to Fill. References wait in _references until all roots stand. While a style is
 * applied, _style moves faults and uses to the place where it was chosen.
 */
using System.Numerics;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Valley.Engine;

/// <summary>
/// Builds a template from its file. An unknown type, field or target costs one fault, the rest loads; the caller
/// decides whether that is a line in the log or the end of a build.
/// </summary>
public sealed partial class TemplateReader
{
    private readonly string _file;
    private readonly ICollection<TemplateFault> _faults;
    private readonly List<(Node Node, Component Component, Member Member, XAttribute Source)> _references = [];
    private readonly List<TemplateUse> _uses = [];

    /// <summary>The style being applied, and where it was chosen: there a fault is told.</summary>
    private (string Name, XObject ChosenAt)? _style;

    private TemplateReader(string file, ICollection<TemplateFault> faults) => (_file, _faults) = (file, faults);

    public static Template? Read(string path, string file, string xml, ICollection<TemplateFault> faults)
    {
        XElement? root = XmlSource.Parse(file, xml, faults);
        // Null only when the text is no well-formed XML; all other faults still give a template.
        return root is null ? null : new TemplateReader(file, faults).Read(path, root);
    }

    private Template Read(string path, XElement root)
    {
        // Each child of a Scene becomes a root; any other element is the one root itself.
        IEnumerable<XElement> elements = root.Name.LocalName == "Scene" ? root.Elements() : [root];
        bool inWorld = (string?)root.Attribute("space") == "world";
        List<Node> roots = [];
        foreach (XElement element in elements)
        {
            // Without a name the last part of the path serves: "ui/Shop" gives "Shop". A path
            // without a slash is taken whole, since -1 + 1 is 0.
            Node node = Node.NewTemplate((string?)element.Attribute("name") ?? path[(path.LastIndexOf('/') + 1)..]);
            node.Template = path;
            Fill(node, element, inWorld);
            roots.Add(node);
        }
        // Only now, since a path may lead to a later node or, in a scene, to another root.
        foreach ((Node node, Component component, Member member, XAttribute source) in _references) Connect(roots, node, component, member, source);
        return new Template(path, roots, _uses);
    }

    private void Fill(Node node, XElement element, bool inWorld)
    {
        // Holds for everything below as well, until an element has a "space" of its own. Any value
        // but "world" means that nodes get a Rect.
        if ((string?)element.Attribute("space") is { } space) inWorld = space == "world";
        // Before styles and attributes, because "place" needs a Rect to write to.
        if (!inWorld && node.Rect is null) node.Add<Rect>();
        // When the component is unknown, main is null as well; the attributes then go to whatever
        // else is on the node, and the children are still read.
        Component? main = element.Name.LocalName is "Node" or "Use" ? null : AddComponent(node, element, element.Name.LocalName);
        ApplyStyles(node, main, element, element.Name.LocalName);
        // After the styles, so that the element's own values replace theirs.
        foreach (XAttribute attribute in element.Attributes()) Apply(node, main, attribute, isStyle: false);
        foreach (XElement child in element.Elements()) FillChild(node, child, inWorld);
    }

    private void FillChild(Node node, XElement element, bool inWorld)
    {
        switch (element.Name.LocalName)
        {
            case "Add":
                AddFurther(node, element);
                return;
            case "Use":
                Use(node, element, inWorld);
                return;
            default:
                // An unnamed Label element becomes a node called "Label", and paths can find it by
                // that name.
                string name = (string?)element.Attribute("name") ?? element.Name.LocalName;
                Fill(new Node(name, node), element, inWorld);
                return;
        }
    }

    private void AddFurther(Node node, XElement element)
    {
        if ((string?)element.Attribute("type") is not { } type)
        {
            Report(element, "Add needs a type");
            return;
        }
        // AddComponent has already reported the unknown type; its attributes and lists are passed
        // over.
        if (AddComponent(node, element, type) is not { } component) return;
        ApplyStyles(node, component, element, type);
        // These go straight to the component: "active" here would mean a member of it, not the
        // state of the node. The attributes of its styles do pass through Apply and can reach the
        // node.
        foreach (XAttribute attribute in element.Attributes())
            if (attribute.Name.LocalName is not ("type" or "style")) SetMember(node, component, attribute);
        foreach (XElement list in element.Elements()) SetRecords(component, list);
    }

    private void Use(Node parent, XElement element, bool inWorld)
    {
        string path = (string?)element.Attribute("template") ?? "";
        if (Templates.FindAsset(typeof(Template), path) is not Template template)
        {
            Report(element.Attribute("template") ?? (XObject)element, $"there is no template \"{path}\"");
            return;
        }
        // A copy, so that the attributes and changes below do not touch the template that others
        // use too.
        Node node = template.Root.Copy(parent);
        Note(typeof(Template), path, element, node);
        node.Name = (string?)element.Attribute("name") ?? template.Root.Name;
        // No component is the main one here, so a value goes to the first on the copy's root that
        // has such a member.
        foreach (XAttribute attribute in element.Attributes())
            if (attribute.Name.LocalName != "template") Apply(node, null, attribute, isStyle: false);
        foreach (XElement child in element.Elements())
        {
            // Set alters a node that came with the copy; everything else adds to the copy's root.
            if (child.Name.LocalName == "Set") Change(node, child);
            else FillChild(node, child, inWorld);
        }
    }

    /// <summary>Changes values of a node inside a template that is used here.</summary>
    private void Change(Node root, XElement element)
    {
        string path = (string?)element.Attribute("path") ?? "";
        if (root.Find(path) is not { } node)
        {
            Report(element, $"there is nothing at \"{path}\"");
            return;
        }
        foreach (XAttribute attribute in element.Attributes())
            if (attribute.Name.LocalName != "path") Apply(node, null, attribute, isStyle: false);
    }

    private Component? AddComponent(Node node, XElement element, string name)
    {
        if (ComponentTypes.Find(name) is not { } type)
        {
            Report(element, $"there is no component \"{name}\"");
            return null;
        }
        AddNeeded(node, type);
        // A component of exactly this type is used again, so naming it twice sets members on the
        // same one. One of a derived type does not count, and a new one joins it.
        return node.Get(type) is { } there && there.GetType() == type ? there : node.Add((Component)Activator.CreateInstance(type)!);
    }

    private static void AddNeeded(Node node, Type type)
    {
        // What a needed component needs itself is added before it. Two types must not need each
        // other, or this would never end: neither is on the node until the needs of the other are
        // met.
        foreach (NeedsAttribute needs in type.GetCustomAttributes<NeedsAttribute>())
            foreach (Type needed in needs.Types)
            {
                // Whoever needs an image is content with any other graphic that is there.
                if (node.Get(needed.IsSubclassOf(typeof(Graphic)) ? typeof(Graphic) : needed) is not null) continue;
                AddNeeded(node, needed);
                node.Add((Component)Activator.CreateInstance(needed)!);
            }
    }

    /// <summary>A style with the name of a component holds for all of that kind; the chosen one comes on top.</summary>
    private void ApplyStyles(Node node, Component? main, XElement element, string kind)
    {
        // Later values replace earlier ones: if the style "Label" sets a size of 20 and the chosen
        // style 30, 30 remains, unless the element has its own. Faults of the first point to the
        // element, those of the second to its "style" attribute.
        if (Templates.Styles.Has(kind)) ApplyStyle(node, main, kind, element);
        if (element.Attribute("style") is not { } choice) return;
        if (Templates.Styles.Has(choice.Value)) ApplyStyle(node, main, choice.Value, choice);
        else Report(choice, $"there is no style \"{choice.Value}\"");
    }

    private void ApplyStyle(Node node, Component? main, string style, XObject chosenAt)
    {
        _style = (style, chosenAt);
        foreach (XAttribute attribute in Templates.Styles.Get(style)) Apply(node, main, attribute, isStyle: true);
        // Cleared so that the attributes that follow are told at their own place again.
        _style = null;
    }

    private void Apply(Node node, Component? main, XAttribute attribute, bool isStyle)
    {
        string value = attribute.Value;
        bool fits = true;
        switch (attribute.Name.LocalName)
        {
            // Already used by the callers, or of no meaning here. In a style they are not passed
            // over but looked up as members like any other attribute.
            case "name" or "style" or "space" when !isStyle: break;
            case "active": fits = SetFlag(value, flag => node.Active = flag); break;
            case "layer": fits = int.TryParse(value, out int layer); node.Layer = layer; break;
            // A node without a Rect, as is usual in the world, cannot take a place, and that is
            // reported as a misfit.
            case "place": fits = node.Rect is not null && PlaceReader.Read(value, node.Rect); break;
            case "position": fits = SetVector(value, vector => node.LocalPosition = vector); break;
            case "rotation": fits = SetVector(value, vector => node.LocalEuler = vector); break;
            case "scale": fits = SetVector(value, vector => node.LocalScale = vector); break;
            // SetAnyMember reports its own faults, so fits stays true and nothing is told twice.
            default: SetAnyMember(node, main, attribute); break;
        }
        if (!fits) Report(attribute, $"\"{value}\" is no value for {attribute.Name}");
    }

    /// <summary>The main component is asked first, then all others of the node.</summary>
    private void SetAnyMember(Node node, Component? main, XAttribute attribute)
    {
        string name = attribute.Name.LocalName;
        if (main is not null && Member.Find(main.GetType(), name) is not null)
        {
            SetMember(node, main, attribute);
            return;
        }
        // The first component with such a member takes the value, in the order in which the node
        // holds them; the others are not set.
        foreach (Component component in node.Components)
        {
            if (Member.Find(component.GetType(), name) is null) continue;
            SetMember(node, component, attribute);
            return;
        }
        Report(attribute, $"nothing on \"{node.Name}\" has a field \"{name}\"");
    }

    private static bool SetFlag(string text, Action<bool> set)
    {
        if (!bool.TryParse(text, out bool flag)) return false;
        set(flag);
        return true;
    }

    private static bool SetVector(string text, Action<Vector3> set)
    {
        if (ValueReader.Read(typeof(Vector3), text) is not Vector3 vector) return false;
        set(vector);
        return true;
    }

    private void Note(Type kind, string name, IXmlLineInfo at, Node? copy = null)
    {
        // The attribute of a style stands in the style sheet, so its line would be wrong for this
        // file; the place where the style was chosen is used instead.
        at = _style?.ChosenAt ?? at;
        _uses.Add(new TemplateUse(kind, name, at.LineNumber, at.LinePosition, copy));
    }

    /// <summary>
    /// In a style the fault names the style too, since the place it points to does not show the
    /// attribute that failed.
    /// </summary>
    private void Report(XObject at, string text) => _faults.Add(_style is not { } style
        ? XmlSource.Fault(_file, at, text)
        : XmlSource.Fault(_file, style.ChosenAt, $"the style \"{style.Name}\" does not fit: {text}"));
}
