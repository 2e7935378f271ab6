using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Goods, emotes of heroes and things to pick up, painted from their models on a clear ground.</summary>
public sealed class GoodsPacker : IContentPacker
{
    private const string Items = "Img/Dynamic_ItemIcon/", Faces = "Img/Dynamic_Face/", Battle = "Img/Dynamic_MobaBattle/";
    private const int Size = 160;

    private static readonly string[] _inputs =
        ["tools/Art/Goods", "tools/Art/Emotes", "tools/Art/Cast", "tools/Art/Shapes", "tools/ContentBuild/Pictures"];

    private static readonly (string Name, Func<Figure> Make)[] _pickups =
        [("prop_flask_heal", Pickups.Flask), ("prop_boot_haste", Pickups.Boot), ("prop_sword_might", Pickups.Sword)];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("goods", _inputs, output =>
        {
            foreach (var (name, make) in Goods.All) Pack(Items + name, new Portrait(new Actor(new Figure(make(), Pivots.Human(), [], 1, 1))), 1.7f, output);
            foreach (var (name, make) in _pickups) Pack(Battle + name, new Portrait(new Actor(make())), 1.7f, output);
        }),
        new PackJob("emotes", _inputs, output =>
        {
            foreach (var (name, make) in HeroEmotes.All) Pack(Faces + name, Bust(make()), output);
        }),
    ];

    /// <summary>Head and hands.</summary>
    private static Portrait Bust(Figure figure) => new(new Actor(figure, HeroEmotes.Clip, 0, -8)) { LookAt = new Vector3(0, 1.62f, 0), View = 23, Lift = 0.3f };

    private static void Pack(string path, Portrait portrait, float lift, PackOutput output) => Pack(path, portrait.Filling(lift), output);

    private static void Pack(string path, Portrait portrait, PackOutput output)
    {
        using SKBitmap picture = new ModelPainter(Size, Size).Paint(portrait);
        output.Asset($"{path}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }
}
