/*
 * Paints map scenes, map signs, portrait frames and player portraits from models and hands them
 * out as PNG files. Every scene gets a job of its own, while signs, frames and portraits share the
 * job "keepsakes". Scenes and portraits go through PictureGround, which is given a colour; signs
 * and frames go through Clear and stay transparent around the model. The table of signs also
 * serves MapSign, through which MapButtonPacker finds the model for a button.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Pictures of maps, what players put beside their names, and the signs that go with them.</summary>
public sealed class KeepsakePacker : IContentPacker
{
    private const string Maps = "Img/Dynamic_Map/", Portraits = "Img/Dynamic_headPortrait/", Frames = "Img/Dynamic_PictureFrame/";
    private const int Square = 160;

    /// <summary>Metres that the picture of a whole portrait shows at least.</summary>
    private const float LeastFigure = 1.2f;

    /// <summary>The size of the picture, how much of the scene it shows, the height above the ground that lies in its middle, and how much higher the viewer stands.</summary>
    private static readonly (string Path, Func<ShapeBuilder> Make, uint Sky, int Width, int Height, float View, float Middle, float Lift)[] _scenes =
    [
        (Maps + "instance_01", Dioramas.Valley, 0x8FD0F0, 1120, 640, 27, 1.2f, 9), (Maps + "instance_02", Dioramas.Arena, 0xF08A8A, 1120, 640, 30, 1.2f, 9),
        (Maps + "instance_03", Dioramas.Camp, 0x9AD8F0, 1260, 720, 18, 1.2f, 9), (Maps + "instance_unknown", Dioramas.Mist, 0x8A94B8, 560, 320, 15, 1.2f, 9),
        ("Img/Dynamic_TranslatableImage/event_poster", Dioramas.Cast, 0xFFC48A, 900, 420, 21, 1.2f, 9),
        ("Img/Dynamic_TranslatableImage/event_seven_days", Dioramas.SevenDays, 0xFFC48A, 1280, 720, 23, 0.95f, 5),
        ("Img/Dynamic_Stage/news", Dioramas.News, 0xFFC48A, 1440, 576, 18.4f, 1.75f, 4.5f),
    ];

    /// <summary>
    /// MapSign compares the whole path, so a sign is asked for as "instance_logo_arena", without
    /// folder. A name that isn't here gives an empty tuple, whose Make is null. Renaming an entry
    /// also changes what the map table must say.
    /// </summary>
    private static readonly (string Path, Func<ShapeBuilder> Make)[] _signs =
    [
        (Maps + "instance_logo_valley", Emblems.Leaf), (Maps + "instance_logo_arena", Emblems.Swords), (Maps + "instance_logo_camp", Emblems.Target),
        (Maps + "instance_logo_unknown", Emblems.Compass),
    ];

    private static readonly (string Path, Func<ShapeBuilder> Make)[] _frames =
    [
        (Frames + "headportraitframe_01", Keepsakes.OakFrame), (Frames + "headportraitframe_02", Keepsakes.IvyFrame),
        (Frames + "headportraitframe_03", Keepsakes.FeatherFrame),
    ];

    /// <summary>
    /// Models are made inside the jobs, so listing the jobs builds no shapes.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        .. _scenes.Select(scene => new PackJob($"scenes/{scene.Path}", [], output =>
        {
            // ModelPainter turns models by 180 degrees; another 180 here cancels that, and a
            // diorama is seen the way it was built. The viewer stands Lift above the middle: 1.2 +
            // 9 puts him 10.2 metres high.
            Portrait seen = new(new Actor(Figure.Still(scene.Make()), Turn: 180)) { LookAt = new Vector3(0, scene.Middle, 0), Distance = 22, Lift = scene.Lift, View = scene.View };
            Pack(scene.Path, new PictureGround(scene.Width, scene.Height, Color.FromRgb(scene.Sky)).Paint(seen), output);
        })),
        new PackJob("keepsakes", [], PackKeepsakes),
    ];

    /// <summary>Nothing for an unknown name.</summary>
    internal static Func<ShapeBuilder>? MapSign(string name) => _signs.FirstOrDefault(sign => sign.Path == Maps + name).Make;

    private static void PackKeepsakes(PackOutput output)
    {
        foreach ((string path, Func<ShapeBuilder> make) in _signs) Pack(path, Clear(new Portrait(new Actor(Figure.Still(make()))).Filling(0.3f), Square, Square), output);
        // All alike, or the portrait would not fit into their middle.
        foreach ((string path, Func<ShapeBuilder> make) in _frames)
            Pack(path, Clear(new Portrait(new Actor(Figure.Still(make()))) { LookAt = new Vector3(0, 0.5f, 0), Lift = 0, View = 13 }, Square, Square), output);
        PackPortraits(output);
    }

    /// <summary>
    /// An entry holds the close portrait, the colour behind it and the whole figure. The two actors
    /// are made separately because turn or model may differ: the fox turns -8 in its portrait and
    /// -34 as a whole, and the night tower has the plain tower as its figure.
    /// </summary>
    private static void PackPortraits(PackOutput output)
    {
        (Portrait Portrait, uint Ground, Actor Whole)[] portraits =
        [
            (new Portrait(new Actor(Figure.Still(Keepsakes.Sprout()), Turn: -10)).Filling(0.4f), 0x7FC8A0, new Actor(Figure.Still(Keepsakes.Sprout()), Turn: -10)),
            (new Portrait(new Actor(Foxes.RedFox(), Turn: -8)) { LookAt = new Vector3(0, 0.78f, -0.5f), Distance = 3, Lift = 0.2f, View = 13 }, 0x8AB8E8, new Actor(Foxes.RedFox(), Turn: -34)),
            (new Portrait(new Actor(Figure.Still(Keepsakes.NightTower()))).Filling(0.2f), 0x2C3560, new Actor(Figure.Still(Keepsakes.Tower()))),
            (new Portrait(new Actor(Keepsakes.ToadKing(), Turn: -14)).Filling(0.5f), 0xE8B84A, new Actor(Keepsakes.ToadKing(), Turn: -24)),
        ];
        for (int i = 0; i < portraits.Length; i++)
        {
            // The number comes from the place in the list, Portrait01 to Portrait04. An entry put
            // in between would give the later ones other names, so new ones belong at the end.
            string path = $"{Portraits}Portrait{i + 1:00}";
            (Portrait portrait, uint ground, Actor whole) = portraits[i];
            Pack(path, new PictureGround(Square, Square, Color.FromRgb(ground)).Paint(portrait), output);
            PortraitPacker.PackFigure(path, whole, LeastFigure, output);
        }
        // Glad it is on its portrait.
        foreach (Feeling feeling in (ReadOnlySpan<Feeling>)[Feeling.Curious, Feeling.Sorry, Feeling.Tired])
            PortraitPacker.PackFigure($"{Portraits}sprout_{feeling.ToString().ToLowerInvariant()}", new Actor(Figure.Still(Keepsakes.Sprout(feeling)), Turn: -10), LeastFigure, output);
    }

    /// <summary>
    /// No ground is painted, so pixels that no face covers keep an alpha of zero.
    /// </summary>
    private static byte[] Clear(Portrait portrait, int width, int height)
    {
        using SKBitmap picture = new ModelPainter(width, height).Paint(portrait);
        // The bytes are copied out before the bitmap is disposed.
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>
    /// Adds the extension, so paths in the tables above must come without it.
    /// </summary>
    private static void Pack(string path, byte[] picture, PackOutput output) => output.Asset($"{path}.png", picture, AssetTypeEnum.Texture);
}
