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
        [new PackJob("pictures/title", ["tools/Art", "tools/ContentBuild/Pictures"], output => output.Asset("Picture/title.png", PaintTitle(), AssetTypeEnum.Texture))];

    private static byte[] PaintTitle()
    {
        Portrait scene = new(TitleScene.Heroes()) { Land = TitleScene.Land(), LookAt = new Vector3(0, 2.5f, 5), Distance = 14, Lift = 0.4f, View = 34 };
        using SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Brush brush = new(surface.Canvas, new Dictionary<string, Color>());
        brush.Box(new SKRect(0, 0, Width, Height), 0, Color.FromRgb(0x4F9AD6), Color.FromRgb(0xBFE3F2));
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        surface.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
        using SKImage image = surface.Snapshot();
        using SKData file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
