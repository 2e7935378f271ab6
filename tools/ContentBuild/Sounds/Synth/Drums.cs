/*
 * Builds single drum strokes from a few layers: sliding sines for the skin, filtered noise for the
 * attack or rattle, struck partials for wood and metal. The layers are mixed, given a stroke's
 * outline and scaled by force at the end; in several drums force also moves a filter, a decay or a
 * layer's level. Random values come from the caller's dice in one running sequence, so a draw
 * added, removed or moved changes the strokes that follow.
 */
namespace Valley.ContentBuild;

/// <summary>Drums, plain and small. Force is 0 to 1; a softer stroke is also darker.</summary>
public static class Drums
{
    /// <summary>
    /// Saturate comes before Scale, so a soft stroke drives the tone as hard as a loud one. The
    /// click grows with force: -11 dB at 0.5, -8 dB at 1.
    /// </summary>
    public static Wave Kick(double force, Dice dice) =>
        Tone.Sine(0.35, Contour.Slide(dice.Near(165, 0.03), 50, 0.07)).Shape(Contour.Stroke(0.001, 0.3))
            .Add(Tone.Noise(0.02, dice).LowPass(2500).Shape(Contour.Stroke(0.0005, 0.015)), 0, -14 + 6 * force).Saturate(1.3)
            .Scale(force);

    /// <summary>Large skin drum with a low, friendly boom.</summary>
    public static Wave Boom(double force, Dice dice)
    {
        // Drawn once, so that the sliding sine and the struck partials agree on the pitch.
        double hz = dice.Near(72, 0.02);
        return Tone.Sine(0.9, Contour.Slide(hz * 1.45, hz, 0.06)).Shape(Contour.Stroke(0.002, 0.75))
            .Add(Vibration.Struck(hz, 0.5, new(1.59, -8, 0.3), new(2.14, -12, 0.22), new(2.65, -15, 0.18), new(3.5, -19, 0.12)))
            .Add(Tone.Noise(0.12, dice).LowPass(500 + 900 * force).Shape(Contour.Stroke(0.001, 0.09)), 0, -3).Saturate(1.2)
            .Scale(force);
    }

    public static Wave Tom(double force, Dice dice, double hz) =>
        Tone.Sine(0.45, Contour.Slide(hz * 1.5, hz, 0.05)).Shape(Contour.Stroke(0.001, 0.38))
            .Add(Tone.Noise(0.05, dice).BandPass(hz * 6, 0.8).Shape(Contour.Stroke(0.001, 0.04)), 0, -10).Scale(force);

    public static Wave Snare(double force, Dice dice) =>
        Tone.Sine(0.12, Contour.Slide(dice.Near(240, 0.03), 175, 0.04)).Shape(Contour.Stroke(0.001, 0.1)).Gain(-4)
            .Add(Tone.Noise(0.25, dice).HighPass(1300).LowPass(5500 + 3500 * force)
            .Shape(Contour.Stroke(0.001, 0.11 + 0.09 * force)), 0, -6).Scale(force);

    public static Wave Clap(double force, Dice dice)
    {
        // Three short bursts within 21 ms sound like several hands; the longer tail starts at 29
        // ms and ends at 229 ms, inside the 250 ms wave.
        Wave clap = new(0.25);
        foreach (double at in (ReadOnlySpan<double>)[0, 0.011, 0.021]) clap.Add(Tone.Noise(0.03, dice)
            .Shape(Contour.Stroke(0.001, 0.02)), at, -3);
        return clap.Add(Tone.Noise(0.2, dice).Shape(Contour.Stroke(0.002, 0.14)), 0.029).BandPass(dice.Near(1500), 0.9)
            .Scale(force);
    }

    public static Wave Block(double force, Dice dice, double hz = 880) =>
        Vibration.Struck(dice.Near(hz, 0.01), 0.15, new(1, 0, 0.09), new(1.51, -7, 0.06), new(2.6, -14, 0.03))
            .Shape(Contour.Stroke(0.0008, 0.14)).Scale(force);

    /// <summary>
    /// A softer stroke rises more slowly: 18 ms at force 1, 24 ms at 0.5. Even at force 0 the swell
    /// ends after 85 ms, before the 90 ms of noise run out.
    /// </summary>
    public static Wave Shaker(double force, Dice dice) =>
        Tone.Noise(0.09, dice).BandPass(dice.Near(6800), 0.9).Shape(Contour.Swell(0.018 + 0.012 * (1 - force), 0.055))
            .Scale(force);

    /// <summary>
    /// Force stretches the decay from 0.7 to 1.3 times the length, which stays below the 1.5
    /// lengths of noise.
    /// </summary>
    public static Wave Hat(double force, Dice dice, double length = 0.05) =>
        Tone.Noise(length * 1.5, dice).Add(Vibration.Struck(dice.Near(3900, 0.01), length, new(1, -14, length),
            new(1.34, -14, length), new(1.83, -14, length)))
            .HighPass(6200).Shape(Contour.Stroke(0.0008, length * (0.7 + 0.6 * force))).Scale(force);

    public static Wave Tambourine(double force, Dice dice)
    {
        Wave jingle = new(0.22);
        foreach (double hz in (ReadOnlySpan<double>)[5100, 6350, 7400, 8800, 10300]) jingle
            .Add(Vibration.Struck(dice.Near(hz, 0.01), 0.2, new Partial(1, -15, 0.16)));
        return jingle.Add(Tone.Noise(0.12, dice).HighPass(5000).Shape(Contour.Stroke(0.002, 0.1)), 0, -6)
            .Shape(Contour.Stroke(0.002, 0.2)).Scale(force);
    }

    public static Wave Crash(double force, Dice dice)
    {
        Wave crash = Tone.Noise(2.4, dice).HighPass(2600).LowPass(Contour.Slide(13000, 4500, 1.5))
            .Shape(Contour.Stroke(0.002, 2.0)).Gain(-6);
        // The uneven ratio 1.217 gives 13 partials from 820 Hz to about 8660 Hz, each shifted by
        // up to 3 percent, so they blur into metal and not into a chord.
        for (double hz = 820.0; hz < 9000; hz *= 1.217) crash.Add(Vibration.Struck(dice.Near(hz, 0.03), 1.8,
            new Partial(1, -27, 1.7)));
        // The release starts at 1.8 s and reaches zero at 2.4 s, just where the noise ends, so
        // there is no click.
        return crash.Shape(Contour.Held(0.001, 1.8, 0.6)).Scale(force);
    }
}
