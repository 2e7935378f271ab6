using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Goods, emotes of heroes and things to pick up, painted from their models on a clear ground.</summary>
public sealed class GoodsPacker : IContentPacker
{
    private const string Items = "Img/Dynamic_ItemIcon/", Stage = "Img/Dynamic_Stage/", Faces = "Img/Dynamic_Face/", Battle = "Img/Dynamic_MobaBattle/";
    private const int Size = 160, StageSize = 512, StallSize = 640;

    private static readonly string[] _inputs =
        ["tools/Art/Goods", "tools/Art/Emotes", "tools/Art/Cast", "tools/Art/Shapes", "tools/ContentBuild/Pictures", ArtSources.SideColors];

    private static readonly (string Name, Func<Figure> Make)[] _pickups =
        [("prop_flask_heal", Pickups.Flask), ("prop_boot_haste", Pickups.Boot), ("prop_sword_might", Pickups.Sword)];

    private static readonly (string Name, uint Color, uint Dark)[] _steps =
        [("step-gold", 0xE8A93A, 0xB87420), ("step-silver", 0x9FB2E0, 0x6478B4), ("step-bronze", 0xC8804A, 0x8E4E2A)];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("goods", _inputs, output =>
        {
            foreach ((string name, Func<ShapeBuilder> make) in Goods.All) Pack(Items + name, new Portrait(new Actor(Figure.Still(make()))), 1.7f, output);
            foreach ((string name, Func<Figure> make) in _pickups) Pack(Battle + name, new Portrait(new Actor(make())), 1.7f, output);
        }),
        new PackJob("stage", _inputs, output =>
        {
            foreach ((string name, Func<bool, ShapeBuilder> make) in Chests.All) PackChest(name, make, output);
            Pack($"{Stage}turret", new Portrait(new Actor(Turrets.Ballista(), Turn: 26)).Filling(0.9f), output, StageSize);
            Pack($"{Stage}stall", new Portrait(new Actor(Figure.Still(Stall.Make()), Turn: -12)).Filling(1.2f), output, StallSize);
            foreach ((string name, uint color, uint dark) in _steps) PackStep(name, color, dark, output);
            Pack($"{Stage}stand", new Portrait(new Actor(Figure.Still(Stands.Dais()))) { LookAt = new Vector3(0, 0.3f, 0), Lift = 1.5f, View = 24 }, output, StageSize);
        }),
        new PackJob("emotes", _inputs, output =>
        {
            foreach ((string name, Func<Figure> make) in HeroEmotes.All) Pack(Faces + name, Bust(make()), output);
        }),
    ];

    /// <summary>Head and hands.</summary>
    private static Portrait Bust(Figure figure) => new(new Actor(figure, HeroEmotes.Clip, 0, -8)) { LookAt = new Vector3(0, 1.62f, 0), View = 23, Lift = 0.3f };

    /// <summary>Seen from a little above; it goes on below the picture.</summary>
    private static void PackStep(string name, uint color, uint dark, PackOutput output)
    {
        const int width = 420, height = 920;
        const float shown = 2.12f * height / width;
        Portrait step = new Portrait(new Actor(Figure.Still(Stands.Step(color, dark, shown + 1)))) { LookAt = new Vector3(0, 0.2f - shown / 2, 0), Distance = 24, Lift = 5 };
        using SKBitmap picture = new ModelPainter(width, height).Paint(step.Showing(shown));
        output.Asset($"{Stage}{name}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }

    /// <summary>Both pictures are seen from the same place, so that the lid opens when one follows the other.</summary>
    private static void PackChest(string name, Func<bool, ShapeBuilder> make, PackOutput output)
    {
        Portrait open = new Portrait(new Actor(Figure.Still(make(true)))).Filling(1.7f);
        Pack($"{Stage}{name}_open", open, output, StageSize);
        Pack(Stage + name, open with { Actors = [new Actor(Figure.Still(make(false)))] }, output, StageSize);
    }

    private static void Pack(string path, Portrait portrait, float lift, PackOutput output) => Pack(path, portrait.Filling(lift), output);

    private static void Pack(string path, Portrait portrait, PackOutput output, int size = Size)
    {
        using SKBitmap picture = new ModelPainter(size, size).Paint(portrait);
        output.Asset($"{path}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }
}
