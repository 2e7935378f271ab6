/*
 * Mixes the sounds for what befalls a hero: protection, healing, hindrance, death and return. Each
 * entry of Fates gives World a name, a loudness, a number of takes and a function from Dice to
 * Wave, and World turns them into a SoundPiece. Only return and portal pass _wide; the others
 * leave the room out, and World then uses _field with -15 instead of -10. Portal has its own
 * method because its filter needs a named contour.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

/// <summary>What happens to a hero.</summary>
public static partial class BattleSounds
{
    /// <summary>
    /// Contours of time make the wobbles. Stun multiplies its sliding pitch by 1 ± 0.09 nine times
    /// a second, so around 440 it swings between about 400 and 480. Slow does the same to loudness,
    /// 0.7 ± 0.3, which stays between 0.4 and 1 and so never falls silent. The tunes offered to
    /// dice.Pick in one piece have equally many notes, which keeps the layers added at fixed delays
    /// in step.
    /// </summary>
    private static IEnumerable<SoundPiece> Fates =>
    [
        World("shield", SoundLevel.Normal, 1, dice => Run(Glass, "D5 A5 D6", 0.04, 0.4, dice)
            .Add(Air(0.35, 500, 1800, 1.4, dice), 0, -13)),
        World("shield-break", SoundLevel.Normal, 2, dice => Snap(0.05, 3000, dice)
            .Add(Run(Glass, "A6 F#6 D6 B5 A5", 0.028, 0.15, dice), 0, -2)
            .Add(Thud(0.08, 200, dice), 0, -4)),
        World("heal", SoundLevel.Normal + 2, 2, dice => Run(Kalimba, dice.Pick("A4 D5 F#5 A5", "F#4 B4 D5 F#5"), 0.07, 0.4, dice,
            0.5)
            .Add(Run(Ocarina, "D6", 0, 0.35, dice, 0.3), 0.2, -13)),
        World("cleanse", SoundLevel.Normal, 1, dice => Run(Bells, "D6 A6 F#6 D7", 0.05, 0.3, dice, 0.5)
            .Add(Air(0.5, 1200, 6500, 1.6, dice), 0, -12)),
        World("stun", SoundLevel.Normal, 2, dice => Tone.Sine(0.7, Contour.Slide(dice.Near(587), 440, 0.6) * new Contour(t =>
            1 + 0.09 * Math.Sin(Math.Tau * 9 * t))).Shape(Contour.Stroke(0.004, 0.9)).Gain(-5)
            .Add(Run(Bells, dice.Pick("B6 A6 B6 A6", "A6 F#6 A6 F#6"), 0.11, 0.05, dice, 0.3), 0.05, -9)
            .Add(Thud(0.1, 180, dice))),
        World("slow", SoundLevel.Normal - 2, 1, dice => Fall(440, 165, 0.45)
            .Shape(new Contour(t => 0.7 + 0.3 * Math.Sin(Math.Tau * 11 * t)))
            .Add(Air(0.4, 1300, 300, 1.5, dice), 0, -9)),
        World("might", SoundLevel.Normal + 2, 1, dice => Run(Horn, "D4 A4", 0.07, 0.14, dice, 0.9)
            .Add(Air(0.4, 300, 2200, 1.2, dice), 0, -8)),
        World("haste", SoundLevel.Normal - 1, 1, dice => Run(Marimba, "D5 E5 F#5 A5 B5", 0.04, 0.1, dice, 0.6)
            .Add(Air(0.3, 900, 4200, 1.8, dice), 0, -11)),
        World("weaken", SoundLevel.Normal - 2, 1, dice => Run(Marimba, "A4 F#4 E4 D4", 0.055, 0.1, dice, 0.6)
            .Add(Fall(330, 147, 0.3), 0, -8)),
        World("death", SoundLevel.Normal + 1, 1, dice => Run(Kalimba, "F#5 D5 B4 F#4", 0.1, 0.35, dice, 0.6)
            .Add(Thud(0.22, 90, dice), 0.32, -2)
            .Add(Air(0.6, 1500, 300, 1.2, dice), 0.05, -13)),
        World("return", SoundLevel.Normal + 1, 1, dice => Run(Kalimba, "F#4 A4 D5 F#5 A5", 0.08, 0.4, dice, 0.6)
            .Add(Air(0.7, 300, 3200, 1.3, dice), 0, -11).Add(Run(Bells, "D6+A6", 0, 0.6, dice, 0.5), 0.42, -6), _wide),
        World("portal", SoundLevel.Normal + 1, 1, Portal, _wide),
    ];

    /// <summary>
    /// Fits the function type World expects, so the list passes it by name and it runs only when
    /// the piece is made.
    /// </summary>
    private static Wave Portal(Dice dice)
    {
        // The middle of the band climbs from 700 by 500 a second while a sine swings it by 380,
        // 4.5 times a second. Its lowest point is about 403, near t = 0.17 (700 + 83 - 380), so
        // the filter frequency stays well above zero; a wider swing needs that checked again.
        Contour swirl = new(t => 700 + 500 * t + 380 * Math.Sin(Math.Tau * 4.5 * t));
        // The swell's two parts, 0.5 and 0.45, add up to the 0.95 of the noise, so change all
        // three together. The thud at 0.72 falls in the fading part.
        return Tone.Noise(0.95, dice).BandPass(swirl, 4).Shape(Contour.Swell(0.5, 0.45))
            .Add(Run(Glass, "D5 A5 E6 A6", 0.11, 0.3, dice), 0.08, -9).Add(Rise(147, 587, 0.6), 0, -12)
            .Add(Thud(0.15, 130, dice), 0.72, -5);
    }
}
