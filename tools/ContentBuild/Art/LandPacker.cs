using System.Numerics;
using System.Xml.Linq;
using Valley.Art;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// The fields of battle: ground and scenery around what the map file blocks, and an object for each of its elements,
/// found by the element's number and look.
/// </summary>
public sealed class LandPacker : IContentPacker
{
    private static readonly Dictionary<string, Field> _fields = new()
    {
        ["map_json_1"] = new Field(ValleyMap.Build) { PaintMinimap = MapPicture.Paint, Plaza = "MobaBattle/Building/capture_plaza", HealsAtHome = true },
        // Its edge and the clouds below belong to what one sees of the island.
        ["map_json_2"] = new Field(ArenaMap.Build)
        {
            View = () => ModelTemplate.Component(nameof(SkyView), ("halfHeight", 8), ("closestView", 5.6f), ("reach", 12.5f), ("overview", 18.6f), ("sky", "#4A3478")),
        },
    };

    /// <summary>Elements that live or change. All others are part of the ground, and their objects are empty.</summary>
    private static readonly Dictionary<ETileType, string> _models = new()
    {
        [ETileType.EBase] = "MobaBattle/Building/main_base",
        [ETileType.EDefTower] = "MobaBattle/Building/defence_tower",
        [ETileType.EAtkTower] = "MobaBattle/Building/attack_tower",
        [ETileType.ENeutralGuard] = "MobaBattle/Building/guard",
        [ETileType.EMachine] = "MobaBattle/Building/capture_point",
    };

    /// <summary>What moves on places that are part of the ground.</summary>
    private static readonly Dictionary<ETileType, (EffectShape Shape, string Color, float Size, float Pace)> _lights = new()
    {
        [ETileType.EPortal] = (EffectShape.Swirl, "#5DFF9A", 2.8f, 1.2f),
        [ETileType.EProp] = (EffectShape.Ring, "#FFE58A", 2.5f, 0),
    };

    public IEnumerable<PackJob> FindJobs(ContentSource content) => content.Files(MapFile.Folder, "*.csv")
        .Where(path => _fields.ContainsKey(Path.GetFileNameWithoutExtension(path)))
        .Select(path => new PackJob($"lands/{path}", [path], output => Pack(content, path, output)));

    private static void Pack(ContentSource content, string path, PackOutput output)
    {
        if (MapFile.Read(content, path, output) is not { } file) return;
        string name = $"MapConfig/{file.Name}_D";
        MapPlan plan = new(file.Lines.Select(row => (MapLine)row.Record)
            .Select(line => new MapSite(line.What, new Vector2(line.X, line.Z), line.Radius, new Vector2(line.Width, line.Height))));
        Field field = _fields[file.Name];
        if (field.PaintMinimap is { } paint)
            output.Asset($"Img/Dynamic_MobaBattle/{file.Name}.png", paint(plan, file.Map.Width, file.Map.Height), AssetTypeEnum.Texture);
        using MemoryStream land = new();
        ModelFile.Write(land, field.Build(plan));
        output.Asset($"{name}.land", land.ToArray());
        XElement scene = ModelTemplate.Node(Path.GetFileName(name));
        scene.Add(ModelTemplate.Component(nameof(LandRenderer), ("land", name)), field.View?.Invoke());
        foreach (ElementItemData element in new MapMaker(file, isGuide: false).Data.ElementsDataList) scene.Add(ObjectOf(element, field));
        output.Object(name, scene, new PackedNeed($"{name}.land", new Fault(path, 1, 1, "the map has no ground")));
    }

    private static XElement ObjectOf(ElementItemData element, Field field)
    {
        TerrainSpositionInfo place = element.SpositionInfo[0];
        Vector3 at = new(place.ScenterPosX / 1000f, 0, place.ScenterPosZ / 1000f);
        XElement look = new("Node", new XAttribute("name", element.ElementType), new XAttribute("rotation", $"0 {element.Angle} 0"));
        if (_models.TryGetValue(element.ElementTileType, out string? model))
            look.Add(ModelTemplate.PartsOf(model));
        if (field.Plaza is { } plaza && element.ElementTileType == ETileType.EMachine)
            look.Add(BuildingParts.Part("plaza", plaza));
        if (element.ElementTileType == ETileType.EAirWall)
            look.Add(ModelTemplate.Component(nameof(LightWall), ("length", place.Sheight / 1000f), ("bands", 1), ("post", "MobaBattle/EffectParts/post")));
        if (field.HealsAtHome && element.ElementTileType == ETileType.EBorn)
            look.Add(Steam("heals", "#8DFF5A", 3, new XAttribute("part", "MobaBattle/EffectParts/plus")), Steam("burns", "#FF6A1F", 1.8f));
        if (_lights.TryGetValue(element.ElementTileType, out (EffectShape Shape, string Color, float Size, float Pace) light))
            look.Add(Light(light.Shape, light.Color, light.Size, light.Pace));
        return new XElement("Node", new XAttribute("name", element.UId), new XAttribute("position", ModelTemplate.Numbers(at)), look);
    }

    /// <summary>Rises from a spring.</summary>
    private static XElement Steam(string name, string color, float period, XAttribute? part = null)
    {
        XElement effect = ModelTemplate.Component(nameof(BuffEffect), ("motion", BuffMotion.Rise), ("color", color), ("count", 12), ("radius", 2.4f), ("period", period));
        effect.Add(part);
        return new XElement("Node", new XAttribute("name", name), effect);
    }

    private static XElement Light(EffectShape shape, string color, float size, float pace) =>
        new(nameof(SpriteRenderer), new XAttribute("name", "light"), new XAttribute("position", "0 0.16 0"), new XAttribute("scale", size),
            new XAttribute("shape", shape), new XAttribute("color", color),
            pace > 0 ? ModelTemplate.Component(nameof(uv_d), ("scrollSpeed", pace)) : null);

    private sealed record Field(Func<MapPlan, Land> Build)
    {
        /// <summary>Gets the size of the field in metres.</summary>
        public Func<MapPlan, float, float, byte[]>? PaintMinimap { get; init; }

        /// <summary>The model that lies around its capture point.</summary>
        public string? Plaza { get; init; }

        /// <summary>Whether a side is healed where it starts, and others are burnt.</summary>
        public bool HealsAtHome { get; init; }

        /// <summary>How the camera shows it, where it isn't as usual.</summary>
        public Func<XElement>? View { get; init; }
    }
}
