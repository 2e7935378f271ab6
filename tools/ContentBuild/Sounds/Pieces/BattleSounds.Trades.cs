/*
 * Mixes the blows, shots and skills of heroes who fight with the tools of a trade, such as paper,
 * a kite, needles or drums. Trades lists them for the class's All property, and World makes the
 * SoundPieces. Hits and shots ask for 4 takes and lean on dice.Near and dice.Pick to vary, while
 * the skills among them, such as cleave, frost and bell, have one. Flutter and Snips serve paper
 * and kite; Cloth and Charge are shared with the weapons, so changing those reaches further than
 * this list.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

/// <summary>Heroes who fight with what their trade gives them: each is known by his blow.</summary>
public static partial class BattleSounds
{
    /// <summary>
    /// The shots have a quiet lead-in and then a release at a fixed delay: 0.56 for paper, 0.45 for
    /// the kite, 0.57 for the needle. The match flares at 0.42 and lets go at 0.56. Layers of one
    /// event repeat its delay, as with the second nut, whose knock and thud both stand at 0.075, so
    /// move them as a pair. In hit-vane the rattle is a loudness of 0.65 ± 0.35, which swings
    /// between 0.3 and 1 at 24 times a second. In bell the Shape comes before the thud is added, so
    /// it cuts off both bell layers but not the thud.
    /// </summary>
    private static IEnumerable<SoundPiece> Trades =>
    [
        // A weathercock of tin: it rattles on its rod.
        World("hit-vane", SoundLevel.Normal, 4, dice => Thud(0.1, 170, dice).Gain(-6)
            .Add(Vibration.Struck(dice.Near(587, 0.02), 0.45, new(1, -1, 0.24), new(2.32, -3, 0.3), new(3.05, -6, 0.2), new(4.6, -8, 0.12))
                .Shape(new Contour(t => 0.65 + 0.35 * Math.Sin(Math.Tau * 24 * t))))
            .Add(Repeat(3, 0.05, _ => Steel(dice.Near(1950, 0.1), 0.05, dice)), 0.04, -10)),
        World("cleave", SoundLevel.Strong, 1, dice => Air(0.34, 260, 1700, 1.3, dice).Add(Air(0.24, 1200, 4200, 2.4, dice), 0.08, -8)
            .Add(Vibration.Struck(440, 0.7, new(1, 0, 0.5), new(2.32, -3, 0.45), new(3.05, -7, 0.3)), 0.28, -6).Add(Thud(0.25, 90, dice), 0.28)),

        // Cut paper: it flutters away and slaps.
        World("shot-paper", SoundLevel.Normal - 2, 4, dice => Snips(0.5, dice)
            .Add(Flutter(dice.Near(0.35, 0.2), 2400, dice.Near(4200, 0.15), dice.Near(34, 0.15), dice), 0.56)),
        World("hit-paper", SoundLevel.Normal, 4, dice => Snap(0.07, 1700, dice).Add(Snap(0.05, 3800, dice), 0.012, -4)
            .Add(Flutter(0.24, 3600, 1800, 30, dice), 0.04, -6).Add(Thud(0.05, 240, dice), 0, -9)),
        World("frost", SoundLevel.Strong, 1, dice => Air(0.7, 5200, 1400, 1.3, dice).Gain(-8)
            .Add(Run(Glass, "D7 A6 F#6 D6 A5", 0.045, 0.35, dice, 0.6), 0.22).Add(Tone.Crackle(0.6, 120, dice).BandPass(4800, 1.4).Gain(4), 0.24, -6)),

        // A kite dives on its line.
        World("shot-kite", SoundLevel.Normal - 2, 4, dice => Vibration.String(dice.Near(110, 0.1), 0.6, 1.5, 0.3, dice).Shape(Contour.Swell(0.4, 0.2)).Gain(-10)
            .Add(Flutter(dice.Near(0.5, 0.15), 500, 2000, dice.Near(15, 0.15), dice), 0.45)),
        World("hit-kite", SoundLevel.Normal, 4, dice => Thud(0.14, 140, dice).Gain(-2)
            .Add(Repeat(4, 0.042, i => Snap(0.035, 900 - 90 * i, dice).Gain(-1.5 * i)), 0.01)),
        World("star", SoundLevel.Strong, 1, dice => Charge(0.22, dice).Add(Rise(440, 1760, 0.3), 0.2, -4)
            .Add(Run(Bells, "D6 F#6 A6 D7 F#7", 0.06, 0.3, dice, 0.6), 0.24).Add(Air(0.5, 900, 5200, 1.8, dice), 0.2, -6)),

        // Two nuts, left and right.
        World("hit-nut", SoundLevel.Normal, 4, dice => Knock(dice.Near(1175, 0.12), dice).Add(Knock(dice.Near(880, 0.12), dice), 0.075)
            .Add(Thud(0.05, dice.Near(260, 0.1), dice), 0, -7).Add(Thud(0.05, dice.Near(220, 0.1), dice), 0.075, -7)),

        // A shepherd's crook with a bell on it.
        World("hit-crook", SoundLevel.Normal, 4, dice => Knock(dice.Near(294, 0.03), dice).Add(Thud(0.12, 120, dice), 0, -3)
            .Add(Run(Bells, dice.Pick("A5", "B5", "F#5", "D6"), 0, 0.1, dice, 0.6).Shape(Contour.Stroke(0.002, 0.8)), 0.02, -2)),
        World("bell", SoundLevel.Strong, 1, dice => Run(Bells, "D5+A5+D6", 0, 0.7, dice, 0.9).Add(Run(Bells, "D4", 0, 0.7, dice, 0.9), 0, -2)
            .Shape(Contour.Held(0.002, 0.55, 0.06)).Add(Thud(0.2, 110, dice), 0, -6), _wide),

        // A match is struck, and bites.
        World("shot-match", SoundLevel.Normal - 2, 4, dice => Cloth(0.35, dice)
            .Add(Tone.Noise(0.16, dice).BandPass(Contour.Slide(2600, 5200, 0.14), 1.6).Shape(Contour.Swell(0.1, 0.05)
                * new Contour(t => 0.6 + 0.4 * Math.Sin(Math.Tau * 90 * t))), 0.42)
            .Add(Air(0.3, 700, 2400, 0.9, dice), 0.56, -2).Add(Embers(0.3, dice), 0.58, -5)),
        World("hit-match", SoundLevel.Normal, 4, dice => Snap(0.06, 800, dice).Gain(5).Add(Air(dice.Near(0.3, 0.2), 5200, 2600, 1, dice), 0, -4)
            .Add(Embers(0.4, dice), 0.01)),

        // Needles click, and one flies.
        World("shot-needle", SoundLevel.Normal - 2, 4, dice => Repeat(4, 0.12, _ => Steel(dice.Near(2350, 0.15), 0.06, dice)).Gain(-15)
            .Add(Air(dice.Near(0.16, 0.2), 3200, dice.Near(7600, 0.15), 3, dice), 0.57).Add(Steel(dice.Near(3136, 0.1), 0.14, dice), 0.57, -5)),
        World("hit-needle", SoundLevel.Normal, 4, dice => Steel(dice.Near(3520, 0.08), 0.22, dice)
            .Add(Steel(dice.Near(2960, 0.08), 0.18, dice), dice.Near(0.04, 0.4), -4).Add(Thud(0.05, 300, dice), 0, -12)),
        World("crossbow", SoundLevel.Strong, 1, dice => Repeat(5, 0.045, i => Knock(700 + 60 * i, dice)).Gain(-15)
            .Add(Vibration.String(98, 0.4, 0.3, 0.9, dice).Shape(Contour.Held(0.001, 0.12, 0.2)), 0.27, 2).Add(Thud(0.2, 100, dice), 0.27)
            .Add(Air(0.45, 900, 5600, 1.8, dice), 0.28, -2)),

        // Drumsticks.
        World("hit-drum", SoundLevel.Normal, 4, dice => Drums.Tom(1, dice, dice.Near(87, 0.08)).Add(Drums.Tom(0.8, dice, dice.Near(131, 0.1)), 0, -6)
            .Add(Snap(0.02, dice.Near(1600, 0.3), dice), 0, -7)),
        World("drums", SoundLevel.Strong, 1, dice => Repeat(2, 0.3, i => Drums.Boom(1, dice).Add(Drums.Tom(1, dice, 98 + 33 * i), 0, -3)
            .Add(Snap(0.03, 1600, dice), 0, -8)), _wide),
    ];

    /// <summary>
    /// Air whose loudness beats a given number of times a second, not in total: 30 beats over 0.24
    /// seconds give about seven flaps. The sine is moved into 0 to 1 and then squared, so its
    /// middle value of 0.5 becomes 0.25; the loud peaks get narrower and the gaps wider, which
    /// sounds like separate flaps rather than a smooth tremolo. Without the shift, squaring would
    /// double the rate.
    /// </summary>
    private static Wave Flutter(double seconds, double from, double to, double beats, Dice dice) =>
        Air(seconds, from, to, 1.1, dice).Shape(new Contour(t => Math.Pow(0.5 + 0.5 * Math.Sin(Math.Tau * beats * t), 2)));

    /// <summary>
    /// Three cuts spread over the given time: with 0.5 they start about 0.167 apart, so the last
    /// comes near 0.33 and is over before shot-paper lets go at 0.56. The steel follows each snap
    /// by 0.02, and the closing Gain lowers all three cuts together.
    /// </summary>
    private static Wave Snips(double seconds, Dice dice) =>
        Repeat(3, seconds / 3, _ => Snap(0.02, 4600, dice).Add(Steel(dice.Near(3900, 0.1), 0.05, dice), 0.02, -9)).Gain(-16);
}
