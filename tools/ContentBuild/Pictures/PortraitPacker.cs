using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The faces of heroes, pets, monsters and buildings, painted from their models.</summary>
public sealed class PortraitPacker : IContentPacker
{
    private const string Roles = "Img/Dynamic_Role/", Pets = "Img/Dynamic_PetIcon/", Monsters = "Img/Dynamic_Monster/";

    /// <summary>Behind what belongs to the field.</summary>
    private const uint Stone = 0x6E7BA8;

    private const int FigureWidth = 420, FigureHeight = 560;

    /// <summary>Metres that the picture of a figure shows at least above the ground, and the share of it that lies below.</summary>
    private const float LeastFigure = 3.4f, LeastPet = 1.5f, FeetInFigure = 0.1f, AboveWeapon = 0.4f;

    /// <summary>Room beside the widest, for the rim that a riddle has.</summary>
    private const float FigureMargin = 1.05f;

    /// <summary>Width by height of the cards in the list of pets, which cut the pictures' sides.</summary>
    private const float NarrowestCard = 0.57f;

    /// <summary>The same of the skins in the store.</summary>
    private const float NarrowestSkin = 0.48f;

    private const int CardWidth = 260, CardHeight = 380;

    /// <summary>A hero's card shows him from the belt up: how high that is, and the share of the card above it. His name covers the rest.</summary>
    private const float Belt = 0.8f, AboveBelt = 0.7f;

    /// <summary>Metres above the ground that a card shows at least and at most, and how far it follows what somebody holds out.</summary>
    private const float LowestCard = 2.4f, HighestCard = 2.98f, FurthestAside = 0.32f;

    private const float PetMargin = 1.08f;

    private const int RiddleRim = 6;

    private static readonly (string Name, Func<Figure> Make, float Middle, float View, uint Ground)[] _units =
    [
        ("turret_01", Turrets.Ballista, 0.9f, 26, 0x5F9BE8), ("turret_02", Turrets.Beehive, 0.9f, 26, 0x8FC85A), ("turret_hero_01", Turrets.Oven, 0.9f, 26, 0xE8945A),
        ("tower_01", Buildings.DefenceTower, 4f, 42, Stone), ("base_02", Buildings.MainBase, 2.4f, 62, Stone), ("attack_tower_01", Buildings.AttackTower, 1.4f, 46, Stone),
        ("guard_01", Art.Monsters.Sentinel, 1.8f, 34, Stone), ("creeps_01", Art.Monsters.Golem, 1.2f, 26, Stone), ("creeps_02", Art.Monsters.Mushroom, 0.9f, 24, Stone),
        ("scarecrow_01", Puppets.Scarecrow, 1.5f, 22, Stone), ("totem_01", Puppets.Totem, 1.7f, 24, Stone),
    ];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        .. Catalogue.Cast.Where(one => one.Folder == "Hero").Select(one => new PackJob($"portraits/{one.Name}", [], output => PackHero(one, output))),
        .. Catalogue.Cast.Where(one => one.Folder == "Pet").Select(one => new PackJob($"portraits/{one.Name}", [], output => PackPet(one, output))),
        new PackJob("portraits/units", [], PackUnits),
    ];

    private static void PackHero(CastMember one, PackOutput output)
    {
        (int hero, int skin) = Numbers(one.Name);
        Func<Figure> make = one.Make;
        Color ground = Color.FromRgb(one.Ground);
        Portrait head = new(new Actor(make(), Turn: -24)) { LookAt = new Vector3(0, 1.8f, 0), View = 18, Lift = 0.2f }, whole = Whole(make());
        string name = $"{Roles}hero_{hero:00}", look = $"{name}_skin_{skin:00}";
        Pack(look, new PictureGround(260, 380, ground), whole, output);
        using SKBitmap figure = PaintFigure(new Actor(make(), Stances.Clip, Turn: -16), LeastFigure, AboveWeapon);
        Save(figure, look, output);
        PictureGround round = new(112, 112, ground) { IsRound = true };
        if (skin > 1)
        {
            Pack($"{look}_icon", new PictureGround(160, 160, ground), head, output);
            Pack($"{look}_round", round, head with { View = 16 }, output);
            return;
        }
        Pack($"{name}_square", new PictureGround(160, 160, ground), head, output);
        Pack($"{name}_round", round, head with { View = 16 }, output);
        Pack(name, new PictureGround(CardWidth, CardHeight, ground), OnCard(new Actor(make(), Stances.Clip, Turn: -8)), output);
        output.Asset($"{look}_figure_riddle.png", PaintedPicture.Paint(FigureWidth, FigureHeight, brush => Riddle(brush, figure)), AssetTypeEnum.Texture);
    }

    /// <summary>Moonlight: the outline tells who it may be, the colours do not.</summary>
    private static void Riddle(Brush brush, SKBitmap figure)
    {
        using SKImageFilter wider = SKImageFilter.CreateDilate(RiddleRim, RiddleRim);
        using SKColorFilter pale = SKColorFilter.CreateBlendMode(Color.FromRgb(0xD9CCFF).Sk(), SKBlendMode.SrcIn);
        using SKPaint rim = new() { ImageFilter = wider, ColorFilter = pale };
        brush.Canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default, rim);
        // Light and dark of the model lie between two violets.
        Vector3 dark = Palette.Rgb(0x150B42), light = Palette.Rgb(0x36248A) - dark;
        using SKColorFilter violet = SKColorFilter.CreateColorMatrix([.. Row(light.X, dark.X), .. Row(light.Y, dark.Y), .. Row(light.Z, dark.Z), 0, 0, 0, 1, 0]);
        using SKPaint body = new() { ColorFilter = violet };
        brush.Canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default, body);

        static float[] Row(float gain, float least) => [0.3f * gain, 0.59f * gain, 0.11f * gain, 0, least];
    }

    /// <summary>Alone on a clear ground, where it also makes a shadow that one can recognise.</summary>
    internal static void PackFigure(string look, Actor actor, float least, PackOutput output)
    {
        using SKBitmap figure = PaintFigure(actor, least);
        Save(figure, look, output);
    }

    private static SKBitmap PaintFigure(Actor actor, float least, float above = 0.1f) => new ModelPainter(FigureWidth, FigureHeight).Paint(Standing(actor, least, above));

    private static void Save(SKBitmap figure, string look, PackOutput output) =>
        output.Asset($"{look}_figure.png", figure.Encode(SKEncodedImageFormat.Png, 100).ToArray(), AssetTypeEnum.Texture);

    /// <summary>With all that he carries. His feet are always at the same height, so that he can be set onto a stand.</summary>
    private static Portrait Standing(Actor actor, float least, float above)
    {
        (float left, float right) = ModelPainter.SpanOf(actor);
        float height = MathF.Max(MathF.Max(ModelPainter.TopOf(actor) + above, least) / (1 - FeetInFigure), 2 * FigureMargin * MathF.Max(-left, right) * FigureHeight / FigureWidth);
        return new Portrait(actor) { LookAt = new Vector3(0, height * (0.5f - FeetInFigure), 0) }.Showing(height);
    }

    /// <summary>Near, but with the weapon, which is at the left: one knows him by it.</summary>
    private static Portrait OnCard(Actor actor)
    {
        float height = (Math.Clamp(ModelPainter.TopOf(actor) + 0.06f, LowestCard, HighestCard) - Belt) / AboveBelt;
        float middle = Math.Clamp(ModelPainter.SpanOf(actor).Left + height * CardWidth / CardHeight / 2, -FurthestAside, 0);
        return new Portrait(actor) { LookAt = new Vector3(middle, Belt + height * (AboveBelt - 0.5f), 0) }.Showing(height);
    }

    /// <summary>From a little below the feet to above the hat, kite or weapon.</summary>
    private static Portrait Whole(Figure figure)
    {
        Actor actor = new(figure, Stances.Clip, Turn: -18);
        // A wide hat makes him a little smaller; what he carries may be cut.
        float brim = figure.Build().Mesh.Vertices.Where(vertex => (vertex.Tag & WorldVertex.BoneMask) == (uint)Bone.Head).Max(vertex => MathF.Abs(vertex.Position.X));
        float top = MathF.Max(Math.Clamp(ModelPainter.TopOf(actor), 2.75f, 3.3f), MathF.Min(brim * 2 / NarrowestSkin, 3.9f) - 0.3f);
        return new Portrait(actor) { LookAt = new Vector3(0, top * 0.44f, 0), View = 31 * (top + 0.3f) / 3.05f };
    }

    private static void PackPet(CastMember one, PackOutput output)
    {
        (int pet, int skin) = Numbers(one.Name);
        Figure figure = one.Make();
        Actor actor = new(figure, Turn: -34);
        (float left, float right) = ModelPainter.SpanOf(actor);
        float tall = figure.Height * figure.Scale, wide = (right - left) * PetMargin;
        Vector3 middle = new((left + right) / 2, tall / 2, 0);
        Portrait whole = new Portrait(actor) { LookAt = middle }.Showing(MathF.Max(0.95f + tall * 0.74f, wide));
        PictureGround ground = new(160, 160, Color.FromRgb(one.Ground));
        Pack($"{Pets}pet_{pet:00}_skin_{skin:00}", ground, whole, output);
        // On a card it stands in the upper half, above its name.
        float height = MathF.Max(1.4f + tall * 1.1f, wide / NarrowestCard);
        Portrait high = new Portrait(actor) { LookAt = middle with { Y = middle.Y - height * 0.09f } }.Showing(height);
        Pack($"{Pets}pet_{pet:00}_skin_{skin:00}_card", ground with { Width = 260, Height = 380 }, high, output);
        PackFigure($"{Pets}pet_{pet:00}_skin_{skin:00}", actor, LeastPet, output);
        if (skin == 1) Pack($"{Pets}pet_{pet:00}", ground, whole, output);
    }

    private static void PackUnits(PackOutput output)
    {
        foreach ((string name, Func<Figure> make, float middle, float view, uint ground) in _units)
        {
            Portrait seen = new(new Actor(make(), Turn: -24)) { LookAt = new Vector3(0, middle, 0), View = view, Lift = 1.4f };
            Pack(Monsters + name, new PictureGround(112, 112, Color.FromRgb(ground)) { IsRound = true }, seen, output);
            // One looks for a turret among its cards.
            if (name.StartsWith("turret", StringComparison.Ordinal)) Pack($"{Monsters}{name}_card", new PictureGround(220, 220, Color.FromRgb(ground)), seen, output);
        }
    }

    private static void Pack(string path, PictureGround ground, Portrait portrait, PackOutput output) =>
        output.Asset($"{path}.png", ground.Paint(portrait), AssetTypeEnum.Texture);

    /// <summary>"hero03_model02" is the second look of the third hero.</summary>
    private static (int Who, int Skin) Numbers(string model)
    {
        string digits = new([.. model.Where(char.IsDigit)]);
        return (int.Parse(digits[..2]), int.Parse(digits[2..]));
    }
}
