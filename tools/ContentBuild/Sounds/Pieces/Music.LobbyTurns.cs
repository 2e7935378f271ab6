/*
 * Composes two more looping pieces for the lobby, a slow one and a quick one, each with tunes and
 * chords of its own in the scale of the theme. Both work alike: blocks of eight bars are joined
 * into one row of chords, the melodies are moved onto them with From and checked, and a Band plays
 * them with more or other instruments at each return. Pads and drums are switched on and off by
 * bar numbers, which must follow the order of the blocks.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Score;

namespace Valley.ContentBuild;

/// <summary>What the lobby plays in turn with its theme.</summary>
public static partial class Music
{
    /// <summary>32 bars, 91 s: an evening in B minor that finds home to D, carried by lute and ocarina.</summary>
    private static Stereo LobbyEvening()
    {
        // Each text is one block of eight bars. Verse, verse, middle and verse make 32, so the
        // melodies enter at 0, 8, 16 and 24.
        const string verseChords = "Bm | G | D | A | Bm | G | A/C# | D |", middleChords = "G | A | F#m | Bm | Em7 | A | D | Asus4 A |";
        List<Chord> chords = Chords(verseChords + verseChords + middleChords + verseChords);
        // Kept as text because it is read twice: here for the verse, and further down for the
        // horn, an octave lower and softer, under the last verse.
        const string tune = "F#5:3 E5:1 D5:2 F#5:2 | G5:3 A5:1 B5:4 | A5:3 G5:1 F#5:2 A5:2 | E5:6 r:2 |"
            + "F#5:3 E5:1 D5:2 B4:2 | D5:2 G5:2 B5:4 | C#6:3 B5:1 A5:2 E5:2 | F#5:6 r:2 |";
        List<Note> verse = Melody(tune, force: 0.6);
        List<Note> middle = Melody("B5:4 D6:2 B5:2 | C#6:3 B5:1 A5:4 | A5:2 C#6:2 F#5:4 | F#5:3 E5:1 D5:4 |"
            + "G5:4 B5:2 G5:2 | A5:3 B5:1 C#6:4 | D6:4 A5:2 F#5:2 | E5:4 C#5:4 |", force: 0.6);
        Check("lobby, evening", [.. verse, .. verse.From(8), .. middle.From(16), .. verse.From(24)], chords);

        // Made once for the whole piece; the strings below each take the part of it from the bar
        // where they enter.
        List<Note> pad = Held(chords, Voices(chords, 3, 54, 71), 0.3);
        // The band grows by block: kalimba alone with the tune, then ocarina with shaker and one
        // pad, then the second pad on the other side and the kick from bar 16. A drum's last
        // number is how many bars it plays, so 8 and 24 reach the end at 32.
        return new Band("lobby evening", 84)
            .Play(Kalimba, verse, 0, -0.1).Play(Ocarina, verse.From(8), 0, 0.1, -6)
            .Play(Strings, middle.From(16), -3, -0.2, -6).Play(Ocarina, middle.From(16), -4, 0.15, -6)
            .Play(Ocarina, verse.From(24), 0, 0.1, -6).Play(Bells, verse.From(24), -10, -0.3, -4)
            .Play(Horn, Melody(tune, -12, 0.45).From(24), -8, -0.35, -5)
            .Play(Lute, Broken(chords, Voices(chords, 4, 52, 72), "1 3 2 4 3 2 4 3", 1, 0.5), -4, -0.35)
            .Play(Strings, pad.Where(note => note.Start >= 8 * Bar), -10, 0.4, -6)
            .Play(Strings, pad.Where(note => note.Start >= 16 * Bar), -10, -0.45, -6)
            .Play(Bass, BassLine(chords, "1:6 >:2", _scale, force: 0.6), -5, 0, -24)
            .Beat(Drums.Shaker, Rhythm("o...x...o...x.o.", 8, 24), -17, 0.45)
            .Beat(Drums.Kick, Rhythm("x.........o.....", 16, 16), -10, 0, -24)
            .Finish(new Room(2.5, 4500), 32);
    }

    /// <summary>40 bars, 89 s: a market day, quick and short of breath, with marimba and hand drums.</summary>
    private static Stereo LobbyMarket()
    {
        // The dance comes back four times around one stroll, so five blocks of eight give 40 bars,
        // with the stroll at 16.
        const string danceChords = "D | G | D | A | D | G | Em7 A | D |", strollChords = "Bm | F#m | G | D | Em7 | Bm | G | A |";
        List<Chord> chords = Chords(danceChords + danceChords + strollChords + danceChords + danceChords);
        // The first half ends on E5 over A and stays open, the second on D5 over D. That lets the
        // dance follow itself directly as well as close the piece.
        List<Note> dance = Melody("D5:1 F#5:1 A5:2 F#5:2 A5:2 | B5:3 A5:1 G5:2 D5:2 | F#5:1 A5:1 D6:2 A5:2 F#5:2 | E5:3 F#5:1 E5:4 |"
            + "D5:1 F#5:1 A5:2 F#5:2 A5:2 | B5:3 C#6:1 D6:4 | B5:2 G5:2 A5:2 E5:2 | D5:6 r:2 |");
        List<Note> stroll = Melody("D6:4 B5:2 F#5:2 | A5:3 G5:1 F#5:4 | G5:2 B5:2 D6:4 | D6:2 A5:2 F#5:4 |"
            + "G5:3 F#5:1 E5:2 G5:2 | F#5:2 B5:2 D6:4 | B5:3 A5:1 G5:2 B5:2 | C#6:4 A5:2 E5:2 |", force: 0.6);
        Check("lobby, market", [.. dance, .. dance.From(8), .. stroll.From(16), .. dance.From(24), .. dance.From(32)], chords);

        List<Note> pad = Held(chords, Voices(chords, 3, 54, 71), 0.3);
        // The lute rests on the first and fifth eighth, where the bass strikes the root, and so
        // gives the offbeat. At bar 24 the tambourine takes over from the shaker, which ends there
        // after 24 bars. The kick joins only the second and the last dance.
        return new Band("lobby market", 108)
            .Play(Marimba, dance, 0, 0.1).Play(Marimba, dance.From(8), -2, 0.1).Play(Ocarina, dance.From(8), -2, -0.1, -7)
            .Play(Ocarina, stroll.From(16), -1, 0.1, -6).Play(Strings, stroll.From(16), -5, -0.25, -6)
            .Play(Kalimba, dance.From(24), 0, -0.05).Play(Bells, dance.From(24), -12, 0.4, -4)
            .Play(Marimba, dance.From(32), -1, 0.15).Play(Ocarina, dance.From(32), -1, -0.1, -7)
            .Play(Lute, Broken(chords, Voices(chords, 4, 55, 74), ". 3 1 4 . 3 2 4"), -5, -0.4)
            .Play(Strings, pad.Where(note => note.Start >= 16 * Bar && note.Start < 24 * Bar), -9, 0.4, -6)
            .Play(Horn, pad.Where(note => note.Start >= 32 * Bar), -11, -0.35, -6)
            .Play(Bass, BassLine(chords, "1:2 5:2 1:2 >:2", _scale), -4, 0, -24)
            .Beat(Drums.Kick, Rhythm("x.......x.....o.", 8, 8), -9, 0, -24).Beat(Drums.Kick, Rhythm("x.......x.....o.", 32, 8), -9, 0, -24)
            .Beat(Drums.Shaker, Rhythm("o.x.o.x.o.x.o.xo", 0, 24), -16, 0.5)
            .Beat(Drums.Tambourine, Rhythm("....x.......x..o", 24, 16), -14, 0.35, -12)
            .Finish(new Room(1.8, 5000, 0.8), 40);
    }
}
