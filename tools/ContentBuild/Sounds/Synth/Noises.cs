/*
 * Builds short struck, cut and gliding sounds: a source from Tone or Vibration gives the raw wave,
 * a Contour shapes its loudness over time, and a gain sets its level. Larger sounds are layered
 * from smaller ones, as Stones lays Knock and Thud into one wave. Nothing is kept between calls;
 * variation comes from the Dice passed in, so reordering its draws changes what later ones get.
 */
namespace Valley.ContentBuild;

/// <summary>Short noises of wood, air, stone and thin metal, from which the sounds of the game are put together.</summary>
public static class Noises
{
    /// <summary>
    /// Passes each index to make, so a series can change as it goes; a copy longer than the gap
    /// overlaps the next.
    /// </summary>
    public static Wave Repeat(int count, double gap, Func<int, Wave> make)
    {
        Wave row = new(0.0);
        for (int i = 0; i < count; i++) row.Add(make(i), i * gap);
        return row;
    }

    /// <summary>Air that is cut through.</summary>
    public static Wave Air(double seconds, double from, double to, double narrow, Dice dice) =>
        Tone.Noise(seconds, dice).BandPass(Contour.Slide(from, to, seconds), narrow)
            .Shape(Contour.Swell(seconds * 0.45, seconds * 0.55));

    /// <summary>The body of a hit.</summary>
    public static Wave Thud(double seconds, double hz, Dice dice) =>
        Tone.Sine(seconds * 1.4, Contour.Slide(dice.Near(hz * 2.2, 0.05), dice.Near(hz, 0.05), seconds * 0.35))
            .Shape(Contour.Stroke(0.0015, seconds * 1.3));

    public static Wave Snap(double seconds, double hz, Dice dice) =>
        Tone.Noise(seconds * 1.2, dice).BandPass(dice.Near(hz, 0.1), 0.8).Shape(Contour.Stroke(0.0008, seconds));

    public static Wave Knock(double hz, Dice dice) =>
        Vibration.Struck(hz, 0.16, new(1, -2, 0.1), new(1.62, -7, 0.07), new(2.71, -12, 0.04))
            .Add(Snap(0.01, hz * 3, dice), 0, -9);

    /// <summary>
    /// Struck lets a partial fall about 60 dB in its own Seconds, so ring * 1.2 outlasts the
    /// longest. Higher partials die sooner, which darkens the tone as it fades.
    /// </summary>
    public static Wave Steel(double hz, double ring, Dice dice) =>
        Vibration.Struck(dice.Near(hz, 0.01), ring * 1.2, new(1, 0, ring), new(1.71, -2, ring * 0.8),
            new(2.63, -4, ring * 0.7), new(3.86, -7, ring * 0.5), new(5.2, -10, ring * 0.4))
            .Shape(Contour.Stroke(0.001, ring * 1.2)).Gain(-6);

    public static Wave Spark(double hz, double seconds) =>
        Tone.Pushed(seconds, hz, 2.76, Contour.Stroke(0.001, seconds) * 2.2).Shape(Contour.Stroke(0.0015, seconds)).Gain(-3);

    /// <summary>
    /// The force deepens the phase push, so a harder touch adds overtones.
    /// </summary>
    public static Wave Glass(double hz, double seconds, double force, Dice dice) =>
        Tone.Pushed(seconds + 0.7, hz, 3.53, Contour.Stroke(0.001, 0.5) * (0.8 + force))
            .Shape(Contour.Stroke(0.002, seconds + 0.6)).Gain(-7);

    public static Wave Rise(double from, double to, double seconds) =>
        Tone.Triangle(seconds * 1.3, Contour.Slide(from, to, seconds)).Shape(Contour.Swell(seconds * 0.4, seconds * 0.9))
            .Gain(-4);

    public static Wave Fall(double from, double to, double seconds) =>
        Tone.Triangle(seconds * 1.15, Contour.Slide(from, to, seconds))
            .Shape(Contour.Held(0.006, seconds * 0.5, seconds * 0.65)).Gain(-4);

    public static Wave Wobble(double hz, double seconds) =>
        Tone.Triangle(seconds, hz).Shape(Contour.Stroke(0.002, seconds)
            * new Contour(t => 0.6 + 0.4 * Math.Sin(Math.Tau * 32 * t)));

    public static Wave Embers(double seconds, Dice dice) =>
        Tone.Crackle(seconds, Contour.Through((0, 160), (seconds, 30)), dice).BandPass(2300, 0.9).Gain(6)
            .Shape(Contour.Swell(seconds * 0.15, seconds * 0.85));

    public static Wave Stones(int count, double seconds, Dice dice)
    {
        Wave stones = new(seconds);
        for (int i = 0; i < count; i++)
        {
            // The dice moves a stone only within its own slot, and the power crowds the early
            // ones. With count 4, seconds 1 and draws of 0, they fall at about 0.05, 0.25, 0.52
            // and 0.83.
            double at = Math.Pow((i + 0.5 + 0.5 * dice.Next()) / count, 1.4) * seconds;
            stones.Add(Knock(dice.Near(480, 0.45), dice).Add(Thud(0.05, 150, dice), 0, -6), at,
                -9 * at / seconds + 3 * dice.Next());
        }
        return stones;
    }
}
