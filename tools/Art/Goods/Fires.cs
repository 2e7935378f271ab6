namespace Valley.Art;

/// <summary>Fires round which one sits.</summary>
public static class Fires
{
    /// <summary>A ring of stones, wood that leans together, and flames.</summary>
    public static ShapeBuilder Campfire()
    {
        ShapeBuilder b = new(32);
        for (int i = 0; i < 11; i++) b.Paint(b.Pick(0x8d96a8u, 0x77808fu)).Turn(0, i * 33, 0).At(0, 0.12f, 1.05f).Ball(b.Between(0.22f, 0.3f), 0, 0.1f);
        for (int i = 0; i < 5; i++) b.Paint(Palette.Wood).Turn(0, i * 72, 0).At(0, 0.1f, 0.65f).Turn(-58, 0, 0).Lathe(6, (0.13f, -0.1f), (0.1f, 1.15f), (0, 1.15f));
        foreach ((float wide, float high, uint color, float glow) in new[] { (0.66f, 1.7f, 0xe8481au, 0.45f), (0.46f, 1.2f, 0xff9024u, 0.75f), (0.26f, 0.7f, 0xffe890u, 1.6f) })
            b.Paint(color, glow).At(0, 0.2f, 0.1f + (0.62f - wide) * 0.8f).Lathe(6, (0, 0), (wide, 0.35f), (wide * 0.6f, high * 0.62f), (0, high));
        return b;
    }
}
