using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Where friends meet: logs and tents round a fire, in a clearing of the woods.</summary>
internal sealed class Campfire : Place
{
    private static readonly Vector3 _fire = new(4.1f, 0, 6.5f);

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_fire + new Vector3(0, 1.1f, -0.8f), 9, 0xFF9A3C), new(new Vector3(-6.1f, 1.84f, 6.7f), 4, 0xFFC46A), new(new Vector3(11, 1.84f, 7.7f), 4, 0xFFC46A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(31), camp = new(32), woods = new(33);
        NightGround.Meadow(ground, p => (p - new Vector2(_fire.X, _fire.Z)).Length() - 4.2f);
        Fire(camp);
        foreach ((float x, float z, float turn) in new[] { (1.6f, 7.2f, 40f), (7.4f, 7f, -40f), (4.6f, 8.4f, 0f) }) Log(camp, x, z, turn);
        Tent(camp, new Vector3(-1.6f, 0, 9.4f), 20, 0x4f7cd0, 0xe8eefc);
        Tent(camp, new Vector3(10, 0, 9.6f), -24, 0xd0604a, 0xfbe6c4);
        Scenery.Lantern(camp, -6.1f, 7, Color.FromRgb(0xffc46a));
        Scenery.Lantern(camp, 11, 8, Color.FromRgb(0xffc46a));
        NightGround.Woods(woods, 13, 26, 80);
        NightGround.Mountains(woods);
        return [ground, camp, woods];
    }

    private static void Fire(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.At(_fire).Group();
        for (int i = 0; i < 11; i++) b.Paint(b.Pick(0x8d96a8u, 0x77808fu)).Turn(0, i * 33, 0).At(0, 0.12f, 1.05f).Ball(b.Between(0.22f, 0.3f), 0, 0.1f);
        for (int i = 0; i < 5; i++) b.Paint(Palette.Wood).Turn(0, i * 72, 0).At(0, 0.1f, 0.65f).Turn(-58, 0, 0).Lathe(6, (0.13f, -0.1f), (0.1f, 1.15f), (0, 1.15f));
        foreach ((float wide, float high, uint color) in new[] { (0.62f, 1.6f, 0xff7a2cu), (0.42f, 1.25f, 0xffb03cu), (0.24f, 0.85f, 0xfff0a0u) })
            b.Paint(color, 1.8f).At(0, 0.2f, -0.1f - (0.62f - wide) * 0.8f).Lathe(6, (0, 0), (wide, 0.35f), (wide * 0.6f, high * 0.62f), (0, high));
    }

    private static void Log(ShapeBuilder b, float x, float z, float turn)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0.32f, z).Turn(0, turn, 0).Group();
        b.Paint(Palette.Wood).Turn(0, 0, 90).Lathe(8, (0, -1.3f), (0.3f, -1.3f), (0.34f, 1.3f), (0, 1.3f));
        foreach (int side in Palette.Both) b.Paint(0xe2bd86).At(1.31f * side, 0, 0).Turn(0, 0, 90).Lathe(8, (0, -0.02f), (0.27f, -0.02f), (0.27f, 0.02f), (0, 0.02f));
    }

    private static void Tent(ShapeBuilder b, Vector3 at, float turn, uint cloth, uint stripe)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        const int strips = 5;
        const float half = 1.9f, high = 2.7f, deep = 3.4f;
        for (int i = 0; i < strips; i++)
            foreach (int side in Palette.Both)
            {
                float from = deep * i / strips, to = deep * (i + 1) / strips;
                b.Paint(i % 2 == 0 ? cloth : stripe).Quad(new Vector3(half * side, 0, from), new Vector3(0, high, from), new Vector3(0, high, to), new Vector3(half * side, 0, to));
            }
        b.Paint(0x2c2a44).Triangle(new Vector3(-half, 0, 0.3f), new Vector3(0, high, 0.3f), new Vector3(half, 0, 0.3f));
        b.Paint(0xffc66a, 1.1f).Triangle(new Vector3(-0.5f, 0, 0.26f), new Vector3(0, 1.7f, 0.26f), new Vector3(0.5f, 0, 0.26f));
        b.Paint(Palette.Wood).At(0, 0, -0.02f).Lathe(5, (0.07f, 0), (0.06f, high + 0.4f), (0, high + 0.45f));
    }
}
