/*
 * Mixes the jingles and warnings that tell the player about captures, levels, dangers, towers and
 * kills. Most entries of Messages build one Wave, which Open places in the wide room as Stereo,
 * and Told wraps the result in a SoundPiece. FirstBlood and Kill instead write a score for a Band,
 * whose Finish takes the same room, so they go to Told without Open. Unlike World, Told sets
 * neither Takes nor InWorld, so those keep the defaults of SoundPiece.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Noises;
using static Valley.ContentBuild.Phrase;

namespace Valley.ContentBuild;

/// <summary>What the player is told; it has two channels and no place in the world.</summary>
public static partial class BattleSounds
{
    /// <summary>
    /// A closing chord is delayed by the number of steps before it times their gap: capture-taken
    /// has two chords 0.13 apart and closes at 0.26, tower-lost starts at 0.1 and closes after
    /// three steps of 0.2, at 0.7. Change a gap or a tune and the delays of chord, bells and drums
    /// must follow. The capture notes are numbered from 1, so D4 is capture-1, and replacing 4 by 5
    /// doubles each an octave higher. Kill pieces grow louder by 0.4 a step, from Grand - 1.1 to
    /// Grand + 0.5.
    /// </summary>
    private static IEnumerable<SoundPiece> Messages =>
    [
        .. new[] { "D4", "E4", "F#4", "A4", "B4" }.Select((note, i) => Told($"capture-{i + 1}", SoundLevel.Small + 1, dice =>
            Open(Run(Marimba, note, 0, 0.2, dice, 0.5).Add(Run(Kalimba, note.Replace('4', '5'), 0, 0.2, dice, 0.4), 0, -5)))),
        Told("capture-taken", SoundLevel.Strong + 1, dice => Open(Run(Horn, "A4+D5 D5+F#5", 0.13, 0.12, dice, 0.8)
            .Add(Run(Horn, "D5+F#5+A5", 0, 0.6, dice, 0.8), 0.26)
            .Add(Run(Bells, "D6 F#6 A6", 0.05, 0.4, dice), 0.26, -5).Add(Drums.Boom(1, dice), 0.26, -2))),
        Told("capture-lost", SoundLevel.Strong, dice => Open(Run(Horn, "F#4+B4 E4+A4", 0.16, 0.14, dice, 0.6)
            .Add(Run(Horn, "D4+F#4+B4", 0, 0.5, dice, 0.5), 0.32).Add(Drums.Boom(0.8, dice), 0.32, -3))),
        Told("fight", SoundLevel.Grand, dice => Open(Drums.Boom(1, dice).Add(Drums.Boom(1, dice), 0.16)
            .Add(Run(Horn, "D4+A4+D5", 0, 0.12, dice, 0.9), 0, -5).Add(Run(Horn, "D4+A4+D5+F#5", 0, 0.7, dice, 0.9), 0.16, -3)
            .Add(Drums.Crash(0.8, dice), 0.16, -9))),
        Told("level-up", SoundLevel.Normal + 3, dice => Open(Run(Kalimba, "D5 F#5 A5 D6", 0.055, 0.3, dice, 0.7)
            .Add(Run(Bells, "A5+D6+F#6", 0, 0.6, dice, 0.6), 0.22, -5).Add(Air(0.5, 700, 4200, 1.4, dice), 0, -14))),
        Told("offer", SoundLevel.Normal, dice => Open(Run(Kalimba, "A4 D5 A5", 0.09, 0.3, dice, 0.5)
            .Add(Air(0.4, 800, 2600, 1.4, dice), 0, -16))),
        Told("chosen", SoundLevel.Normal, dice => Open(Run(Kalimba, "D5+A5 F#5+D6", 0.08, 0.35, dice, 0.7)
            .Add(Drums.Block(0.7, dice, 880), 0, -6))),
        Told("cooled-down", SoundLevel.Small, dice => Open(Run(Bells, "A5 D6", 0.045, 0.2, dice, 0.4))),
        Told("picked-up", SoundLevel.Normal - 2, dice => Open(Run(Marimba, "F#5 A5 D6", 0.045, 0.15, dice, 0.6))),
        Told("danger", SoundLevel.Grand, dice => Open(Run(Horn, "B4 F#4 B4 F#4", 0.13, 0.1, dice, 0.9)
            .Add(Run(Bells, "B6 F#6 B6 F#6", 0.13, 0.1, dice, 0.7), 0, -4).Add(Drums.Boom(0.8, dice), 0, -6).Add(Drums.Boom(0.8, dice), 0.26, -6))),
        Told("struck", SoundLevel.Normal + 3, dice => Open(Thud(0.12, 130, dice).Add(Drums.Block(0.8, dice, 330), 0, -5)
            .Add(Run(Marimba, "B3 F#3", 0.035, 0.08, dice, 0.8), 0, -3))),
        Told("alarm", SoundLevel.Strong + 1, dice => Open(Run(Horn, "D4+A4 D4+A4 F4+C5", 0.17, 0.13, dice, 0.9)
            .Add(Run(Bells, "A5 A5 C6", 0.17, 0.1, dice, 0.6), 0, -7).Add(Drums.Boom(0.9, dice), 0, -4).Add(Drums.Boom(0.9, dice), 0.34, -4))),
        Told("tower-lost", SoundLevel.Grand - 2, dice => Open(Drums.Crash(0.7, dice).Add(Drums.Boom(1, dice), 0.05)
            .Add(Run(Horn, "A4+D5 F4+A4 D4+F4", 0.2, 0.2, dice, 0.7), 0.1, -2).Add(Run(Horn, "A3+D4+F4", 0, 0.6, dice, 0.6), 0.7, -4))),
        Told("tower-won", SoundLevel.Grand - 2, dice => Open(Drums.Crash(0.7, dice).Add(Drums.Boom(1, dice), 0.05)
            .Add(Run(Horn, "D4+A4 A4+D5", 0.14, 0.13, dice, 0.8), 0.1, -2).Add(Run(Horn, "D5+F#5+A5", 0, 0.6, dice, 0.8), 0.38, -2))),
        Told("first-blood", SoundLevel.Grand, FirstBlood),
        .. Enumerable.Range(1, 5).Select(step => Told($"kill-{step}", SoundLevel.Grand - 1.5 + 0.4 * step, _ => Kill(step))),
    ];

    /// <summary>
    /// Takes a function to Stereo where World takes one to Wave, because a message may spread its
    /// players over two channels.
    /// </summary>
    private static SoundPiece Told(string name, double loudness, Func<Dice, Stereo> make) =>
        new("battle/" + name, loudness, make);

    /// <summary>
    /// Uses the same room and the same -10 as World does for a piece with _wide, so messages and
    /// the big sounds of the world share one space.
    /// </summary>
    private static Stereo Open(Wave sound) => new Stereo().Add(sound).In(_wide, -10);

    /// <summary>A single horn, lower than every later banner, and a blade that rings.</summary>
    private static Stereo FirstBlood(Dice dice) => new Band("first blood", 150)
        .Play(Horn, Score.Melody("B4:1 D5:1 F#5:4 r:2", force: 0.9), 0, 0, -7)
        .Play(Horn, Score.Melody("B3:1 D4:1 B3:4 r:2", force: 0.7), -6, 0.3, -7)
        .Beat(Drums.Boom, [(0, 0.7), (1, 0.7), (2, 1)], -4)
        .Beat((_, chance) => Steel(1480, 1.1, chance), [(2, 1)], -13, -0.3, -6).Finish(_wide);

    /// <summary>Each step starts like the one before, climbs higher and brings more players.</summary>
    private static Stereo Kill(int step)
    {
        // Indexed by step - 1, so step must be 1 to 5; anything else throws. The lengths in each
        // bar add up to 8, rests included, and step 5 has two bars. The long note climbs with the
        // step: A5, B5, D6, E6, F#6.
        string[] calls =
        [
            "D5:1 A5:4 r:3", "D5:1 F#5:1 B5:4 r:2", "D5:1 F#5:1 A5:1 D6:4 r:1", "D5:1 F#5:1 A5:1 B5:1 E6:4",
            "D5:1 F#5:1 A5:1 B5:1 D6:2 E6:2 | F#6:7 r:1",
        ];
        // Runs parallel to the calls. Only the last chord of an entry is used, and it contains the
        // long last note of its call, such as E6 over A in step 4; change one and check the other.
        string[] chords = ["D", "G", "D", "A", "G A | D"];
        List<Note> call = Score.Melody(calls[step - 1], force: 0.75 + 0.04 * step);
        // The same call shifted down by 12 semitones, an octave. It is the horn that every step
        // has; the call at its written height joins on bells from step 2 and on horn from step 4.
        List<Note> low = Score.Melody(calls[step - 1], -12, 0.75 + 0.04 * step);
        // The anchor for the closing chord, the second boom and the crash. In step 4 four notes of
        // length 1 come first, so it is 4.
        double last = call[^1].Start;
        Chord ending = Score.Chords(chords[step - 1])[^1];
        // Voices takes a list of chords, so the single ending goes in as a list of one and comes
        // back at [0]. The pitches all start at last and sound together; the array is made once
        // because horn and strings both play it.
        Note[] chord = Score.Voices([ending], 4, 57, 76)[0].Select(pitch => new Note(last, 4, pitch, 0.7)).ToArray();
        // The layers below call Play and Beat on this band and drop the result, relying on those
        // calls to change the band itself.
        Band band = new Band($"kill {step}", 170).Play(Horn, low, 0, -0.1, -7).Beat(Drums.Boom, [(0, 0.8), (last, 1)], -8);
        // The tests are "at least", not "equal", so layers pile up: step 3 has those of step 2 as
        // well as its own.
        if (step >= 2) band.Play(Bells, call, -8, 0.4, -5).Play(Horn, chord, -7, 0.3, -6);
        // Snare strokes that start at or after the last note are dropped, which leaves the ending
        // clear. In step 4 that means everything from 4 on.
        if (step >= 3) band.Play(Strings, chord, -8, -0.4, -6)
            .Beat(Drums.Snare, Score.Rhythm("x.xxx.xxx.xxxxxx", 0, 2).Where(stroke => stroke.Start < last), -10);
        if (step >= 4) band.Play(Horn, call, -6, 0.2, -7).Beat(Drums.Crash, [(last, 1)], -9, 0.2);
        // The lambda fixes the tom's third argument, since Beat passes only force and dice. The
        // extra bells rest for 8, the whole first bar, and one more, so they answer the F#6 that
        // opens the second bar.
        if (step >= 5) band.Beat((force, dice) => Drums.Tom(force, dice, 120), Score.Rhythm("X.xxX.xxX.xxXxXx", 0, 1), -7, -0.3)
            .Play(Bells, Score.Melody("r:8 | r:1 D6:1 F#6:1 A6:1 D7:1 F#7:3"), -9, -0.4, -4);
        return band.Finish(_wide);
    }
}
