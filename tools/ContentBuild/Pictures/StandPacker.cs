using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What figures stand on in windows, with its shadow on the ground and theirs on it. All fit the same place of a template.</summary>
public sealed class StandPacker : IContentPacker
{
    private const int Width = 960, Height = 288;

    /// <summary>The picture shows so many metres from left to right, from so steeply above; the feet stand at this share of its height.</summary>
    private const float Shown = 2, Slope = 0.242f, Feet = 0.433f;

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        .. GroundStands.All.Select(stand => new PackJob($"stands/{stand.Name}", [],
            output => output.Asset($"Img/Dynamic_Stage/{stand.Name}.png", Paint(stand.Make()), AssetTypeEnum.Texture))),
    ];

    private static byte[] Paint(ShapeBuilder stand) => PaintedPicture.Paint(Width, Height, brush =>
    {
        const float height = Shown * Height / Width, distance = 24;
        Portrait seen = new(new Actor(Figure.Still(stand)))
        {
            LookAt = new Vector3(0, (Feet - 0.5f) * height, 0), Distance = distance, Lift = distance * Slope, Daylight = new Vector3(0.42f, 0.43f, 0.55f),
        };
        Shadow(brush, 0.61f, 0.5f, 0.115f, 0.75f, 13);
        using SKBitmap picture = new ModelPainter(Width, Height).Paint(seen.Showing(height));
        brush.Canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
        Shadow(brush, Feet, 0.27f, 0.078f, 0.5f, 15);
    });

    /// <summary>An oval with soft edges. Its middle is a share of the height, its radii are shares of the width.</summary>
    private static void Shadow(Brush brush, float middle, float wide, float high, float alpha, float soft)
    {
        SKRect oval = new(Width * (0.5f - wide) + soft * 2, Height * middle - Width * high + soft, Width * (0.5f + wide) - soft * 2, Height * middle + Width * high - soft);
        using SKPaint paint = new() { IsAntialias = true, Color = Color.FromRgb(0x060A1C, alpha).Sk(), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft) };
        brush.Canvas.DrawOval(oval, paint);
    }
}
