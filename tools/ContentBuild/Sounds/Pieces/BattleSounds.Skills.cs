/*
 * Mixes the sounds of hero skills, from whirl and dash to meteor and totem. Skills lists them for
 * the class's All property, and World turns each into a SoundPiece with one channel and a room.
 * Most are short chains of noises and instruments written in place; Meteor is a method because its
 * layers share one moment of impact. Pierce and volley open with Draw and Charge, which the weapon
 * shots also use, so a change to either helper is heard in both lists.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

public static partial class BattleSounds
{
    /// <summary>
    /// Brackets decide what a delay or a gain applies to. In pierce the string, air and rising tone
    /// form one wave added at 0.26, just after the 0.25 of Draw, so the air's own 0.02 puts it at
    /// 0.28. In hook-throw each link gets a random gain, then Gain(-12) lowers the whole chain
    /// before the air is added, leaving the air at its own level. Totem's chord and boom come at
    /// 0.33, which is three knocks of 0.11; a new count or gap moves that point.
    /// </summary>
    private static IEnumerable<SoundPiece> Skills =>
    [
        World("whirl", SoundLevel.Strong, 1, dice => Repeat(3, 0.13, i => Air(0.24, 420 + 80 * i, 1700 + 250 * i, 1.6, dice))
            .Add(Steel(1175, 0.5, dice), 0.26, -16).Add(Thud(0.25, 85, dice), 0.3, -4)),
        World("pierce", SoundLevel.Strong, 1, dice => Draw(0.25, dice)
            .Add(Vibration.String(147, 0.3, 0.35, 0.7, dice).Shape(Contour.Held(0.002, 0.12, 0.17))
            .Add(Air(0.5, 900, 5200, 2.2, dice), 0.02)
            .Add(Rise(587, 1760, 0.25), 0.02, -13), 0.26)),
        World("burst", SoundLevel.Strong, 2, dice => Thud(0.4, 80, dice).Gain(-4).Add(Snap(0.24, 900, dice), 0, 1)
            .Add(Air(0.7, 1800, 320, 0.8, dice), 0.01).Add(Embers(0.8, dice), 0.08, -6), _wide),
        World("fire", SoundLevel.Normal - 2, 2, dice => Air(1.1, 420, 300, 0.7, dice).Add(Embers(1.1, dice), 0, 1)),
        World("meteor", SoundLevel.Grand, 1, Meteor, _wide),
        World("blades", SoundLevel.Normal, 1, dice => Repeat(6, 0.15, i => Air(0.2, 900, 2600, 2.2, dice)
            .Add(Steel(dice.Near(1760, 0.02), 0.16, dice), 0.05, -20).Gain(-0.8 * i))),
        World("volley", SoundLevel.Normal + 1, 1, dice => Charge(0.2, dice)
            .Add(Repeat(5, 0.12, i => Rise(440 + 60 * i, 1175 + 90 * i, 0.1).Add(Air(0.16, 1200, 3800, 2, dice), 0, -7)),
            0.18)),
        World("dash", SoundLevel.Normal + 2, 2, dice => Air(0.42, 300, 1900, 1.2, dice)
            .Add(Repeat(3, 0.07, _ => Thud(0.06, 120, dice)), 0, -9)),
        World("leap", SoundLevel.Normal + 2, 2, dice => Rise(220, 1175, 0.14).Gain(-6).Add(Air(0.16, 800, 4200, 1.6, dice))
            .Add(Air(0.18, 3600, 600, 1.6, dice), 0.16).Add(Thud(0.1, 140, dice), 0.27, -3)),
        World("hook-throw", SoundLevel.Normal + 1, 1, dice =>
            Repeat(9, 0.045, _ => Steel(dice.Near(2350, 0.12), 0.07, dice).Gain(2 * dice.Next()))
            .Gain(-12).Add(Air(0.5, 400, 1500, 1.4, dice))),
        World("hook-catch", SoundLevel.Strong, 1, dice => Steel(880, 0.4, dice).Gain(-6).Add(Thud(0.15, 120, dice))
            .Add(Repeat(8, 0.04, _ => Steel(dice.Near(2090, 0.12), 0.06, dice)), 0.08, -15)
            .Add(Air(0.45, 1600, 380, 1.4, dice), 0.06, -4)),
        World("pulse", SoundLevel.Strong, 1, dice => Fall(392, 110, 0.3).Gain(-3).Add(Air(0.6, 300, 2400, 1, dice), 0, -2)
            .Add(Run(Bells, "D5+A5+D6", 0, 0.4, dice), 0.05, -8), _wide),
        World("field", SoundLevel.Normal + 1, 1, dice => Run(Strings, "D4+A4+D5+F#5", 0, 0.7, dice, 0.5)
            .Add(Run(Kalimba, "D5 F#5 A5 D6", 0.09, 0.4, dice, 0.5), 0.05, -4), _wide),
        World("totem", SoundLevel.Strong, 1, dice => Repeat(3, 0.11, i => Knock(247 + 40 * i, dice)
            .Add(Thud(0.12, 110, dice), 0, -2))
            .Add(Run(Marimba, "B4+F#5", 0, 0.3, dice), 0.33, -4).Add(Drums.Boom(0.8, dice), 0.33, -2)),
    ];

    /// <summary>It whistles down, strikes and leaves embers.</summary>
    private static Wave Meteor(Dice dice)
    {
        // Both the length of the fall and the delay of the blow, so the whistle ends exactly where
        // the impact starts; change the timing here and the layers move together.
        const double strike = 1.0;
        // Whistle and air swell to full strength at the strike. Gain(-12) stands before the first
        // Add and so lowers only the whistle. Thuds, snap and blast share the strike's delay,
        // while stones follow 0.05 and embers 0.1 later, as debris after the blow.
        return Fall(1760, 330, strike).Shape(Contour.Through((0, 0.1), (strike, 1))).Gain(-12)
            .Add(Air(strike, 500, 2200, 1.1, dice).Shape(Contour.Through((0, 0.2), (strike, 1))), 0, -6)
            .Add(Thud(0.6, 62, dice), strike, -5).Add(Thud(0.3, 140, dice), strike).Add(Snap(0.3, 700, dice), strike, 4)
            .Add(Air(0.9, 1800, 260, 0.8, dice), strike, 2)
            .Add(Stones(16, 0.6, dice), strike + 0.05, -7).Add(Embers(0.9, dice), strike + 0.1);
    }
}
