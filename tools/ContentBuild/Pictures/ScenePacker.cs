using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The large pictures behind windows.</summary>
public sealed class ScenePacker : IContentPacker
{
    private const int Width = 1600, Height = 900;
    private const float Softness = 1.2f, FarAway = 60;
    private const string Sides = "Img/Dynamic_BG/background_";

    private static readonly SKPoint[] _lanterns = [new(170, 760), new(420, 700), new(690, 742), new(905, 716), new(1180, 752), new(1440, 706)];

    /// <summary>Behind a team.</summary>
    private static readonly (string Name, Stadium Seats)[] _stadiums =
    [
        ("blueteam", new Stadium(0x4f88ff, 0x2a48a0, 0x0C1848, 0x2F5CC8)), ("redteam", new Stadium(0xf0505c, 0x9c3040, 0x3A0C24, 0xB03444)),
    ];

    /// <summary>By its colour alone one knows in which room of the lobby one is.</summary>
    private static readonly (string Name, uint Top, uint Bottom, Vector3 Light, Vector3 Shade)[] _nights =
    [
        ("backdrop", 0x1C2A66, 0x0B1130, new(0.2f, 0.3f, 0.5f), new(0.035f, 0.06f, 0.18f)),
        ("backdrop-warm", 0x5A2C48, 0x1C0F2A, new(0.55f, 0.28f, 0.36f), new(0.16f, 0.06f, 0.13f)),
        ("backdrop-green", 0x17504A, 0x08202A, new(0.16f, 0.46f, 0.4f), new(0.03f, 0.14f, 0.14f)),
        ("backdrop-violet", 0x46287E, 0x150C34, new(0.38f, 0.24f, 0.58f), new(0.11f, 0.05f, 0.2f)),
    ];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("pictures/title", ["tools/Art", "tools/ContentBuild/Pictures"], output => Pack(output, "Picture/title", 0x4F9AD6, 0xBFE3F2, PaintTitle)),
        .. _nights.Select(night => new PackJob($"pictures/{night.Name}", ["tools/Art", "tools/ContentBuild/Pictures"],
            output => Pack(output, $"Picture/{night.Name}", night.Top, night.Bottom, brush => PaintNight(brush, night.Light, night.Shade)))),
        .. Place.All.Select(place => new PackJob($"pictures/place-{place.Name}", ["tools/Art", "tools/ContentBuild/Pictures"],
            output => Pack(output, $"Picture/place-{place.Name}", place.Sky.Top, place.Sky.Bottom, brush => PaintPlace(brush, place)))),
        .. _stadiums.Select(side => new PackJob($"pictures/side-{side.Name}", ["tools/Art", "tools/ContentBuild/Pictures"],
            output => Pack(output, Sides + side.Name, side.Seats.Sky.Top, side.Seats.Sky.Bottom, brush => PaintPlace(brush, side.Seats)))),
    ];

    private static void Pack(PackOutput output, string name, uint top, uint bottom, Action<Brush> paint)
    {
        byte[] picture = PaintedPicture.Paint(Width, Height, brush =>
        {
            brush.Box(new SKRect(0, 0, Width, Height), 0, Color.FromRgb(top), Color.FromRgb(bottom));
            paint(brush);
        });
        output.Asset($"{name}.png", picture, AssetTypeEnum.Texture);
    }

    /// <summary>Only the shapes of the valley, so that lists and panels lie on calm ground.</summary>
    private static void PaintNight(Brush brush, Vector3 light, Vector3 shade)
    {
        Backdrop.Paint(brush.Canvas, Width, Height);
        Portrait valley = new(TitleScene.Towers()) { Land = TitleScene.Ground(), LookAt = new Vector3(0, 11.5f, 20), Distance = 27, Lift = 0, View = 40 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(valley);
        // Brightness alone becomes a shade of the night.
        const float red = 0.3f, green = 0.59f, blue = 0.11f;
        using SKPaint night = new()
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([
                red * light.X, green * light.X, blue * light.X, 0, shade.X,
                red * light.Y, green * light.Y, blue * light.Y, 0, shade.Y,
                red * light.Z, green * light.Z, blue * light.Z, 0, shade.Z,
                0, 0, 0, 0.8f, 0]),
            ImageFilter = SKImageFilter.CreateBlur(Softness, Softness),
        };
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default, night);
        foreach (SKPoint lantern in _lanterns)
        {
            brush.Glow(lantern, 54, Color.FromRgb(0xFFB45A, 0.4f));
            brush.Disc(lantern, 3, Color.FromRgb(0xFFE2A0, 0.9f));
        }
    }

    private static void PaintPlace(Brush brush, Place place)
    {
        Portrait scene = new(place.Actors)
        {
            Land = [.. place.Build().Select(part => part.Build())], Daylight = Palette.Rgb(place.Evening), Lamps = place.Lamps,
            Haze = (Palette.Rgb(place.Sky.Bottom), FarAway), LookAt = place.LookAt, Distance = place.Distance, Lift = place.Lift, View = place.View,
        };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        using SKPaint soft = new() { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness) };
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default, soft);
    }

    private static void PaintTitle(Brush brush)
    {
        Portrait scene = new(TitleScene.Heroes()) { Land = TitleScene.Land(), LookAt = new Vector3(0, 2.5f, 5), Distance = 14, Lift = 0.4f, View = 34 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
    }
}
