using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The large pictures behind windows.</summary>
public sealed class ScenePacker : IContentPacker
{
    private const int Width = 1600, Height = 900;

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("pictures/title", ["tools/Art", "tools/ContentBuild/Pictures"], output => Pack(output, "title", 0x4F9AD6, 0xBFE3F2, PaintTitle)),
        new PackJob("pictures/backdrop", ["tools/ContentBuild/Pictures"],
            output => Pack(output, "backdrop", 0x1C2A66, 0x0B1130, canvas => Backdrop.Paint(canvas, Width, Height))),
    ];

    private static void Pack(PackOutput output, string name, uint top, uint bottom, Action<SKCanvas> paint)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Brush brush = new(surface.Canvas, new Dictionary<string, Color>());
        brush.Box(new SKRect(0, 0, Width, Height), 0, Color.FromRgb(top), Color.FromRgb(bottom));
        paint(surface.Canvas);
        using SKImage image = surface.Snapshot();
        using SKData file = image.Encode(SKEncodedImageFormat.Png, 100);
        output.Asset($"Picture/{name}.png", file.ToArray(), AssetTypeEnum.Texture);
    }

    private static void PaintTitle(SKCanvas canvas)
    {
        Portrait scene = new(TitleScene.Heroes()) { Land = TitleScene.Land(), LookAt = new Vector3(0, 2.5f, 5), Distance = 14, Lift = 0.4f, View = 34 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
    }
}
