/*
 * Gives, for the path of a battle model, the XML nodes that go below it, and nothing for a path it
 * doesn't know. Of picks the set; the other methods build the nodes, mostly by wrapping a
 * component or sprites in a named Node. Positions count from the parent node, and that decides
 * where each of them is set.
 */
using System.Numerics;
using System.Xml.Linq;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What the views of buildings look for below their models: lights, an explosion, the lamps of the capture point.</summary>
internal static class BuildingParts
{
    /// <summary>
    /// EffectPacker packs its small models under the same path; the two constants must change
    /// together.
    /// </summary>
    private const string EffectParts = "MobaBattle/EffectParts/";
    private const int Lamps = 8;

    /// <summary>
    /// The node names are what the views search for, so a new name here needs the same one there.
    /// </summary>
    public static IEnumerable<XElement> Of(string battleModel) => battleModel switch
    {
        "MobaBattle/Building/main_base" => 
        [Shadow(8, default), .. Fall("MobaBattle/Building/ruin", 1, 22)],
        "MobaBattle/Building/defence_tower" =>
        [
            Inside("Tower", Effect("TowerEffect", new Vector3(0, 5, 0), BuildingEffectKind.Light, 1.3f)), Shadow(5.4f, default),
            .. Fall("MobaBattle/Building/ruin_of_tower", 0.5f, 7),
        ],
        "MobaBattle/Building/attack_tower" => [Inside("Tower", WithShadow(Effect("TowerEffect", new Vector3(0, 3, 0.7f), BuildingEffectKind.Light, 1), new Vector3(0, 3, 0.7f)))],
        "MobaBattle/Building/capture_point" =>
        [
            Effect("zhuchengzhongjian_001", new Vector3(0, 0.13f, 0), BuildingEffectKind.Taken, 3.5f),
            LampsOf("fuwen_blue", "own"), LampsOf("fuwen_red", "other"),
            Part("pillar", "MobaBattle/Building/capture_pillar"), Part("lid", "MobaBattle/Building/capture_lid"),
        ],
        _ => [],
    };

    private static XElement Effect(string name, Vector3 at, BuildingEffectKind kind, float radius)
    {
        XElement effect = ModelTemplate.Component(nameof(BuildingEffect), ("kind", kind), ("radius", radius));
        XElement node = Inside(name, effect);
        // The place is set on the node, so a shadow that WithShadow adds to it counts from there.
        node.Add(new XAttribute("position", ModelTemplate.Numbers(at)));
        return node;
    }

    /// <summary>Roots a building where nothing else throws a shadow.</summary>
    private static XElement Shadow(float width, Vector3 above) => new(nameof(SpriteRenderer), new XAttribute("name", "shadow"),
        new XAttribute("position", ModelTemplate.Numbers(new Vector3(0, 0.07f, 0) - above)), new XAttribute("scale", width), new XAttribute("shape", EffectShape.Shadow));

    /// <summary>Both go out together: a tower that lies in the ground has no shadow.</summary>
    private static XElement WithShadow(XElement light, Vector3 at)
    {
        // Shadow takes the light's own place off again: with the light at (0, 3, 0.7) it gets (0,
        // -2.93, -0.7), which comes out at (0, 0.07, 0) in the tower.
        light.Add(Shadow(5.4f, at));
        return light;
    }

    /// <summary>What the view switches on when the building falls.</summary>
    private static IEnumerable<XElement> Fall(string ruin, float size, int stones)
    {
        XElement collapse = Inside("death", ModelTemplate.Component(nameof(CollapseEffect),
            ("splinter", EffectParts + "shard"), ("stone", EffectParts + "stone"), ("dust", EffectParts + "dust"), ("stones", stones)));
        // The scale is set on the death node alone, so the ruin beside it keeps its size.
        collapse.Add(new XAttribute("scale", size));
        return [collapse, Part("ruin", ruin)];
    }

    /// <summary>They come on one after another while the point changes hands.</summary>
    private static XElement LampsOf(string name, string color)
    {
        XElement lamps = new("Node", new XAttribute("name", "lamps"));
        for (int i = 0; i < Lamps; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Lamps);
            // Eight lamps stand 45 degrees apart on a circle of radius 3: lamp0 at (0, 0.17, 3),
            // lamp2 at about (3, 0.17, 0). Own and other lamps get the same places.
            lamps.Add(new XElement(nameof(SpriteRenderer), new XAttribute("name", $"lamp{i}"),
                new XAttribute("position", ModelTemplate.Numbers(new Vector3(sin * 3, 0.17f, cos * 3))), new XAttribute("scale", "1.3"),
                new XAttribute("shape", EffectShape.Rune), new XAttribute("color", color)));
        }
        return Inside(name, lamps);
    }

    /// <summary>A model of its own below another one.</summary>
    public static XElement Part(string name, string battleModel) => new("Node", new XAttribute("name", name), ModelTemplate.PartsOf(battleModel));

    private static XElement Inside(string name, XElement child) => new("Node", new XAttribute("name", name), child);
}
