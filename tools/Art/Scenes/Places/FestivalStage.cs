using System.Numerics;

namespace Valley.Art;

/// <summary>A theatre stage for whoever is new: the curtain has just opened.</summary>
internal sealed class FestivalStage : Place
{
    private const float Front = 4.8f, Back = 11;

    public override Vector3 LookAt => new(0, 3, 5);

    public override float Lift => 2.2f;

    public override (uint Top, uint Bottom) Sky => (0x160824, 0x3A1440);

    public override uint Evening => 0x4A3858;

    public override IReadOnlyList<Lamp> Lamps =>
    [
        new(new Vector3(0, 5.6f, 8.6f), 7, 0xFFD890), new(new Vector3(-6.4f, 1, 3.6f), 4.5f, 0xFFB050), new(new Vector3(6.4f, 1, 3.6f), 4.5f, 0xFFB050),
        new(new Vector3(-3.6f, 6.6f, 6), 4.5f, 0xFF7AA8), new(new Vector3(3.6f, 6.6f, 6), 4.5f, 0xFF7AA8),
    ];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder stage = new(101), cloth = new(102);
        for (int i = -17; i <= 17; i++)
            Plank().At(i * 0.62f, -0.1f, Back / 2 - 1).Box(0.6f, 0.2f, Back + 2, 0.02f);
        // The painted sky behind, with stars of gold foil.
        Scenes(stage);
        for (int i = 0; i < 30; i++)
            stage.Paint(0xffd86a, 0.7f).At(stage.Between(-8, 8), stage.Between(3, 9), Back - 0.3f).Turn(0, 180, stage.Between(0, 72)).Star(5, stage.Between(0.1f, 0.26f), 0.08f, 0.05f, 0.5f);
        foreach (int side in Palette.Both) Curtain(cloth, side);
        return [stage, cloth];

        ShapeBuilder Plank() => stage.Paint(stage.Pick(0xa86a42u, 0x9c603cu, 0xb4764au));
    }

    /// <summary>It shines by itself, so that the curtain throws no shadow on it: brightest where the new one stands. Wooden hills lie before it.</summary>
    private static void Scenes(ShapeBuilder b)
    {
        for (int x = -13; x < 13; x++)
            for (int y = 0; y < 12; y++)
            {
                Facet(Corner(x, y), Corner(x, y + 1), Corner(x + 1, y + 1));
                Facet(Corner(x, y), Corner(x + 1, y + 1), Corner(x + 1, y));
            }
        foreach ((float at, float wide, float high, uint color) in new[] { (-6.4f, 5f, 2.9f, 0x4a4aa0u), (5.8f, 5.4f, 3.3f, 0x4a4aa0u), (-2.4f, 4.6f, 1.8f, 0x3f8a7au), (8.4f, 4f, 2, 0x3f8a7au), (3, 4.4f, 1.5f, 0x3f8a7au), (-9, 4, 2, 0x3f8a7au) })
            b.Paint(color, 0.3f).At(at, 0, Back - (high > 2.5f ? 0.4f : 0.8f)).Turn(0, 180, 0).Plate(0.12f, 0, (-wide / 2, 0), (wide / 2, 0), (wide * 0.3f, high * 0.7f), (0, high), (-wide * 0.3f, high * 0.75f));

        void Facet(Vector3 one, Vector3 two, Vector3 three)
        {
            Vector3 middle = (one + two + three) / 3;
            float far = new Vector2(middle.X * 0.8f, middle.Y - 4).Length() / 8;
            b.Paint(Vector3.Lerp(Palette.Rgb(0xa85ab8), Palette.Rgb(0x2c1c60), MathF.Min(far, 1)), 0.9f).Triangle(one, two, three);
        }

        static Vector3 Corner(int x, int y) => new(x + Noise.Spot(x, y) * 0.6f, y + (y == 0 ? 0 : Noise.Spot(y, x) * 0.6f), Back);
    }

    /// <summary>Folds that are gathered to the side by a golden cord.</summary>
    private static void Curtain(ShapeBuilder b, int side)
    {
        const int folds = 26, rows = 9;
        const float high = 9.6f;
        for (int i = 0; i < folds; i++)
            for (int row = 0; row < rows; row++)
            {
                b.Paint(i % 2 == 0 ? 0xc02c4cu : 0x9c2040u);
                b.Quad(At(i, row), At(i, row + 1), At(i + 1, row + 1), At(i + 1, row));
            }
        b.Paint(Palette.Gold, 0.3f).At(8.3f * side, high * 0.34f, Front).Box(2.2f, 0.3f, 1.3f, 0.1f);

        Vector3 At(int fold, int row)
        {
            float up = row / (float)rows, open = 0.36f + 0.64f * MathF.Pow(MathF.Abs(up - 0.34f) / 0.66f, 1.3f);
            return new Vector3((9.4f - (fold / (float)folds) * 5 * open) * side, up * high, Front + fold % 2 * 0.42f);
        }
    }
}
