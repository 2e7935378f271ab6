/*
 * Builds the short sounds of windows and rewards as a list of named pieces, each with a level and
 * a recipe that renders it from a Dice. Most recipes mix a mono Wave out of taps, runs and coins,
 * then turn it into a Stereo through Soft, for a small room, or Gift, for a wide room and a tail
 * of bells. The two plain clicks stay a Wave, while Ready, Box and Newcomer place their own voices
 * from left to right. Apart from the two rooms the recipes share no state, so they can be changed
 * one at a time.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

/// <summary>
/// Windows and rewards: wood for touching, kalimba for answers, bells for gifts. Up means yes or more, down means no or less.
/// </summary>
public static class InterfaceSounds
{
    private static readonly Room _small = new(0.7, 6000, 0.35);
    private static readonly Room _wide = new(1.8, 6000, 0.8);

    /// <summary>
    /// Each read builds a new list, but a sound is made only when its recipe runs. In a run, notes
    /// parted by spaces follow each other by the step, and notes joined by + sound together. A
    /// layer that should land after the run therefore starts at notes times step: in
    /// interface/hero-level six notes at 0.06 lead to 0.36, where horn, bells and dust come in.
    /// Change the step or the number of notes and those offsets must move too.
    /// </summary>
    public static IEnumerable<SoundPiece> All =>
    [
        new("Button_Click", SoundLevel.Small, dice => Touch(dice, 1180)
            .Add(Marimba(Score.Hz("A5"), 0.1, 0.5, dice), 0.002, -4)),
        new("interface/tab", SoundLevel.Small - 3, dice => Touch(dice, 1480)
            .Add(Marimba(Score.Hz("D6"), 0.1, 0.3, dice), 0.002, -8)),
        new("interface/open", SoundLevel.Small, dice => Soft(Run(Kalimba, "D5 A5", 0.055, 0.15, dice, 0.5)
            .Add(Air(0.22, 700, 2600, 1.3, dice), 0, -22))),
        new("close", SoundLevel.Small, dice => Soft(Run(Kalimba, "A5 D5", 0.055, 0.12, dice, 0.4)
            .Add(Air(0.2, 2400, 600, 1.3, dice), 0, -22))),
        new("interface/on", SoundLevel.Small, dice => Soft(Touch(dice, 1300)
            .Add(Run(Marimba, "F#5 B5", 0.05, 0.1, dice, 0.5)))),
        new("interface/off", SoundLevel.Small, dice => Soft(Touch(dice, 1000)
            .Add(Run(Marimba, "B5 F#5", 0.05, 0.1, dice, 0.5)))),
        new("interface/refused", SoundLevel.Small + 2, dice =>
            Soft(Run(Marimba, "E4 D4", 0.11, 0.1, dice, 0.9).Add(Touch(dice, 420))
            .Add(Touch(dice, 380), 0.11))),
        new("interface/notice", SoundLevel.Small + 1, dice => Soft(Run(Kalimba, "A5 E6", 0.09, 0.3, dice, 0.5))),
        new("interface/message", SoundLevel.Small + 2, dice =>
            Soft(Run(Bells, "F#6 D6", 0.1, 0.3, dice, 0.4).Add(Touch(dice, 900), 0, -6))),
        new("interface/count", SoundLevel.Small + 2, dice =>
            Soft(Drums.Block(0.8, dice, 784).Add(Marimba(Score.Hz("D5"), 0.1, 0.6, dice)))),
        new("interface/count-last", SoundLevel.Normal, dice =>
            Soft(Drums.Block(0.9, dice, 1175).Add(Run(Kalimba, "D5+A5+D6", 0, 0.5, dice)))),
        new("interface/ready", SoundLevel.Strong, Ready),
        new("interface/item", SoundLevel.Normal + 1, dice =>
            Gift(Run(Bells, "F#5 A5 D6", 0.075, 0.5, dice, 0.6).Add(Touch(dice, 700)), dice, 0.3)),
        new("interface/claim", SoundLevel.Normal + 2, dice => Gift(Run(Kalimba, "D5 F#5 A5 D6", 0.06, 0.4, dice, 0.7)
            .Add(Run(Bells, "D6+A6", 0, 0.5, dice, 0.5), 0.24, -4), dice, 0.25)),
        new("interface/box", SoundLevel.Strong, Box),
        new("interface/gold", SoundLevel.Normal, dice => Soft(Coins(9, dice))),
        new("interface/gems", SoundLevel.Normal, dice => Gift(Run(Glass, "B5 D6 F#6 A6 D7", 0.055, 0.5, dice), dice, 0.1)),
        new("interface/newcomer", SoundLevel.Grand, Newcomer),
        new("interface/hero-level", SoundLevel.Strong, dice => Gift(
            Run(Kalimba, "D5 E5 F#5 A5 B5 D6", 0.06, 0.3, dice).Add(Run(Horn, "D5+F#5+A5", 0, 0.5, dice), 0.36, -6)
                .Add(Run(Bells, "D6+F#6+A6", 0, 0.8, dice), 0.36, -3), dice, 0.36)),
        new("interface/bought", SoundLevel.Normal - 1, dice =>
            Soft(Coins(4, dice).Add(Run(Kalimba, "A5+D6", 0, 0.4, dice), 0.2, -2))),
        new("interface/worn", SoundLevel.Normal - 2, dice =>
            Soft(Air(0.18, 500, 1900, 1.3, dice).Gain(-14).Add(Touch(dice, 620), 0.1)
            .Add(Run(Kalimba, "E5 A5", 0.07, 0.3, dice, 0.5), 0.11, -3))),
    ];

    /// <summary>
    /// A knock at hz with a 12 ms tick of noise on its front. The tick is filtered around 2.2 times
    /// hz, so it follows the knock: 1180 gives 2596 Hz.
    /// </summary>
    private static Wave Touch(Dice dice, double hz) => Drums.Block(0.8, dice, hz)
        .Add(Tone.Noise(0.012, dice).BandPass(hz * 2.2, 1).Shape(Contour.Stroke(0.0008, 0.01)), 0, -10);

    private static Wave Coins(int count, Dice dice)
    {
        Wave coins = new(0.5);
        for (int i = 0; i < count; i++)
        {
            // Even coins ring near 2794 Hz and odd ones near 3520, each set a little off by the
            // dice, so that it doesn't sound like one coin repeated.
            double hz = dice.Near(i % 2 == 0 ? 2794 : 3520, 0.05);
            // The upper partials are no whole multiples of hz, which makes the ring metallic. The
            // dice scale the start instead of shifting it: the first coin falls exactly at 0 and
            // the spread grows with i, around 0.36 for the ninth.
            coins.Add(Vibration.Struck(hz, 0.35, new(1, 0, 0.22), new(1.49, -3, 0.3), new(2.32, -8, 0.16), new(3.1, -12, 0.1)),
                0.045 * i * dice.Near(1, 0.2), -3 * (1 + dice.Next()));
        }
        return coins;
    }

    private static Stereo Soft(Wave sound) => new Stereo().Add(sound).In(_small, -12);

    /// <summary>Dust of high bells falls left and right of the sound.</summary>
    private static Stereo Gift(Wave sound, Dice dice, double dustAt)
    {
        string[] dust = ["D7", "A6", "B6", "F#7", "E7", "D7", "A7"];
        // Only the sound is chorused. The dust comes in after that step and stays plain, and the
        // room is put on last so that it holds both.
        Stereo mix = new Stereo().Add(sound.Chorused());
        // Each bell is one level lower than the one before and on the other side. With dustAt at
        // 0.3 the seven start from about 0.3 to about 0.66 and sink from -15 to -21.
        for (int i = 0; i < dust.Length; i++) mix.Add(Bells(Score.Hz(dust[i]), 0.1, 0.3, dice),
            dustAt + 0.06 * i + 0.02 * dice.Next(), -15 - i, i % 2 == 0 ? -0.7 : 0.7);
        return mix.In(_wide, -9);
    }

    /// <summary>
    /// The two horn notes take 0.14 each, so the chord, the second boom and the bells at 0.28 land
    /// as the third step of the call.
    /// </summary>
    private static Stereo Ready(Dice dice) => new Stereo()
        .Add(Run(Horn, "D4 A4", 0.14, 0.12, dice, 0.8), 0, -2, -0.2)
        .Add(Run(Horn, "F#4+A4+D5", 0, 0.6, dice, 0.8), 0.28, -4, 0.1)
        .Add(Drums.Boom(0.9, dice), 0, -7).Add(Drums.Boom(1, dice), 0.28, -6)
        .Add(Run(Bells, "D6+A6", 0, 0.6, dice), 0.28, -8, 0.3).In(_wide, -8);

    /// <summary>It rattles, the lid jumps, light comes out.</summary>
    private static Stereo Box(Dice dice)
    {
        // This mix gets no room of its own. Only the Gift at the end brings one, so the rattle and
        // the lid stay close.
        Stereo mix = new();
        // Knocks 0.085 apart grow from 0.5 to 0.9 in force and climb from 330 to 430 Hz. The last
        // falls at 0.34, which leaves a gap before the lid at 0.48.
        for (int i = 0; i < 5; i++) mix.Add(Drums.Block(0.5 + 0.1 * i, dice, 330 + 25 * i), 0.085 * i, -3,
            i % 2 == 0 ? -0.2 : 0.2);
        // The air starts at 0.46, just ahead of lid and clap. The gift's dust waits 0.2 inside a
        // sound that itself starts at 0.5, so the first small bell falls at about 0.7.
        return mix.Add(Tone.Sine(0.2, Contour.Slide(180, 520, 0.09)).Shape(Contour.Stroke(0.002, 0.16)), 0.48, -3)
            .Add(Drums.Clap(0.7, dice), 0.48, -8)
            .Add(Air(0.9, 900, 7000, 1.3, dice), 0.46, -14).Add(Gift(Run(Glass, "D5 A5 D6 F#6 A6 D7", 0.05, 0.5, dice)
            .Add(Run(Strings, "D5+F#5+A5", 0, 0.7, dice), 0, -9), dice, 0.2), 0.5, -2);
    }

    /// <summary>The theme's first bar, then everybody bows.</summary>
    private static Stereo Newcomer(Dice dice)
    {
        List<Chord> chords = Score.Chords("D | D |");
        List<Note> theme = Score.Melody("D5:3 E5:1 F#5:2 A5:2 | D6:8 |", force: 0.8);
        // A bar counts eight, so the strokes at 8 meet the D6 that opens the second bar. The high
        // bells wait one eighth more and climb over that held note.
        return new Band("newcomer", 168).Play(Horn, Score.Melody("D4:3 E4:1 F#4:2 A4:2 | D5:8 |", force: 0.8), 0, -0.1, -7)
            .Play(Bells, theme, -6, 0.3, -5)
            .Play(Strings, Score.Held(chords, Score.Voices(chords, 4, 57, 76), 0.6), -8, 0.2, -6)
            .Play(Bells, Score.Melody("r:8 | r:1 F#6:1 A6:1 D7:1 F#7:4 |"), -9, -0.4, -4)
            .Beat(Drums.Boom, [(0, 0.7), (8, 1)], -8).Beat(Drums.Crash, [(8, 0.9)], -9, 0.2).Finish(_wide);
    }
}
