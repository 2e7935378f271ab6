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
    private const int Size = 256, StageSize = 640, StandSize = 960, PadSize = 360, CharmSize = 200, StepWidth = 420, StepHeight = 920;

    /// <summary>Metres that the picture of a chest shows, and of its stand.</summary>
    private const float ChestHeight = 2.2f, DaisHeight = 0.38f;

    /// <summary>From the front its shield would hide the rest.</summary>
    private const float TurretTurn = 68;

    /// <param name="Look">What is painted, and from where.</param>
    private sealed record Shot(string Path, int Width, Portrait Look)
    {
        public int Height { get; init; } = Width;
    }

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [Job("goods", ListGoods), Job("stage", ListStage), Job("emotes", ListEmotes)];

    private static IEnumerable<Shot> ListGoods() =>
    [
        .. Goods.All.Select(one => new Shot(Items + one.Name, Size, Still(one.Make()).Filling(1.7f))),
        new($"{Battle}prop_flask_heal", Size, Turned(Pickups.Flask()).Filling(1.7f)),
        new($"{Battle}prop_boot_haste", Size, Turned(Pickups.Boot()).Filling(1.7f)),
        new($"{Battle}prop_sword_might", Size, Turned(Pickups.Sword()).Filling(1.7f)),
    ];

    private static IEnumerable<Shot> ListStage()
    {
        // All from one place, so that only the blueprint makes a difference.
        Portrait turret = Still(Plans.All[0].Make(), TurretTurn).Filling(0.9f);
        return
        [
            // The lid opens when one picture follows the other.
            .. Chests.All.Select(one => new Shot($"{Stage}{one.Name}_open", StageSize, OnStand(one.Make(true)))),
            .. Chests.All.Select(one => new Shot($"{Stage}{one.Name}", StageSize, OnStand(one.Make(false)))),
            .. Plans.All.Select(one => new Shot($"{Stage}turret_{one.Sign}", StageSize, turret with { Actors = Still(one.Make(), TurretTurn).Actors })),
            new($"{Stage}turret", StageSize, turret with { Actors = Turned(Turrets.Ballista(), TurretTurn).Actors }),
            new($"{Stage}blueprint_pad", PadSize, new Portrait(new Actor(DrawingFloor.Make(), Turn: 14), new Actor(Pickups.Scroll(0xe0523c, lean: -38), Turn: 14) { Place = new Vector3(0, 0.5f, 0) }).Filling(2.4f)),
            new($"{Stage}stall", StageSize, (Still(Stall.Make(), -12) with { LookAt = new Vector3(0, 1.78f, 0), Distance = 9, Lift = 0.9f, Lamps = [new Lamp(new Vector3(-0.2f, 2.7f, -1.3f), 3.6f, 0xFFC890)] }).Showing(4.1f)),
            new($"{Stage}campfire", PadSize, (Still(Fires.Campfire()) with { Daylight = new Vector3(0.35f, 0.35f, 0.5f), Lamps = [new Lamp(new Vector3(0, 1, 0.4f), 3, 0xFFA040)] }).Filling(1.4f)),
            new($"{Stage}fund", StageSize, (Still(Fund.Make()) with { Distance = 9 }).Filling(2)),
            new($"{Stage}well", StageSize, Still(WishingWell.Make(), 8).Filling(1.6f)),
            .. Charms.All.Select((make, i) => new Shot($"{Stage}charm_{i + 1}", CharmSize, Still(make()).Filling(0.9f))),
            Step("gold", 0xE8A93A, 0xB87420),
            Step("silver", 0x9FB2E0, 0x6478B4),
            Step("bronze", 0xC8804A, 0x8E4E2A),
            new($"{Stage}stand", StandSize, OnStand(new ShapeBuilder().Stretch(0.94f, DaisHeight / 0.48f, 0.94f).Add(Figure.Still(Stands.Dais()), SideColors.Neutral), DaisHeight).Showing(ChestHeight * StandSize / StageSize)),
        ];
    }

    /// <summary>Head and hands.</summary>
    private static IEnumerable<Shot> ListEmotes() => HeroEmotes.All.Select(static one =>
        new Shot(Faces + one.Name, Size, new Portrait(new Actor(one.Make(), HeroEmotes.Clip, 0, -8)) { LookAt = new Vector3(0, 1.62f, 0), View = 23, Lift = 0.3f }));

    private static Portrait Still(ShapeBuilder shape, float turn = 0) => Turned(Figure.Still(shape), turn);

    private static Portrait Turned(Figure figure, float turn = 0) => new(new Actor(figure, Turn: turn));

    /// <summary>From the place from which all chests are seen.</summary>
    /// <param name="depth">How deep it reaches below the ground on which a chest stands.</param>
    private static Portrait OnStand(ShapeBuilder shape, float depth = 0) =>
        new Portrait(new Actor(Figure.Still(shape)) { Place = new Vector3(0, -depth, 0) }) { LookAt = new Vector3(0, 0.82f, 0), Lift = 1.7f }.Showing(ChestHeight);

    /// <summary>Seen from a little above; it goes on below the picture.</summary>
    private static Shot Step(string name, uint color, uint dark)
    {
        const float shown = 2.12f * StepHeight / StepWidth;
        Portrait step = Still(Stands.Step(color, dark, shown + 1)) with { LookAt = new Vector3(0, 0.2f - shown / 2, 0), Distance = 24, Lift = 5 };
        return new Shot($"{Stage}step-{name}", StepWidth, step.Showing(shown)) { Height = StepHeight };
    }

    private static PackJob Job(string name, Func<IEnumerable<Shot>> list) => new(name, [], output =>
    {
        foreach (Shot shot in list())
        {
            using SKBitmap picture = new ModelPainter(shot.Width, shot.Height).Paint(shot.Look);
            output.Asset($"{shot.Path}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
        }
    });
}
