/*
 * Mixes the everyday noises of the fight: footsteps, swings, hits by kind of weapon, and shots.
 * Weapons lists them for the class's All property; World gives each its room and marks it as in
 * the world. A swing or shot has two parts, a quiet preparation from Cloth, Draw, Charge or a
 * similar noise, and a louder release added at a delay. Those three helpers are also used by the
 * skills and trades lists, so altering one changes sounds there too. Every piece here asks for 3
 * or 4 takes, and most vary through dice.Near or dice.Pick.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

public static partial class BattleSounds
{
    /// <summary>
    /// The last delay in a swing or shot is the moment of release, and the whole release is one
    /// nested wave, so this one number moves it. In shot-bow Draw lasts 0.55, the string sounds at
    /// 0.57 and its air at 0.582. In shot-base the charge lasts 0.42 but the release starts at
    /// 0.36, so they overlap; its boom is then heard at 0.46. Lengthen a preparation without its
    /// delay and it runs on under the release. In shot-cannon Gain(-8) follows Saturate, so it
    /// lowers the boom without changing how hard it is driven.
    /// </summary>
    private static IEnumerable<SoundPiece> Weapons =>
    [
        World("step-grass", SoundLevel.Trace, 4, dice => Air(0.11, 1500, 700, 0.9, dice).Gain(-6)
            .Add(Thud(0.06, 130, dice), 0, -8)
            .Add(Tone.Crackle(0.1, 260, dice).BandPass(3200, 0.8).Shape(Contour.Swell(0.02, 0.08)), 0.005, -4)),
        World("step-stone", SoundLevel.Trace, 4, dice => Thud(0.05, 170, dice).Add(Knock(dice.Near(950, 0.1), dice), 0, -7)
            .Add(Air(0.05, 2600, 1500, 0.9, dice), 0.008, -16)),
        World("swing-light", SoundLevel.Normal - 4, 3, dice => Cloth(0.3, dice)
            .Add(Air(dice.Near(0.2, 0.1), 700, 2900, 1.7, dice).Add(Air(0.15, 2400, 5200, 3, dice), 0.03, -9), 0.3)),
        World("swing-heavy", SoundLevel.Normal - 2, 3, dice => Cloth(0.34, dice)
            .Add(Air(dice.Near(0.32, 0.1), 240, 1100, 1.5, dice).Add(Air(0.26, 900, 2000, 2.5, dice), 0.04, -8), 0.32)),
        World("hit-blade", SoundLevel.Normal, 4, dice => Thud(0.12, 150, dice).Gain(-5)
            .Add(Steel(dice.Near(1480, 0.08), 0.28, dice), 0.002, -5)
            .Add(Snap(0.06, 2600, dice))),
        World("hit-blunt", SoundLevel.Normal, 4, dice => Thud(0.2, 95, dice).Gain(-2).Add(Knock(dice.Near(330, 0.08), dice))
            .Add(Snap(0.08, 1100, dice), 0, 1)),
        World("hit-claw", SoundLevel.Normal, 4, dice => Snap(0.05, dice.Near(4200, 0.15), dice).Add(Snap(0.06, dice.Near(2900, 0.15), dice), 0.06)
            .Add(Air(0.12, 2600, 6500, 1.6, dice), 0.02, -4).Add(Thud(0.07, 210, dice), 0.06, -10)),
        World("hit-arrow", SoundLevel.Normal, 4, dice => Knock(dice.Near(540, 0.08), dice).Add(Thud(0.08, 170, dice), 0, -2)
            .Add(Wobble(dice.Near(210, 0.05), 0.2), 0.01, -14).Add(Snap(0.03, 3000, dice), 0, -7)),
        World("hit-magic", SoundLevel.Normal, 4, dice => Thud(0.12, 140, dice).Gain(-4)
            .Add(Spark(dice.Near(1175, 0.03), 0.3), 0, -3)
            .Add(Spark(dice.Near(1760, 0.03), 0.3), 0.03, -7).Add(Snap(0.09, 2200, dice), 0, -9)),
        World("hit-light", SoundLevel.Normal, 4, dice => Thud(0.08, 200, dice).Gain(-4)
            .Add(Run(Bells, dice.Pick("A6 D7", "B6 F#7", "F#6 D7", "A6 E7"), 0.035, 0.1, dice, 0.7).Shape(Contour.Stroke(0.001, 0.6)))
            .Add(Snap(0.03, 3200, dice), 0, -1).Add(Air(0.2, 2400, 6500, 1.6, dice), 0, -9)),
        World("hit-stone", SoundLevel.Normal, 3, dice => Thud(0.16, 110, dice).Add(Knock(dice.Near(420, 0.1), dice), 0, -3)
            .Add(Stones(7, 0.25, dice), 0.02, -9)),

        World("shot-bow", SoundLevel.Normal - 2, 4, dice => Draw(0.55, dice)
            .Add(Vibration.String(dice.Near(196, 0.04), 0.25, 0.22, 0.6, dice).Shape(Contour.Held(0.001, 0.1, 0.14))
            .Add(Air(0.2, 1500, 4200, 2, dice), 0.012, -3), 0.57)),
        World("shot-magic", SoundLevel.Normal - 2, 4, dice => Charge(0.6, dice)
            .Add(Rise(dice.Near(440, 0.1), dice.Near(1320, 0.12), dice.Near(0.16, 0.2)).Add(Air(0.24, 900, dice.Near(3600, 0.2), 2, dice), 0, -8)
            .Add(Spark(dice.Near(1760, 0.12), 0.25), 0.07, -8), 0.58)),
        World("shot-light", SoundLevel.Normal - 3, 4, dice => Charge(0.6, dice)
            .Add(Run(Bells, dice.Pick("A5 E6", "B5 F#6", "F#5 D6", "A5 D6"), 0.04, 0.15, dice, 0.5)
            .Shape(Contour.Held(0.001, 0.2, 0.3))
            .Add(Air(0.2, 1600, 4800, 2, dice), 0, -13), 0.6)),
        World("shot-fire", SoundLevel.Normal + 2, 3, dice => Cloth(0.25, dice)
            .Add(Air(0.4, 380, 1500, 1, dice).Add(Thud(0.12, 120, dice), 0, -6).Add(Embers(0.4, dice), 0.04, -4), 0.22)),
        World("shot-tower", SoundLevel.Normal + 1, 3, dice => Charge(0.42, dice)
            .Add(Rise(dice.Near(294), dice.Near(880), 0.07)
            .Add(Fall(dice.Near(1175), dice.Near(392), dice.Near(0.22, 0.1)), 0.06, -2)
            .Add(Thud(0.14, 105, dice), 0.05).Add(Spark(dice.Near(1175, 0.02), 0.4), 0.06, -8), 0.4)),
        World("shot-base", SoundLevel.Strong, 3, dice => Charge(0.42, dice)
            .Add(Rise(dice.Near(196), dice.Near(587), 0.12)
            .Add(Fall(dice.Near(784), dice.Near(220), dice.Near(0.35, 0.1)), 0.11)
            .Add(Drums.Boom(0.9, dice), 0.1, -4).Add(Spark(587, 0.6), 0.11, -6), 0.36), _wide),
        World("shot-cannon", SoundLevel.Normal, 3, dice => Air(0.45, 2400, 5600, 1.2, dice).Gain(-18)
            .Add(Drums.Boom(1, dice).Saturate(2).Gain(-8).Add(Thud(0.22, 135, dice), 0, -2).Add(Snap(0.16, 700, dice), 0, 1)
            .Add(Air(0.5, 1200, 300, 0.9, dice), 0.02, -2), 0.46), _wide),
        World("shot-turret", SoundLevel.Normal, 4, dice => Repeat(3, 0.09, _ => Knock(dice.Near(900, 0.15), dice)).Gain(-14)
            .Add(Thud(0.09, dice.Near(160, 0.12), dice).Add(Knock(dice.Near(700, 0.18), dice), 0, -5)
            .Add(Knock(dice.Near(640, 0.18), dice), dice.Near(0.07, 0.3), -6)
            .Add(Air(0.15, 2400, 900, 1.4, dice), 0.01, -9), 0.36)),
        World("shot-spit", SoundLevel.Normal - 1, 3, dice => Cloth(0.4, dice)
            .Add(Rise(dice.Near(180, 0.08), dice.Near(620, 0.08), 0.06).Add(Fall(500, 260, 0.1), 0.06, -4)
            .Add(Air(0.16, 800, 1800, 1.3, dice), 0.02, -8), 0.4)),
    ];

    /// <summary>A bowstring is drawn and creaks.</summary>
    private static Wave Draw(double seconds, Dice dice) =>
        Tone.Crackle(seconds, Contour.Through((0, 50), (seconds, 220)), dice).BandPass(Contour.Slide(700, 1300, seconds), 4)
            .Shape(Contour.Swell(seconds * 0.8, seconds * 0.2)).Gain(-2);

    /// <summary>Light gathers.</summary>
    private static Wave Charge(double seconds, Dice dice) =>
        Air(seconds, 500, 2600, 3, dice).Gain(-14).Add(Rise(220, 440, seconds * 0.75), 0, -17);

    /// <summary>
    /// The rustle of an arm drawn back. It is kept 20 below the plain Air so that the release after
    /// it stands out. Callers choose a length close to the delay of their release, such as 0.3 for
    /// both in swing-light; in shot-match it ends at 0.35, before the flare at 0.42.
    /// </summary>
    private static Wave Cloth(double seconds, Dice dice) => Air(seconds, 900, 500, 1, dice).Gain(-20);
}
