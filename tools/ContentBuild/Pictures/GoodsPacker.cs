using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Money and items on clear ground, painted from their models.</summary>
public sealed class GoodsPacker : IContentPacker
{
    private const int Size = 160;

    private static readonly string[] inputs =
        ["tools/Art/Cast/Goods", "tools/Art/Shapes", "tools/ContentBuild/Pictures"];

    private static readonly (string Name, Func<Figure> Make, float Turn)[] goods =
    [
        ("change_item_currency_gold_01", Money.Coin, -16), ("change_item_currency_jewel_01", Money.Diamond, -24),
    ];

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("goods", inputs, Pack)];

    private static void Pack(PackOutput output)
    {
        foreach (var (name, make, turn) in goods)
        {
            Portrait portrait = new(new Actor(make(), Turn: turn)) { LookAt = new Vector3(0, 0.52f, 0), Distance = 4.4f, Lift = 1, View = 16 };
            using SKBitmap picture = new ModelPainter(Size, Size).Paint(portrait);
            string path = AnalysisInTranslate.ResourcePath[AnalysisInTranslate.ItemIcon] + name;
            output.Asset($"{path}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
        }
    }
}
