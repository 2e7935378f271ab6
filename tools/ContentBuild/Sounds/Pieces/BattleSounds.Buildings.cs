/*
 * Mixes the sounds of turrets, towers and the base being built or destroyed. Buildings lists them
 * and the class's All property spreads that list in with the others; reading the list only makes
 * recipes, and a wave is mixed when a piece's function is called with a Dice. World adds the name
 * prefix, the room and the in-world mark. Ruin is the shared collapse beneath the tower and the
 * base, so a change to it alters both.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

public static partial class BattleSounds
{
    /// <summary>
    /// Delays follow from the beats before them. In turret-build three blows 0.15 apart fill 0.45,
    /// the quick knocks enter at 0.46, and five of those at 0.035 are done by about 0.64, before
    /// the bells at 0.66. In base-destroyed the glass swells and the tone rises for 0.6, and Ruin
    /// and the falling glass both start at 0.6; move these together or the collapse parts from its
    /// build-up.
    /// </summary>
    private static IEnumerable<SoundPiece> Buildings =>
    [
        World("turret-build", SoundLevel.Strong, 1, dice =>
            Repeat(3, 0.15, i => Knock(390 + 50 * i, dice).Add(Thud(0.07, 150, dice), 0, -3)
            .Add(Steel(1320, 0.1, dice), 0, -18))
            .Add(Repeat(5, 0.035, i => Knock(700 + 60 * i, dice)), 0.46, -9).Add(Run(Bells, "A5+D6", 0, 0.4, dice), 0.66, -5)
            .Add(Thud(0.16, 100, dice), 0.66)),
        World("turret-destroyed", SoundLevel.Strong, 1, dice => Snap(0.1, 1200, dice).Add(Thud(0.3, 85, dice))
            .Add(Stones(14, 0.5, dice), 0.04, -5)
            .Add(Fall(587, 147, 0.35), 0.02, -9), _wide),
        World("tower-destroyed", SoundLevel.Grand, 1, dice => Ruin(dice, 1.5, 34)
            .Add(Run(Glass, "D6 B5 A5 F#5 D5", 0.09, 0.3, dice), 0.08, -7), _wide),
        World("base-destroyed", SoundLevel.Grand + 1, 1, dice => Run(Glass, "D5+A5+D6", 0, 0.6, dice)
            .Shape(Contour.Through((0, 0.2), (0.5, 1), (0.6, 1)))
            .Gain(-9).Add(Rise(110, 880, 0.6), 0, -12)
            .Add(Ruin(dice, 2.4, 60), 0.6).Add(Run(Glass, "A6 F#6 D6 B5 A5 F#5 D5 B4", 0.07, 0.3, dice), 0.6, -6), _wide),
    ];

    /// <summary>A building gives way: a crack, a long fall, stones that come to rest.</summary>
    private static Wave Ruin(Dice dice, double seconds, int stones) =>
        Snap(0.16, 900, dice).Gain(3).Add(Drums.Boom(1, dice).Saturate(2), 0, -7)
            .Add(Drums.Boom(0.8, dice).Saturate(2), 0.22, -8)
            .Add(Thud(0.3, 130, dice), 0.02, -2)
            .Add(Tone.Noise(seconds, dice).LowPass(Contour.Slide(2600, 300, seconds)).HighPass(140)
            .Shape(Contour.Stroke(0.05, seconds * 1.2)), 0.03, -2)
            .Add(Stones(stones, seconds, dice), 0.08);
}
