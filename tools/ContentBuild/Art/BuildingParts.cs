using System.Numerics;
using System.Xml.Linq;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What the views of buildings look for below their models: lights, an explosion, the lamps of the capture point.</summary>
internal static class BuildingParts
{
    private const string EffectParts = "MobaBattle/EffectParts/";
    private const int Lamps = 8;

    public static IEnumerable<XElement> Of(string battleModel) => battleModel switch
    {
        "MobaBattle/Building/main_base" => 
        [
            Inside("death", Collapse()), new XElement("Node", new XAttribute("name", "ruin"), ModelTemplate.PartsOf("MobaBattle/Building/ruin")),
        ],
        "MobaBattle/Building/defence_tower" => [Inside("Tower", Effect("TowerEffect", new Vector3(0, 5, 0), BuildingEffectKind.Light, 1.3f))],
        "MobaBattle/Building/attack_tower" => [Inside("Tower", Effect("TowerEffect", new Vector3(0, 3, 0.7f), BuildingEffectKind.Light, 1))],
        "MobaBattle/Building/capture_point" =>
        [
            Effect("zhuchengzhongjian_001", new Vector3(0, 0.13f, 0), BuildingEffectKind.Taken, 3.5f),
            LampsOf("fuwen_blue", "own"), LampsOf("fuwen_red", "other"),
        ],
        _ => [],
    };

    private static XElement Effect(string name, Vector3 at, BuildingEffectKind kind, float radius)
    {
        XElement effect = ModelTemplate.Component(nameof(BuildingEffect), ("kind", kind), ("radius", radius));
        XElement node = Inside(name, effect);
        node.Add(new XAttribute("position", ModelTemplate.Numbers(at)));
        return node;
    }

    private static XElement Collapse() => ModelTemplate.Component(nameof(CollapseEffect),
        ("splinter", EffectParts + "shard"), ("stone", EffectParts + "stone"), ("dust", EffectParts + "dust"));

    /// <summary>They come on one after another while the point changes hands.</summary>
    private static XElement LampsOf(string name, string color)
    {
        XElement lamps = new("Node", new XAttribute("name", "lamps"));
        for (int i = 0; i < Lamps; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Lamps);
            lamps.Add(new XElement(nameof(SpriteRenderer), new XAttribute("name", $"lamp{i}"),
                new XAttribute("position", ModelTemplate.Numbers(new Vector3(sin * 3, 0.17f, cos * 3))), new XAttribute("scale", "1.5"),
                new XAttribute("shape", EffectShape.Glow), new XAttribute("color", color)));
        }
        return Inside(name, lamps);
    }

    private static XElement Inside(string name, XElement child) => new("Node", new XAttribute("name", name), child);
}
