/*
 * Builds the XML from which packers put together their objects. Node makes the outer element and
 * Component an "Add" element with its fields as attributes, while PartsOf derives hang points,
 * renderer and animator from a built model. Other packers combine these pieces with their own.
 */
using System.Numerics;
using System.Xml.Linq;
using Valley.Art;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Writes the objects around models: places to hang things on, shape and animator.</summary>
internal static class ModelTemplate
{
    public static XElement Of(Model model, string name, string modelPath) => Node(name, [.. PartsOf(model, modelPath)]);

    /// <summary>The same parts for an object that lies inside another one, and what buildings have besides.</summary>
    public static IEnumerable<XElement> PartsOf(string battleModel) =>
    [
        .. PartsOf(Catalogue.BattleOnly.First(one => one.Path == battleModel).Make().Build(), battleModel),
        .. BuildingParts.Of(battleModel),
    ];

    public static XElement Node(string name, params ReadOnlySpan<XElement> parts)
    {
        XElement node = new("Node", new XAttribute("name", name), new XAttribute("space", "world"));
        foreach (XElement part in parts) node.Add(part);
        return node;
    }

    /// <summary>
    /// Field names must differ from each other and from "type", and values may not be null, since
    /// XElement and XAttribute throw otherwise.
    /// </summary>
    public static XElement Component(string type, params ReadOnlySpan<(string Name, object Value)> fields)
    {
        XElement component = new("Add", new XAttribute("type", type));
        foreach ((string field, object value) in fields) component.Add(new XAttribute(field, value));
        return component;
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine; 1.23456 is written
    /// as 1.235.
    /// </summary>
    public static string Numbers(Vector3 place) => FormattableString.Invariant($"{place.X:0.###} {place.Y:0.###} {place.Z:0.###}");

    private static IEnumerable<XElement> PartsOf(Model model, string modelPath)
    {
        foreach (HangPoint point in model.HangPoints)
            yield return new XElement("Node", new XAttribute("name", point.Name), new XAttribute("position", Numbers(point.Place)));
        yield return Component("ModelRenderer", ("model", modelPath), ("sideColor", $"#{SideColors.Neutral.ToRgb():x6}"));
        // A model without clips has nothing to play, so it gets no animator.
        if (model.Clips.Count > 0) yield return Component("Animator");
    }
}
