/*
 * Reads the colours and styles of one XML file and hands out the attributes of a style together
 * with those it builds on. Read lets Add sort the elements into Colors and _styles, and checks the
 * bases only afterwards, because a style may build on one that stands further down. Get follows
 * the bases by recursion and relies on that check to have cut every circle. XmlSource parses the
 * text and gives faults their place.
 */
using System.Xml;
using System.Xml.Linq;

namespace Valley.Engine;

/// <summary>
/// The looks that templates name: colours, type sizes, frames, buttons. A style is a set of attributes,
/// taken over before the element's own; it may build on another one.
/// </summary>
public sealed class StyleSheet
{
    private readonly Dictionary<string, XElement> _styles = [];

    public Dictionary<string, Color> Colors { get; } = [];

    public static StyleSheet Read(string file, string xml, ICollection<TemplateFault> faults)
    {
        StyleSheet sheet = new();
        XElement? root = XmlSource.Parse(file, xml, faults);
        // Without a root the sheet stays empty; the fault has already been told.
        foreach (XElement element in root?.Elements() ?? []) sheet.Add(file, element, faults);
        foreach ((string name, XElement style) in sheet._styles)
        {
            if (ParentOf(style) is not { } parent) continue;
            if (!sheet._styles.ContainsKey(parent)) faults.Add(XmlSource.Fault(file, style, $"there is no style \"{parent}\""));
            else if (sheet.BuildsOnItself(name)) faults.Add(XmlSource.Fault(file, style, $"the style \"{name}\" builds on itself"));
            else continue;
            // The style lives on with its own attributes. If A builds on B and B on A, and A is
            // checked first, A loses its base; B may then keep its own, so a circle costs one
            // fault.
            style.Attribute("base")!.Remove();
        }
        return sheet;
    }

    public bool Has(string name) => _styles.ContainsKey(name);

    /// <summary>The attributes of a style, those of its base first.</summary>
    public IEnumerable<XAttribute> Get(string name)
    {
        if (!_styles.TryGetValue(name, out XElement? style)) yield break;
        if (ParentOf(style) is { } parent)
            foreach (XAttribute attribute in Get(parent)) yield return attribute;
        // The own attributes come after those of the base, so they win when applied in this order.
        foreach (XAttribute attribute in style.Attributes())
            if (attribute.Name.LocalName is not ("name" or "base")) yield return attribute;
    }

    private static string? ParentOf(XElement style) => (string?)style.Attribute("base");

    private bool BuildsOnItself(string name)
    {
        HashSet<string> seen = [];
        // The walk ends at the first name seen twice. If C builds on A while A and B build on each
        // other, the walk from C meets A again, not C: the fault belongs to the circle, not to C.
        for (string? at = name; at is not null && _styles.TryGetValue(at, out XElement? style); at = ParentOf(style))
            if (!seen.Add(at)) return at == name;
        return false;
    }

    private void Add(string file, XElement element, ICollection<TemplateFault> faults)
    {
        string? name = (string?)element.Attribute("name");
        if (name is null)
            faults.Add(XmlSource.Fault(file, element, "a name is missing"));
        else if (element.Name.LocalName == "Style")
        {
            // Of two with the same name the first stays.
            if (!_styles.TryAdd(name, element)) faults.Add(XmlSource.Fault(file, element, $"the style \"{name}\" stands twice"));
        }
        else if (element.Name.LocalName != "Color")
            faults.Add(XmlSource.Fault(file, element, $"\"{element.Name}\" is neither Color nor Style"));
        else if (!Color.TryParse((string?)element.Attribute("value") ?? "", out Color color))
            faults.Add(XmlSource.Fault(file, element, $"the value of \"{name}\" is no colour"));
        else if (!Colors.TryAdd(name, color))
            faults.Add(XmlSource.Fault(file, element, $"the colour \"{name}\" stands twice"));
    }
}

/// <summary>XML that remembers where each of its parts stands.</summary>
internal static class XmlSource
{
    public static XElement? Parse(string file, string xml, ICollection<TemplateFault> faults)
    {
        try
        {
            // Without the line info Fault would have no line or column to tell.
            return XDocument.Parse(xml, LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException fault)
        {
            faults.Add(new TemplateFault(file, fault.LineNumber, fault.LinePosition, fault.Message));
            return null;
        }
    }

    public static TemplateFault Fault(string file, XObject at, string text)
    {
        IXmlLineInfo place = at;
        return new TemplateFault(file, place.LineNumber, place.LinePosition, text);
    }
}
