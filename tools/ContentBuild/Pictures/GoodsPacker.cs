using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Goods, emotes of heroes and things to pick up, painted from their models on a clear ground.</summary>
public sealed class GoodsPacker : IContentPacker
{
    private const string Items = "Img/Dynamic_ItemIcon/", Stage = "Img/Dynamic_Stage/", Faces = "Img/Dynamic_Face/", Battle = "Img/Dynamic_MobaBattle/";
    private const int Size = 256, StageSize = 640, StandSize = 960, PadSize = 360, CharmSize = 200;

    /// <summary>Metres that the picture of a chest shows, and of its stand.</summary>
    private const float ChestHeight = 2.2f, DaisHeight = 0.38f;

    private static readonly string[] _inputs =
        ["tools/Art/Goods", "tools/Art/Emotes", "tools/Art/Cast", "tools/Art/Shapes", "tools/ContentBuild/Pictures", ArtSources.SideColors];

    private static readonly (string Name, Func<Figure> Make)[] _pickups =
        [("prop_flask_heal", Pickups.Flask), ("prop_boot_haste", Pickups.Boot), ("prop_sword_might", Pickups.Sword)];

    private static readonly (string Name, uint Color, uint Dark)[] _steps =
        [("step-gold", 0xE8A93A, 0xB87420), ("step-silver", 0x9FB2E0, 0x6478B4), ("step-bronze", 0xC8804A, 0x8E4E2A)];

    /// <summary>From the front its shield would hide the rest.</summary>
    private const float TurretTurn = 68;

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
            // All from one place, so that only the blueprint makes a difference.
            Portrait turret = new Portrait(new Actor(Figure.Still(Plans.All[0].Make()), Turn: TurretTurn)).Filling(0.9f);
            foreach ((string sign, Func<ShapeBuilder> make) in Plans.All)
                Pack($"{Stage}turret_{sign}", turret with { Actors = [new Actor(Figure.Still(make()), Turn: TurretTurn)] }, output, StageSize);
            Pack($"{Stage}turret", turret with { Actors = [new Actor(Turrets.Ballista(), Turn: TurretTurn)] }, output, StageSize);
            Pack($"{Stage}blueprint_pad", new Portrait(new Actor(Places.BlueprintSpot(), Turn: 14)).Filling(2.4f), output, PadSize);
            Pack($"{Stage}stall", new Portrait(new Actor(Figure.Still(Stall.Make()), Turn: -12)) { LookAt = new Vector3(0, 1.78f, 0), Distance = 9, Lift = 0.9f, Lamps = [new Lamp(new Vector3(-0.2f, 2.7f, -1.3f), 3.6f, 0xFFC890)] }.Showing(4.1f), output, StageSize);
            Pack($"{Stage}campfire", new Portrait(new Actor(Figure.Still(Fires.Campfire()))) { Daylight = new Vector3(0.35f, 0.35f, 0.5f), Lamps = [new Lamp(new Vector3(0, 1, 0.4f), 3, 0xFFA040)] }.Filling(1.4f), output, PadSize);
            Pack($"{Stage}fund", new Portrait(new Actor(Figure.Still(Fund.Make()))) { Distance = 9 }.Filling(2), output, StageSize);
            Pack($"{Stage}well", new Portrait(new Actor(Figure.Still(WishingWell.Make()), Turn: 8)).Filling(1.6f), output, StageSize);
            for (int i = 0; i < Charms.All.Count; i++) Pack($"{Stage}charm_{i + 1}", new Portrait(new Actor(Figure.Still(Charms.All[i]()))).Filling(0.9f), output, CharmSize);
            foreach ((string name, uint color, uint dark) in _steps) PackStep(name, color, dark, output);
            Pack($"{Stage}stand", Standing(new ShapeBuilder().Stretch(0.94f, DaisHeight / 0.48f, 0.94f).Add(Figure.Still(Stands.Dais()), SideColors.Neutral), DaisHeight).Showing(ChestHeight * StandSize / StageSize), output, StandSize);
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
        Portrait step = new(new Actor(Figure.Still(Stands.Step(color, dark, shown + 1)))) { LookAt = new Vector3(0, 0.2f - shown / 2, 0), Distance = 24, Lift = 5 };
        using SKBitmap picture = new ModelPainter(width, height).Paint(step.Showing(shown));
        output.Asset($"{Stage}{name}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }

    /// <summary>All are seen from the same place: the lid opens when one picture follows the other, and the chest stands on the stand.</summary>
    private static void PackChest(string name, Func<bool, ShapeBuilder> make, PackOutput output)
    {
        Pack($"{Stage}{name}_open", Standing(make(true)), output, StageSize);
        Pack(Stage + name, Standing(make(false)), output, StageSize);
    }

    /// <param name="depth">How deep it reaches below the ground on which a chest stands.</param>
    private static Portrait Standing(ShapeBuilder shape, float depth = 0) =>
        new Portrait(new Actor(Figure.Still(shape)) { Place = new Vector3(0, -depth, 0) }) { LookAt = new Vector3(0, 0.82f, 0), Lift = 1.7f }.Showing(ChestHeight);

    private static void Pack(string path, Portrait portrait, float lift, PackOutput output) => Pack(path, portrait.Filling(lift), output);

    private static void Pack(string path, Portrait portrait, PackOutput output, int size = Size)
    {
        using SKBitmap picture = new ModelPainter(size, size).Paint(portrait);
        output.Asset($"{path}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }
}
