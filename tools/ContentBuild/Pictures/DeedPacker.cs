/*
 * Renders the pictures of tasks as square PNG files, all in one job. A thing is shown as a single
 * still actor, while people are lined up by Group, which measures them to choose the frame; both
 * then go through Pack.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The pictures on the cards of tasks.</summary>
public sealed class DeedPacker : IContentPacker
{
    private const string Folder = "Img/Dynamic_Stage/task_";
    private const int Size = 420;

    /// <summary>Metres between two people.</summary>
    private const float Apart = 0.95f;

    private const float Margin = 1.06f;

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("deeds", [], output =>
        {
            foreach ((string name, Func<ShapeBuilder> make) in Deeds.Things) Pack(name, new Portrait(new Actor(Figure.Still(make()), Turn: -8)).Filling(1.2f), output);
            foreach ((string name, Func<Figure>[] who) in Deeds.People) Pack(name, Group(who), output);
        }),
    ];

    private static Portrait Group(Func<Figure>[] who)
    {
        // Three people stand at x 0, -0.95 and 0.95 and turn by -20, -2 and 16 degrees, each half
        // a metre further along z than the one before.
        Actor[] actors = [.. who.Select((make, i) => new Actor(make(), Turn: -20 + i * 18) { Place = new Vector3(PlaceOf(i, who.Length), 0, i * 0.5f) })];
        (float Left, float Right)[] spans = [.. actors.Select(ModelPainter.SpanOf)];
        float left = spans.Min(span => span.Left), right = spans.Max(span => span.Right), top = actors.Max(ModelPainter.TopOf);
        // The picture is square, so the larger of height and width decides: 1.8 m high and 2.5 m
        // wide shows 2.65 m.
        return new Portrait(actors) { LookAt = new Vector3((left + right) / 2, top / 2, 0) }.Showing(MathF.Max(top, right - left) * Margin);
    }

    /// <summary>The first one is in the middle of three.</summary>
    private static float PlaceOf(int index, int count) => count switch
    {
        1 => 0,
        2 => (index - 0.5f) * Apart,
        _ => index == 0 ? 0 : (index * 2 - 3) * Apart,
    };

    private static void Pack(string name, Portrait portrait, PackOutput output)
    {
        using SKBitmap picture = new ModelPainter(Size, Size).Paint(portrait);
        output.Asset($"{Folder}{name}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);
    }
}
