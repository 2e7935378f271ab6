/*
 * Builds small scenes around one or two clouds and returns each as a new ShapeBuilder. With draws
 * a configured cloud on the builder from Start, then hands that builder to a callback for the
 * extras; the scene with two clouds calls Start and Build itself. By the time extras are drawn the
 * cloud's leaning group is closed, so they stand in upright scene coordinates: whoever changes
 * Lean or an arm has to move them too.
 */
namespace Valley.Art;

/// <summary>The emotes that everybody has.</summary>
internal static class CloudEmotes
{
    public static ShapeBuilder Hello() => With(new Cloud { RightArm = 150, Eyes = Eyes.Happy, Mouth = 0.8f }, b =>
    {
        for (int i = 0; i < 3; i++)
            b.Paint(0xffe27a, 0.6f).At(0.86f + i * 0.03f, 0.95f - i * 0.16f, 0.1f).Turn(0, 0, 40 - i * 30).Box(0.16f, 0.04f, 0.04f, 0.01f);
    });

    public static ShapeBuilder Attack() => With(new Cloud { RightArm = 95, Eyes = Eyes.Fierce, Mouth = 1, Lean = -8 }, b =>
        b.Paint(0xffd23c, 0.9f).At(-0.62f, 0.78f, -0.3f)
            .Plate(0.1f, 0.3f, (-0.06f, -0.5f), (0.22f, 0.06f), (0.06f, 0.06f), (0.2f, 0.5f), (-0.16f, 0.5f), (-0.24f, -0.08f), (-0.06f,
                -0.08f)));

    public static ShapeBuilder FallBack() => With(new Cloud { RightArm = 110, LeftArm = 110, Mouth = 1, Lean = 14 }, b =>
    {
        // The remainder binds before the product: x runs 0.72, 0.84, 0.72 while y falls from 1.08
        // to 0.68.
        for (int i = 0; i < 3; i++) Drop(b, 0.72f + i % 2 * 0.12f, 1.08f - i * 0.2f, -50 - i * 14);
        for (int i = 0; i < 3; i++) b.Paint(0xd8e6fa, 0.3f).At(0.5f + i * 0.2f, 0.08f, 0).Ball(0.12f - i * 0.025f, 1);
    });

    public static ShapeBuilder Help() => With(new Cloud { RightArm = 160, LeftArm = 160, Eyes = Eyes.Wet, Mouth = 1 }, b =>
    {
        for (int i = 0; i < 4; i++) Drop(b, (i - 1.5f) * 0.22f, 0.02f + i % 2 * 0.05f, 0);
    });

    public static ShapeBuilder Thanks() => With(new Cloud { RightArm = 80, LeftArm = 20, Eyes = Eyes.Happy, Mouth = 0.4f, Lean = -14 }, b =>
    {
        b.Paint(0x4fae4a).Tube(5, (0.84f, 0.36f, 0.14f, 0.025f), (0.9f, 0.72f, 0.14f, 0.02f));
        // Turning before the second At carries each petal 0.11 out along its own direction; five
        // times 72 degrees closes the ring.
        for (int i = 0; i < 5; i++) b.Paint(0xff7aa8, 0.3f).At(0.91f, 0.82f, 0.16f).Turn(0, 0, i * 72).At(0, 0.11f, 0).Ball(0.085f, 0);
        b.Paint(0xffd23c, 0.4f).At(0.91f, 0.82f, 0.22f).Ball(0.07f, 0);
    });

    public static ShapeBuilder WellDone() => With(new Cloud { RightArm = 135, LeftArm = 135, Eyes = Eyes.Happy, Mouth = 1 }, b =>
    {
        uint[] colors = [0xff6a8a, 0xffd23c, 0x6fd0ff, 0x8de06a];
        for (int i = 0; i < 16; i++)
            b.Paint(colors[i % 4], 0.5f).At(b.Between(-0.8f, 0.8f), b.Between(1.02f, 1.36f), b.Between(-0.1f, 0.2f)).Turn(0, 0, i * 47)
                .Box(0.1f, 0.055f, 0.03f, 0);
    });

    public static ShapeBuilder Close() => With(new Cloud { RightArm = 128, LeftArm = 24, Eyes = Eyes.Happy, Mouth = 0.5f, Lean = 6 }, b =>
    {
        // The hand before the mouth.
        b.Paint(Cloud.White, 0.2f).At(0.1f, 0.46f, 0.52f).Ball(0.12f, 1);
        Drop(b, -0.5f, 1.02f, 30);
    });

    public static ShapeBuilder NeverMind()
    {
        ShapeBuilder b = Start();
        // Each group ends with its statement, so the second cloud is not placed inside the first.
        // The inner arms are raised and the leans are opposite, which brings the two together in
        // the middle.
        using (b.At(-0.36f, 0, 0).Stretch(0.74f).Group()) new Cloud { Eyes = Eyes.Happy, RightArm = 100, Lean = -12 }.Build(b);
        using (b.At(0.38f, 0, -0.1f).Stretch(0.74f).Group()) new Cloud { Eyes = Eyes.Wet, LeftArm = 100, Mouth = 0.2f, Lean = 12 }.Build(b);
        b.Paint(0xff5a7a, 0.5f).At(0, 1.1f, 0)
            .Plate(0.1f, 0.5f, (0, -0.16f), (0.17f, 0.03f), (0.13f, 0.14f), (0.04f, 0.15f), (0, 0.08f), (-0.04f, 0.15f), (-0.13f, 0.14f),
                (-0.17f, 0.03f));
        return b;
    }

    private static ShapeBuilder Start() => new ShapeBuilder(6).Shade(0, 0.5f, 0.82f);

    private static ShapeBuilder With(Cloud cloud, Action<ShapeBuilder> more)
    {
        ShapeBuilder b = Start();
        cloud.Build(b);
        more(b);
        return b;
    }

    /// <summary>
    /// The tip points up at turn 0; turn swings the drop about (x, y), not about the scene's
    /// origin.
    /// </summary>
    private static void Drop(ShapeBuilder b, float x, float y, float turn) =>
        b.Paint(0x6fc8ff, 0.5f).At(x, y, 0.2f).Turn(0, 0, turn).Lathe(6, (0, -0.08f), (0.065f, -0.02f), (0, 0.12f));
}
