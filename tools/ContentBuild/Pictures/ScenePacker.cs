/*
 * Paints the wide pictures of 1600 by 900: title, night backdrop, places, the two team sides and
 * posters. Each job goes through Pack, which lays a sky of two colours and then lets the job's own
 * painter draw over it. The painters describe a scene as a Portrait, have ModelPainter turn it
 * into a bitmap and put that on the canvas. Places, sides and posters share SceneOf; title and
 * night set up their own view.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The large pictures behind windows, and the posters of events.</summary>
public sealed class ScenePacker : IContentPacker
{
    private const int Width = 1600, Height = 900;
    /// <summary>
    /// The blur, in pixels, is for the night and the places; title and posters stay sharp. From
    /// FarAway metres on, things have wholly taken the colour of the haze.
    /// </summary>
    private const float Softness = 1.2f, FarAway = 60;
    private const string Sides = "Img/Dynamic_BG/background_", Posters = "Img/Dynamic_TranslatableImage/event_";

    /// <summary>
    /// In pixels of the finished picture, not metres of the scene: they do not follow when the size
    /// or the view of the night changes.
    /// </summary>
    private static readonly SKPoint[] _lanterns = [new(170, 760), new(420, 700), new(690, 742), new(905, 716), new(1180, 752), new(1440, 706)];

    /// <summary>Behind a team.</summary>
    private static readonly (string Name, Stadium Seats)[] _stadiums =
    [
        ("blueteam", new Stadium(0x4f88ff, 0x2a48a0, 0x0C1848, 0x2F5CC8)), ("redteam", new Stadium(0xf0505c, 0x9c3040, 0x3A0C24, 0xB03444)),
    ];

    /// <summary>Black and white of the land become these shades of the night.</summary>
    private static readonly Vector3 _shade = new(0.035f, 0.06f, 0.18f), _light = new(0.2f, 0.3f, 0.5f);

    /// <summary>
    /// Nothing is painted here: the lambdas run with their jobs. A new entry in one of the lists
    /// gets its job without a change to this method.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("pictures/title", [], output => Pack(output, "Picture/title", 0x4F9AD6, 0xBFE3F2, PaintTitle)),
        new PackJob("pictures/backdrop", [], output => Pack(output, "Picture/backdrop", 0x1C2A66, 0x0B1130, PaintNight)),
        .. Place.All.Select(place => new PackJob($"pictures/place-{place.Name}", [],
            output => Pack(output, $"Picture/place-{place.Name}", place.Sky.Top, place.Sky.Bottom, brush => PaintPlace(brush, place)))),
        .. _stadiums.Select(side => new PackJob($"pictures/side-{side.Name}", [],
            output => Pack(output, Sides + side.Name, side.Seats.Sky.Top, side.Seats.Sky.Bottom, brush => PaintPlace(brush, side.Seats)))),
        .. Poster.All.Select(poster => new PackJob($"pictures/poster-{poster.Name}", [],
            output => Pack(output, Posters + poster.Name, poster.Place.Sky.Top, poster.Place.Sky.Bottom, brush => PaintPoster(brush, poster)))),
    ];

    private static void Pack(PackOutput output, string name, uint top, uint bottom, Action<Brush> paint)
    {
        byte[] picture = PaintedPicture.Paint(Width, Height, brush =>
        {
            // The sky has to come first, as it would cover whatever was painted before it.
            brush.Box(new SKRect(0, 0, Width, Height), 0, Color.FromRgb(top), Color.FromRgb(bottom));
            paint(brush);
        });
        output.Asset($"{name}.png", picture, AssetTypeEnum.Texture);
    }

    /// <summary>Only the shapes of the valley, so that lists and panels lie on calm ground.</summary>
    private static void PaintNight(Brush brush)
    {
        Backdrop.Paint(brush.Canvas, Width, Height);
        Portrait valley = new(TitleScene.Towers()) { Land = TitleScene.Ground(), LookAt = new Vector3(0, 11.5f, 20), Distance = 27, Lift = 0, View = 40 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(valley);
        // Brightness alone becomes a shade of the night.
        const float red = 0.3f, green = 0.59f, blue = 0.11f;
        using SKPaint night = new()
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([
                red * _light.X, green * _light.X, blue * _light.X, 0, _shade.X,
                red * _light.Y, green * _light.Y, blue * _light.Y, 0, _shade.Y,
                red * _light.Z, green * _light.Z, blue * _light.Z, 0, _shade.Z,
                0, 0, 0, 0.8f, 0]),
            ImageFilter = SKImageFilter.CreateBlur(Softness, Softness),
        };
        // The three weights add up to 1, so white land becomes _shade + _light, which is (0.235,
        // 0.36, 0.68), and black land becomes _shade alone. The alpha of 0.8 lets the backdrop
        // shine through a little.
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default, night);
        // After the land, or the filter's bitmap would lie over the lights and dim them.
        foreach (SKPoint lantern in _lanterns)
        {
            brush.Glow(lantern, 54, Color.FromRgb(0xFFB45A, 0.4f));
            brush.Disc(lantern, 3, Color.FromRgb(0xFFE2A0, 0.9f));
        }
    }

    private static void PaintPlace(Brush brush, Place place)
    {
        using SKBitmap land = new ModelPainter(Width, Height).Paint(SceneOf(place));
        using SKPaint soft = new() { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness) };
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default, soft);
    }

    private static void PaintPoster(Brush brush, Poster poster)
    {
        // The poster keeps the lamps, haze and distance of its place, but adds its own shape to
        // the land and brings its own daylight and view.
        Portrait scene = SceneOf(poster.Place);
        scene = scene with { Land = [.. scene.Land, poster.Make().Build()], Daylight = poster.Daylight, LookAt = new Vector3(0, 1, 4), Lift = 0.8f, View = 34 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>
    /// The haze takes the lower colour of the sky, so that distant land melts into the horizon that
    /// Pack has painted.
    /// </summary>
    private static Portrait SceneOf(Place place) => new(place.Actors)
    {
        Land = [.. place.Build().Select(part => part.Build())], Daylight = Palette.Rgb(place.Evening), Lamps = place.Lamps,
        Haze = (Palette.Rgb(place.Sky.Bottom), FarAway), LookAt = place.LookAt, Distance = place.Distance, Lift = place.Lift, View = place.View,
    };

    /// <summary>
    /// Without haze or lamps and in full daylight, as the portrait leaves these at their defaults.
    /// </summary>
    private static void PaintTitle(Brush brush)
    {
        Portrait scene = new(TitleScene.Heroes()) { Land = TitleScene.Land(), LookAt = new Vector3(0, 2.5f, 5), Distance = 14, Lift = 0.4f, View = 34 };
        using SKBitmap land = new ModelPainter(Width, Height).Paint(scene);
        brush.Canvas.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
    }
}
