namespace Valley.Art;

/// <summary>What a mouth says about its owner.</summary>
public enum Mouth { Hidden, Smile, Grin, Smirk, Firm, Frown }

/// <summary>Large eyes, brows and a mouth: who somebody is must show from afar.</summary>
public sealed record Face(uint Brows, Mouth Mouth = Mouth.Smile)
{
    /// <summary>The front of the head; brows and lids lie a little before it.</summary>
    private const float Front = 0.275f, Apart = 0.13f, EyeHeight = 1.41f;

    private static readonly (float, float)[] _eye =
        [(-0.036f, -0.098f), (0.036f, -0.098f), (0.06f, -0.055f), (0.06f, 0.055f), (0.036f, 0.098f), (-0.036f, 0.098f), (-0.06f, 0.055f), (-0.06f, -0.055f)];

    /// <summary>Degrees by which the inner ends of the brows are raised: kind above nothing, cross below.</summary>
    public float Kindness { get; init; } = 4;

    /// <summary>0 for brows that a hat or helmet hides.</summary>
    public float BrowSize { get; init; } = 1;

    /// <summary>How much of the eyes is covered, from 0 to 1.</summary>
    public float Lids { get; init; }

    /// <summary>Shines up in the lower half of the eyes.</summary>
    public uint Iris { get; init; } = 0x6a5a86;

    /// <summary>Ink for most; in a dark face only light eyes are seen.</summary>
    public uint Eyes { get; init; } = Palette.Ink;
    public float EyeGlow { get; init; }

    public uint Lips { get; init; } = 0x8a3b3c;

    /// <summary>0 for none.</summary>
    public uint Cheeks { get; init; }

    public void Draw(ShapeBuilder b, uint skin)
    {
        foreach (int s in Palette.Both)
        {
            b.Paint(Eyes, EyeGlow).At(Apart * s, EyeHeight, Front).Turn(0, 0, EyeGlow > 0 ? Kindness * s : 0).Plate(0.03f, 0, _eye);
            if (EyeGlow > 0) b.Paint(Palette.Ink).At(Apart * s, EyeHeight, Front + 0.018f).Box(0.026f, 0.13f, 0.012f, 0);
            else Shine(b, s);
            if (Lids > 0) b.Paint(Palette.Rgb(skin) * 0.9f).At(Apart * s, EyeHeight + 0.1f * (1 - Lids), Front + 0.014f).Box(0.13f, 0.2f * Lids, 0.034f, 0);
            if (BrowSize > 0)
                b.Paint(Brows).At(Apart * s, EyeHeight + 0.142f, Front + 0.012f).Turn(0, 0, -Kindness * s).Box(0.145f, 0.042f * BrowSize, 0.04f, 0);
            if (Cheeks > 0) b.Paint(Cheeks).At(0.2f * s, 1.275f, Front - 0.02f).Turn(0, 30 * s, 0).Box(0.085f, 0.05f, 0.03f, 0);
        }
        Speak(b);
    }

    private void Shine(ShapeBuilder b, int s)
    {
        if (Eyes != Palette.Ink) b.Paint(Palette.Ink).At((Apart - 0.008f) * s, EyeHeight - 0.005f, Front + 0.008f).Box(0.08f, 0.15f, 0.018f, 0);
        b.Paint(Iris).At(Apart * s, EyeHeight - 0.048f, Front + 0.012f).Box(0.07f, 0.055f, 0.012f, 0);
        // The light comes from one side for both.
        b.Paint(Palette.White, 0.5f).At(Apart * s - 0.022f, EyeHeight + 0.042f, Front + 0.014f).Box(0.045f, 0.06f, 0.014f, 0);
    }

    private void Speak(ShapeBuilder b)
    {
        if (Mouth == Mouth.Hidden) return;
        b.Paint(Lips).At(0, 1.255f, Front - 0.01f);
        switch (Mouth)
        {
            case Mouth.Smile: b.Plate(0.03f, 0, (-0.04f, -0.022f), (0.04f, -0.022f), (0.078f, 0.024f), (0.03f, 0.006f), (-0.03f, 0.006f),
                (-0.078f, 0.024f)); break;
            case Mouth.Grin:
                b.Plate(0.03f, 0, (-0.05f, -0.045f), (0.05f, -0.045f), (0.095f, 0.03f), (-0.095f, 0.03f));
                b.Paint(Palette.White).At(0, 1.272f, Front + 0.002f).Box(0.15f, 0.024f, 0.014f, 0);
                break;
            case Mouth.Smirk: b.Plate(0.03f, 0, (-0.05f, -0.022f), (0.04f, -0.018f), (0.085f, 0.032f), (0.03f, 0.01f), (-0.05f, 0.004f)); break;
            case Mouth.Frown: b.Plate(0.03f, 0, (-0.075f, -0.03f), (-0.03f, -0.008f), (0.03f, -0.008f), (0.075f, -0.03f), (0.04f, 0.02f),
                (-0.04f, 0.02f)); break;
            default: b.Box(0.11f, 0.026f, 0.03f, 0); break;
        }
    }
}
