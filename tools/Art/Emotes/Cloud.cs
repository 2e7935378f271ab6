/*
 * Draws a cloud figure into a builder that the caller owns. Build sets puffs, arms and face in
 * that order inside one leaning group, so Lean tips them together; the group ends with the method,
 * and whatever the caller adds afterwards stays upright. The properties are fixed at creation and
 * only read while drawing.
 */
using Valley.Engine;

namespace Valley.Art;

public enum Eyes { Open, Happy, Fierce, Wet }

/// <summary>The small white cloud that says what players feel.</summary>
internal sealed class Cloud
{
    public const uint White = 0xf8fbff, Shade = 0xcfe0fa;

    public Eyes Eyes { get; init; }

    /// <summary>0 is a line, 1 a wide open mouth.</summary>
    public float Mouth { get; init; } = 0.5f;

    /// <summary>Degrees: 0 hangs down, 180 points to the sky.</summary>
    public float RightArm { get; init; } = 30;
    public float LeftArm { get; init; } = 30;

    /// <summary>How far the whole cloud leans aside.</summary>
    public float Lean { get; init; }

    public void Build(ShapeBuilder b)
    {
        using var _ = b.Turn(0, 0, Lean).Group();
        (float X, float Y, float Z, float Size)[] puffs =
            [(0, 0.62f, 0, 0.44f), (-0.36f, 0.5f, 0, 0.3f), (0.36f, 0.5f, 0, 0.3f), (-0.2f, 0.86f, -0.05f, 0.28f), (0.22f, 0.88f, -0.05f,
                0.3f), (0, 0.38f, 0.05f, 0.34f)];
        foreach (var (x, y, z, size) in puffs) b.Paint(White, 0.25f).At(x, y, z).Ball(size, 2);
        foreach (int s in Palette.Both)
        {
            float angle = s > 0 ? RightArm : LeftArm;
            // The same angle lifts either arm outward, since it is multiplied by the side: 90 is
            // level on both. The group ends with each pass, so the second arm does not hang from
            // the first.
            using var arm = b.At(0.52f * s, 0.5f, 0.1f).Turn(0, 0, angle * s).Group();
            b.Paint(White, 0.2f).At(0, -0.14f, 0).Box(0.13f, 0.3f, 0.13f, 0.05f).At(0, -0.32f, 0).Ball(0.11f, 1);
        }
        Face(b);
    }

    private void Face(ShapeBuilder b)
    {
        foreach (int s in Palette.Both)
        {
            using var _ = b.At(0.16f * s, 0.66f, 0.42f).Group();
            // Happy strokes replace the eye; fierce and wet add a brow or a tear and go on to the
            // plain eye.
            switch (Eyes)
            {
                case Eyes.Happy:
                    foreach (int side in Palette.Both)
                        b.Paint(Palette.Ink).At(0.04f * side, 0, 0).Turn(0, 0, -42 * side).Box(0.11f, 0.035f, 0.05f, 0.01f);
                    break;
                case Eyes.Fierce:
                    b.Paint(Palette.Ink).At(0, 0.11f, 0.01f).Turn(0, 0, 24 * s).Box(0.2f, 0.05f, 0.06f, 0.01f);
                    goto default;
                case Eyes.Wet:
                    b.Paint(0x6fc8ff, 0.5f).At(0.04f * s, -0.15f, 0.03f).Lathe(6, (0, -0.07f), (0.05f, -0.02f), (0, 0.09f));
                    goto default;
                default:
                    b.Paint(Palette.Ink).Box(0.09f, 0.15f, 0.05f, 0.02f);
                    b.Paint(Palette.White, 0.6f).At(-0.015f, 0.04f, 0.03f).Box(0.03f, 0.045f, 0.01f, 0);
                    break;
            }
            b.Paint(0xffa6bc, 0.2f).At(0.13f * s, -0.12f, -0.02f).Ball(0.055f, 0);
        }
        // Mouth 0 gives 0.12 by 0.03, 1 gives 0.2 by 0.16.
        b.Paint(0x8a3048).At(0, 0.48f, 0.42f).Box(0.12f + 0.08f * Mouth, 0.03f + 0.13f * Mouth, 0.05f, 0.015f, 1.25f, 1);
    }
}
