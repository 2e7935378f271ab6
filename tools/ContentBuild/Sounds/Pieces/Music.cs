/*
 * Holds the theme, chords and scale that the pieces of music share, the list of all pieces, and
 * the short ones for results, loading, victory and defeat. A piece reads its texts into chords and
 * notes, spreads the chords over the instruments with Voices, Broken, Held and BassLine, and lets
 * a Band play and finish them. Pieces that loop tell Finish their length in bars, victory and
 * defeat don't. The texts are joined as strings, so each must end with a bar line and keep its
 * number of bars.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Score;

namespace Valley.ContentBuild;

/// <summary>
/// One theme runs through the game: long, short, long, long. The lobby sings it in D major, the battle in B minor, which has
/// the same notes; so every other sound, tuned to D E F# A B, fits both.
/// </summary>
public static partial class Music
{
    /// <summary>
    /// The level the others are set from. The fight layer at Loud - 5 gives -21; only victory and
    /// defeat lie above -16.
    /// </summary>
    private const double Loud = -16;

    /// <summary>
    /// Semitones above C, from D upwards: D E F# G A B C#. C# is the seventh step and stands last
    /// as 1, since it lies past the next C.
    /// </summary>
    private static readonly int[] _scale = [2, 4, 6, 7, 9, 11, 1];

    /// <summary>
    /// Four bars, so that with either answer it fills the eight bars of OpenChords or HomeChords.
    /// </summary>
    private const string Question = "D5:3 E5:1 F#5:2 A5:2 | A5:3 F#5:1 E5:4 | D5:3 E5:1 F#5:2 B5:2 | B5:3 A5:1 G5:4 |";
    /// <summary>
    /// Ends on A5 and belongs over OpenChords, which close on A. Answer begins with the same two
    /// bars but comes to rest on D5, and so needs HomeChords.
    /// </summary>
    private const string OpenAnswer = "A5:3 G5:1 F#5:2 D5:2 | B4:2 D5:2 G5:3 F#5:1 | E5:3 F#5:1 G5:2 B5:2 | A5:6 r:2 |";
    private const string Answer = "A5:3 G5:1 F#5:2 D5:2 | B4:2 D5:2 G5:3 F#5:1 | G5:3 F#5:1 E5:2 C#5:2 | D5:6 r:2 |";
    private const string OpenChords = "D | A/C# | Bm | G | D/F# | G | Em7 | A |";
    /// <summary>
    /// Leaves OpenChords in the seventh bar, where A7 comes in early so that the eighth can be D.
    /// SecondVoice is made for this row and ends on F#4, a note of that D.
    /// </summary>
    private const string HomeChords = "D | A/C# | Bm | G | D/F# | G | Em7 A7 | D |";

    private const string Bridge = "G5:2 A5:2 B5:4 | C#6:3 B5:1 A5:4 | C#6:2 A5:2 F#5:4 | F#5:3 E5:1 D5:4 |"
        + "G5:2 A5:2 B5:2 D6:2 | C#6:3 B5:1 A5:2 E5:2 | G5:3 F#5:1 E5:2 G5:2 | A5:4 E5:2 C#5:2 |";
    /// <summary>
    /// Closes on A, not on D, so it leads on: into the theme in Lobby, back to its own G when
    /// ResultLost loops.
    /// </summary>
    private const string BridgeChords = "G | A | F#m | Bm | G | A/C# | Em7 | Asus4 A |";

    /// <summary>Moves when the theme rests and rests when it moves.</summary>
    private const string SecondVoice = "F#4:4 D4:4 | E4:4 C#4:2 E4:2 | F#4:4 D4:4 | D4:4 G4:2 F#4:2 |"
        + "F#4:4 A4:4 | G4:4 B4:4 | B4:4 A4:2 G4:2 | F#4:6 r:2 |";

    /// <remarks>The three in front have names that ids 1, 4 and 5 are bound to.</remarks>
    public static IEnumerable<SoundPiece> All =>
    [
        new("bgm2", Loud - 1, _ => Battle()) { Loop = true },
        new("music/battle-1-calm", Loud - 3, _ => Layer(0)) { Loop = true },
        new("music/battle-2-fight", Loud - 5, _ => Layer(1)) { Loop = true },
        new("music/battle-3-peak", Loud - 6, _ => Layer(2)) { Loop = true },
        new("bgm", Loud, _ => Lobby()) { Loop = true },
        new("music/lobby-2", Loud - 1, _ => LobbyEvening()) { Loop = true },
        new("music/lobby-3", Loud - 1, _ => LobbyMarket()) { Loop = true },
        new("music/result-won", Loud - 1, _ => ResultWon()) { Loop = true },
        new("music/result-lost", Loud - 2, _ => ResultLost()) { Loop = true },
        new("bgm3", Loud - 3, _ => Loading()) { Loop = true },
        new("music/victory", Loud + 3, _ => Victory()),
        new("music/defeat", Loud + 1, _ => Defeat()),
    ];

    /// <summary>16 bars, 32 s: the theme as a small feast.</summary>
    private static Stereo ResultWon()
    {
        List<Chord> chords = Chords(OpenChords + HomeChords);
        // Lobby checks the same tunes over the same chords, so a change to the shared texts is
        // tested there.
        List<Note> theme = Melody(Question + OpenAnswer + Question + Answer);
        // Marimba alone has the first eight bars. Ocarina and second voice join at bar 8, where
        // HomeChords begin; over the A that ends OpenChords the second voice wouldn't fit.
        return new Band("result won", 120)
            .Play(Marimba, theme, 0, 0.1).Play(Ocarina, theme.Where(note => note.Start >= 8 * Bar), -2, -0.1, -7)
            .Play(Horn, Melody(SecondVoice, force: 0.5).From(8), -8, -0.35, -6)
            .Play(Lute, Broken(chords, Voices(chords, 4, 55, 74), ". 3 1 4 . 3 2 4"), -5, -0.4)
            .Play(Bass, BassLine(chords, "1:2 5:2 1:2 >:2", _scale), -4, 0, -24)
            .Beat(Drums.Kick, Rhythm("X.......X.......", 0, 16), -8, 0, -24)
            .Beat(Drums.Clap, Rhythm("....x.......x...", 0, 16), -10, 0.1, -8)
            .Beat(Drums.Tambourine, Rhythm("o.o.x.o.o.o.x.oo", 0, 16), -15, 0.4)
            .Finish(new Room(1.6, 5000, 0.8), 16);
    }

    /// <summary>8 bars, 24 s: the bridge, slow and consoling.</summary>
    private static Stereo ResultLost()
    {
        List<Chord> chords = Chords(BridgeChords);
        List<int[]> pad = Voices(chords, 3, 54, 71);
        // No drums, and the tune an octave down at 0.45. The lute plays only every other eighth,
        // which makes 80 beats a minute feel slower still.
        return new Band("result lost", 80)
            .Play(Kalimba, Melody(Bridge, -12, 0.45), 0, 0.1, -6)
            .Play(Lute, Broken(chords, Voices(chords, 4, 52, 70), "1 . 2 . 3 . 4 .", 1, 0.4), -8, -0.3)
            .Play(Strings, Held(chords, pad, 0.25), -10, 0.4, -5).Play(Strings, Held(chords, pad, 0.25), -10, -0.4, -5)
            .Play(Bass, BassLine(chords, "1:6 >:2", _scale, force: 0.5), -8, 0, -24)
            .Finish(new Room(2.6, 3800), 8);
    }

    /// <summary>8 bars, 20 s, at the lobby's pace: only the harp and a few bells, so that it may stop anywhere.</summary>
    private static Stereo Loading()
    {
        List<Chord> chords = Chords("D | G/D | Bm7 | Gmaj7 | D/F# | G | Em7 | Asus4 A |");
        List<int[]> harp = Voices(chords, 4, 57, 78);
        // Each short call is answered by a long note or a slow pair, and the bells rest at the
        // start of every other bar, which leaves room for the harp.
        List<Note> bells = Melody("r:4 F#5:2 A5:2 | B5:8 | r:4 A5:2 F#5:2 | D5:8 |"
            + "r:4 F#5:2 A5:2 | D6:8 | r:4 B5:2 G5:2 | A5:4 E5:4 |");
        Check("loading", bells, chords);
        return new Band("loading", 96)
            .Play(Kalimba, Broken(chords, harp, "1 2 3 4 2 3 4 3", 1, 0.45), -3, -0.2, -7)
            .Play(Bells, bells, -4, 0.3, -4)
            .Play(Bass, BassLine(chords, "1:4 5:2 >:2", _scale, force: 0.5), -8, 0, -24)
            .Beat(Drums.Shaker, Rhythm("o...x...o...x.o.", 0, 8), -16, 0.4)
            .Finish(new Room(2.4, 4800), 8);
    }

    private static Stereo Victory()
    {
        // The second bar has two chords, and the tune turns with them: B5 and D6 for G, then C#6
        // for A.
        List<Chord> chords = Chords("D | G A | D |");
        List<Note> theme = Melody("D5:3 E5:1 F#5:2 A5:2 | B5:3 D6:1 C#6:4 | D6:8 |", force: 0.85);
        Check("victory", theme, chords);
        List<int[]> voices = Voices(chords, 4, 57, 76);
        // A bar counts eight, so the crash at 16 opens the third bar, together with the long D6.
        // The bells start one eighth later and climb to D7 above it. The drum texts write out all
        // three bars with sixteen signs each.
        return new Band("victory", 126)
            .Play(Horn, Lower(theme), 0, -0.1, -7).Play(Horn, theme, -5, 0.1, -7)
            .Play(Horn, Held(chords, voices, 0.7), -8, 0.3, -7)
            .Play(Strings, Held(chords, voices, 0.7), -9, -0.4, -6)
            .Play(Bells, theme, -8, 0.3, -5).Play(Bells, Melody("r:8 | r:8 | r:1 A5:1 D6:1 F#6:1 A6:1 D7:3 |"), -8, -0.2, -4)
            .Play(Bass, BassLine(chords, "1:4 1:4", _scale), -7, 0, -24)
            .Beat(Drums.Boom, Rhythm("X.....x.x.x.x.x. X.....x.X.x.x.xx X...............", 0, 3), -8, 0, -12)
            .Beat(Drums.Snare, Rhythm("....x.......x.oo ....x...x.x.xoxx x...............", 0, 3), -11, 0.1)
            .Beat(Drums.Crash, [(0, 0.6), (16, 1)], -10, 0.2)
            .Finish(new Room(2.2, 5500));
    }

    /// <summary>Sad for a moment, then the sun is back: it ends in major.</summary>
    private static Stereo Defeat()
    {
        List<Chord> chords = Chords("Bm | Em7 | G A | Dadd9 |");
        // The -12 puts the tune an octave below what is written, so the last D5 sounds as D4.
        List<Note> theme = Melody("F#5:3 E5:1 D5:4 | G5:3 F#5:1 E5:4 | D5:3 B4:1 C#5:4 | D5:8 |", -12, 0.6);
        Check("defeat", theme, chords);
        List<int[]> voices = Voices(chords, 4, 50, 69);
        // One boom opens each of the four bars. The kalimba stays silent until the last, then
        // steps down A5 F#5 D5, the notes of the D major chord that turns the mood.
        return new Band("defeat", 112)
            .Play(Horn, theme, 0, -0.1, -6).Play(Strings, Held(chords, voices, 0.4), -8, 0.3, -6)
            .Play(Strings, Held(chords, voices, 0.4), -8, -0.4, -6)
            .Play(Kalimba, Melody("r:8 | r:8 | r:8 | r:2 A5:2 F#5:2 D5:2 |", force: 0.5), -4, 0.3, -5)
            .Play(Bass, BassLine(chords, "1:8", _scale, force: 0.6), -7, 0, -24)
            .Beat(Drums.Boom, [(0, 0.7), (8, 0.5), (16, 0.5), (24, 0.6)], -10, 0, -10)
            .Finish(new Room(2.8, 3800));
    }

    /// <summary>
    /// An octave down. The with expression makes changed copies, so a melody can be played at both
    /// heights, as the horns do in Victory.
    /// </summary>
    private static IEnumerable<Note> Lower(IEnumerable<Note> notes) =>
        notes.Select(note => note with { Pitch = note.Pitch - 12 });

    /// <summary>
    /// Ties the check to the scale of this music. Notes and chords must count from the same bar, so
    /// melodies that enter later have to be moved with From before they come here.
    /// </summary>
    private static void Check(string piece, List<Note> melody, List<Chord> chords) =>
        Harmony.Check(piece, melody, chords, _scale);
}
