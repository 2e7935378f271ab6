/*
 * Synthesises single notes, in the form Band.Play asks for. Plucked and struck instruments start
 * from Vibration, blown and bowed ones from Tone oscillators; filters, an outline over time and a
 * gain then finish the sound. Force changes the colour here, not the overall level, because Band
 * adds the difference in level itself. Many notes ring on past the seconds asked for, to leave
 * room for their release. As with the drums, the order of draws from the dice decides the result.
 */
namespace Valley.ContentBuild;

/// <summary>Plays one note; force is 0 to 1.</summary>
public delegate Wave Instrument(double hz, double seconds, double force, Dice dice);

/// <summary>The band of the game: wood, strings, whistles and horns of a friendly little kingdom.</summary>
public static class Instruments
{
    /// <summary>Small gut-stringed lute; also the harp.</summary>
    public static Wave Lute(double hz, double seconds, double force, Dice dice)
    {
        // The third argument falls as the pitch rises: 4 up to 225 Hz, about 2 at 440 Hz, 0.8 from
        // 1125 Hz.
        Wave tone = Vibration.String(hz, seconds + 0.5, Math.Clamp(900 / hz, 0.8, 4), 0.35 + 0.55 * force, dice);
        // Filters work on copies so that the string itself stays whole. The two bands keep their
        // place whatever the note, as the resonances of a wooden body do.
        Wave body = tone.Copy().BandPass(210, 3).Add(tone.Copy().BandPass(430, 4), 0, -3);
        return tone.Add(body, 0, -4).HighPass(hz * 0.6).Shape(Contour.Held(0.0015, seconds + 0.1, 0.4)).Gain(-5);
    }

    /// <summary>Thumb piano: a round tone with a small metal ping.</summary>
    public static Wave Kalimba(double hz, double seconds, double force, Dice dice) =>
        Vibration.Struck(hz, seconds + 1.1, new(1, 0, 1.5), new(2, -18, 0.9), new(3.01, -26 + 8 * force, 0.5),
            new(5.42, -23 + 10 * force, 0.2))
            .Add(Knock(0.012, 900, dice), 0, -20 + 8 * force)
            .Shape(Contour.Held(0.002, seconds + 0.5, 0.6)).Gain(-7);

    /// <summary>
    /// The seconds asked for are ignored: a bar cannot be held, so each note lasts 1 s and fades
    /// over the last 0.2 s. The ground tone's last value shrinks with pitch, from 1.3 below about
    /// 323 Hz to 0.35 from 1200 Hz.
    /// </summary>
    public static Wave Marimba(double hz, double seconds, double force, Dice dice) =>
        Vibration.Struck(hz, 1.0, new(1, 0, Math.Clamp(420 / hz, 0.35, 1.3)), new(3.93, -14 + 8 * force, 0.2),
            new(9.2, -25 + 12 * force, 0.07))
            .Add(Knock(0.01, 1500, dice), 0, -22 + 10 * force)
            .Shape(Contour.Held(0.0015, 0.8, 0.2)).Gain(-5);

    /// <summary>Small bells that sparkle above everything.</summary>
    public static Wave Bells(double hz, double seconds, double force, Dice dice) =>
        Vibration.Struck(hz, 2.2, new(1, 0, 2.1), new(2.0, -20, 1.2), new(2.756, -21 + 6 * force, 0.7),
            new(5.404, -27 + 8 * force, 0.25))
            .Shape(Contour.Held(0.0015, Math.Min(seconds + 0.6, 1.4), 0.7)).Gain(-9);

    /// <summary>Clay whistle: a plain tone with breath and a late vibrato.</summary>
    public static Wave Ocarina(double hz, double seconds, double force, Dice dice)
    {
        // The release below starts at seconds - 0.01 and takes 0.1, so it reaches zero exactly at
        // this length. Change these numbers together, or the note ends in a click.
        double length = seconds + 0.09;
        // The note starts 1.8 percent flat and is in tune after 45 ms; the vibrato waits until
        // 0.28 s, so short notes stay plain.
        Contour pitch = Contour.Through((0, hz * 0.982), (0.045, hz)) * Contour.Vibrato(dice.Near(5.1), 0.006, 0.28);
        Wave tone = Tone.Sine(length, pitch)
            .Add(Tone.Sine(length, pitch * 2), 0, -17 + 6 * force)
            .Add(Tone.Sine(length, pitch * 3), 0, -21 + 7 * force)
            .Add(Tone.Sine(length, pitch * 4), 0, -32 + 9 * force)
            .Add(Tone.Sine(length, pitch * 5), 0, -38 + 10 * force);
        // Breath is strongest at the onset and settles to a quarter of that by 0.2 s.
        Wave breath = Tone.Noise(length, dice).BandPass(hz * 2, 2.5).Shape(Contour.Through((0, 2.2), (0.06, 0.7), (0.2, 0.55)));
        return tone.Add(breath, 0, -24).Shape(Contour.Held(0.035, seconds - 0.01, 0.1)).Shape(Swelling(seconds)).Gain(-8);
    }

    /// <summary>A section of bowed strings.</summary>
    public static Wave Strings(double hz, double seconds, double force, Dice dice) =>
        Bowed(hz, seconds, force, dice, Math.Min(0.22, seconds * 0.35), 0.45);

    /// <summary>The same players with short strokes.</summary>
    public static Wave Spiccato(double hz, double seconds, double force, Dice dice) =>
        Bowed(hz, Math.Min(seconds, 0.12), force, dice, 0.012, 0.12).Shape(Contour.Stroke(0.004, 0.7));

    /// <summary>Round horn: brighter while it swells, like brass does.</summary>
    public static Wave Horn(double hz, double seconds, double force, Dice dice)
    {
        double length = seconds + 0.14;
        Contour pitch = Contour.Through((0, hz * 0.975), (0.05, hz)) * Contour.Vibrato(dice.Near(4.8), 0.005, 0.35);
        // The filter opens with force: 3 times the pitch at 0, 8 times at 1. A 220 Hz note at
        // force 0.5 gets 1210 Hz.
        double open = hz * (3 + 5 * force);
        Contour brightness = Contour.Through((0, hz * 1.2), (0.06, open * 1.25), (0.25, open), (seconds, open * 0.75),
            (length, hz));
        // The two saws lie about 0.3 percent apart and beat slowly, near 0.7 Hz for a 220 Hz note.
        // They share one pitch curve, so the vibrato does not pull them apart.
        return Tone.Saw(length, pitch * 1.0017, 0.3).Add(Tone.Saw(length, pitch * 0.9985, 0.8))
            .Add(Tone.Sine(length, pitch), 0, 1)
            .LowPass(brightness, 0.9).LowPass(brightness * 1.8).HighPass(hz * 0.7)
            .Shape(Contour.Held(0.03, seconds, 0.13)).Shape(Swelling(seconds)).Gain(-12);
    }

    /// <summary>Plucked bass with a warm ground tone.</summary>
    public static Wave Bass(double hz, double seconds, double force, Dice dice) =>
        Vibration.String(hz, seconds + 0.15, 2.6, 0.12 + 0.3 * force, dice).LowPass(900).Gain(-5)
            .Add(Tone.Sine(seconds + 0.15, hz).Shape(Contour.Stroke(0.008, 2.4)), 0, -3)
            .Add(Tone.Sine(seconds + 0.15, hz * 2).Shape(Contour.Stroke(0.006, 1.0)), 0, -15)
            .Shape(Contour.Held(0.004, seconds, 0.13)).Gain(-3);

    /// <summary>Growling bass that pushes a fight forward.</summary>
    public static Wave Drive(double hz, double seconds, double force, Dice dice) =>
        Tone.Saw(seconds + 0.06, hz).Add(Tone.Pulse(seconds + 0.06, hz * 1.003, 0.4), 0, -4)
            .LowPass(Contour.Through((0, 300 + 1100 * force), (0.09, 260 + 300 * force), (0.4, 240)), 1.1)
            .Add(Tone.Sine(seconds + 0.06, hz), 0, 0).Saturate(1.4)
            .Shape(Contour.Held(0.005, seconds * 0.85, 0.05)).Gain(-9);

    /// <summary>
    /// Serves both long and short strokes; the caller's rise and release make the difference. The
    /// wave lasts seconds + release, so the outline reaches zero at its end.
    /// </summary>
    private static Wave Bowed(double hz, double seconds, double force, Dice dice, double rise, double release)
    {
        double length = seconds + release;
        Wave section = new(length);
        foreach (double cents in (ReadOnlySpan<double>)[-9, -3, 4, 10])
        {
            // Four players, each with a vibrato speed and a detuning of his own. 1200 cents are an
            // octave, so 10 cents raise the pitch by about 0.6 percent. The last argument maps the
            // dice from -1..1 to 0..1.
            Contour drift = Contour.Vibrato(dice.Near(4.9, 0.15), 0.003, rise);
            section.Add(Tone.Saw(length, drift * (hz * Math.Pow(2, dice.Near(cents, 0.3) / 1200)), (dice.Next() + 1) / 2));
        }
        // Higher and stronger notes are brighter up to a cap of 6000 Hz: 440 Hz at force 0.5 gives
        // 2556 Hz.
        return section.LowPass(Math.Min(6000, 1500 + hz * (1.4 + 2 * force))).HighPass(Math.Max(150, hz * 0.8))
            .Shape(Contour.Held(rise, seconds, release)).Gain(-15);
    }

    /// <summary>
    /// Notes under 0.4 s stay level, having no time to swell. A 2 s note starts at 0.85, peaks at
    /// 0.8 s and sinks to 0.72.
    /// </summary>
    private static Contour Swelling(double seconds) =>
        seconds < 0.4 ? 1 : Contour.Through((0, 0.85), (seconds * 0.4, 1), (seconds, 0.72));

    /// <summary>
    /// The noise lasts longer than its stroke: for 0.012 s it runs 48 ms while the stroke dies away
    /// in 36 ms.
    /// </summary>
    private static Wave Knock(double seconds, double hz, Dice dice) =>
        Tone.Noise(seconds * 4, dice).BandPass(hz, 1.2).Shape(Contour.Stroke(0.0008, seconds * 3));
}
