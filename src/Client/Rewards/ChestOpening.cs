namespace Valley.Client;

/// <summary>How a chest stands at a moment of its opening.</summary>
/// <param name="Height">Above its stand.</param>
/// <param name="Turn">Degrees.</param>
/// <param name="Flash">The light that hides the change of the pictures.</param>
/// <param name="Light">The size of the rays behind it.</param>
public readonly record struct ChestOpening(float Height, float Turn, float Width, float Tallness, float Flash, float Light, bool IsOpen)
{
    public const float Length = 2;

    private const float Landing = 0.28f, Rest = 0.5f, Opening = 1.05f;
    private const float Drop = 760, Shake = 5, ShakeSeconds = 0.12f;

    public static ChestOpening At(float seconds)
    {
        float fall = Math.Clamp(seconds / Landing, 0, 1), after = Math.Max(0, seconds - Landing), open = seconds - Opening;
        float squash = Bump(after, 0.16f) * 0.14f, leap = open < 0 ? 0 : Bump(open, 0.3f) * 0.16f;
        // Twice to either side, with a rest between.
        float turn = Swing(seconds - Rest) + Swing(seconds - Rest - 0.3f);
        return new ChestOpening(
            Drop * (1 - fall * fall), turn, 1 + squash + leap, 1 - squash + leap,
            Flash: open < 0 ? 0 : Math.Max(0, 1 - open / 0.35f), Light: open < 0 ? 0.35f * fall : Grow(open / 0.5f), IsOpen: open >= 0);
    }

    private static float Bump(float seconds, float length) => seconds < length ? MathF.Sin(seconds / length * MathF.PI) : 0;

    private static float Swing(float seconds) => seconds is > 0 and < 2 * ShakeSeconds ? Shake * MathF.Sin(seconds / ShakeSeconds * MathF.PI) : 0;

    /// <summary>To its full size and a little beyond.</summary>
    private static float Grow(float share)
    {
        float left = 1 - Math.Min(share, 1);
        return 0.35f + 0.65f * (1 - left * left * left * (1 - 2 * share));
    }
}
