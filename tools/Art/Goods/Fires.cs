namespace Valley.Art;

/// <summary>Fires round which one sits.</summary>
public static class Fires
{
    /// <summary>A ring of stones, wood that leans together, and flames: each colour before the one that is larger.</summary>
    public static ShapeBuilder Campfire()
    {
        ShapeBuilder b = new(32);
        for (int i = 0; i < 11; i++) b.Paint(b.Pick(0x8d96a8u, 0x77808fu)).Turn(0, i * 33, 0).At(0, 0.12f, 1.05f).Ball(b.Between(0.22f, 0.3f), 0, 0.1f);
        for (int i = 0; i < 5; i++) b.Paint(Palette.Wood).Turn(0, i * 72, 0).At(0, 0.1f, 0.65f).Turn(-58, 0, 0).Lathe(6, (0.13f, -0.1f), (0.1f, 1.15f), (0, 1.15f));
        foreach ((float x, float z, float wide, float high, uint color, float glow) in new[]
        {
            (0f, 0f, 0.52f, 1.75f, 0xe8481au, 0.4f), (-0.4f, 0.05f, 0.34f, 1.15f, 0xe8481au, 0.4f), (0.42f, 0.02f, 0.32f, 1f, 0xe8481au, 0.4f),
            (0.02f, 0.34f, 0.36f, 1.2f, 0xff9024u, 0.7f), (-0.3f, 0.32f, 0.22f, 0.75f, 0xff9024u, 0.7f), (0.32f, 0.3f, 0.2f, 0.65f, 0xff9024u, 0.7f), (0.02f, 0.6f, 0.2f, 0.72f, 0xffe890u, 1.4f),
        })
            b.Paint(color, glow).At(x, 0.2f, z).Turn(0, x * 90, -x * 14).Lathe(7, (wide * 0.5f, 0), (wide, high * 0.22f), (wide * 0.6f, high * 0.55f), (0, high));
        return b;
    }
}
