/*
 * Composes the lobby's main piece from the shared theme, bridge and second voice. Lobby sets the
 * chords in a row, reads each melody from its own bar 0, checks it, and only then moves it to its
 * section with From while the Band gathers the parts. The sections begin at bars 0, 4, 12, 20 and
 * 28, and the same numbers return in the melodies, the harp, the pads and the drums, so a section
 * can't change its length in one place alone.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Score;

namespace Valley.ContentBuild;

public static partial class Music
{
    /// <summary>36 bars, 90 s: prelude, theme on the kalimba, theme on the ocarina, bridge, theme with everybody.</summary>
    private static Stereo Lobby()
    {
        // Four bars of prelude and four blocks of eight make the 36 that Finish is given.
        List<Chord> chords = Chords("D | G/D | D | Asus4 A |" + OpenChords + HomeChords + BridgeChords + HomeChords);
        List<Note> prelude = Melody("r:4 A5:2 D6:2 | B5:6 r:2 | r:4 F#5:2 A5:2 | E5:4 r:4 |");
        List<Note> first = Melody(Question + OpenAnswer);
        List<Note> second = Melody(Question + Answer);
        List<Note> bridge = Melody(Bridge);
        List<Note> below = Melody(SecondVoice, force: 0.6);
        List<Note> fills = Melody("r:8 | r:4 A5:1 C#6:1 E6:2 | r:8 | r:4 B5:1 D6:1 G6:2 |"
            + "r:8 | r:8 | r:8 | r:4 E6:1 C#6:1 A5:2 |");
        Check("lobby", [.. prelude, .. first.From(4), .. second.From(12), .. bridge.From(20), .. second.From(28)], chords);
        // These lines are checked before they are moved, against the eight bars they were written
        // for, so notes and chords both count from 0.
        Harmony.Check("lobby, second voice", below, Chords(HomeChords), _scale);
        Harmony.Check("lobby, two voices", second, below, Chords(HomeChords));
        Harmony.Check("lobby, fills", fills, Chords(OpenChords), _scale);

        List<int[]> harp = Voices(chords, 4, 55, 74);
        List<int[]> pad = Voices(chords, 3, 54, 71);
        // The stretches meet without gap or overlap, because the first bar is included and the
        // last is not: a note at bar 20 belongs to the third alone.
        Note[] harpist =
        [
            .. Harp("1 . 3 . 2 . 4 .", 0, 4), .. Harp("1 3 2 4 3 4 2 3", 4, 20),
            .. Harp("1 2 3 4 . 4 3 2", 20, 28), .. Harp("1 4 2 3 4 3 2 4", 28, 36),
        ];
        // The fills are written over OpenChords. When they return at 12 over HomeChords they stop
        // before bar 18, as the two rows agree only that far; the last fill, E6 C#6 A5, belongs to
        // A and would rub against the closing D.
        return new Band("lobby", 96)
            .Play(Bells, prelude, -5, 0.3, -4)
            .Play(Kalimba, first.From(4), 0, -0.05).Play(Lute, Melody(Question + OpenAnswer, -12, 0.5).From(4), -5, 0.2)
            .Play(Bells, fills.From(4), -12, 0.45, -4)
            .Play(Ocarina, second.From(12), 0, 0.08, -7)
            .Play(Bells, fills.From(12).Where(note => note.Start < 18 * Bar), -13, 0.45, -4)
            .Play(Strings, bridge.From(20), -3, -0.2, -6).Play(Ocarina, bridge.From(20), -3, 0.15, -6)
            .Play(Kalimba, Melody(Bridge, -12, 0.5).From(20), -4, 0.15)
            .Play(Ocarina, second.From(28), 0, 0.08, -7).Play(Kalimba, second.From(28), -4, -0.2)
            .Play(Horn, below.From(28), -4, -0.35, -5)
            .Play(Lute, harpist, -5, -0.35)
            .Play(Strings, Held(chords, pad, 0.3).Where(note => note.Start >= 12 * Bar || note.Start < 4 * Bar), -10, 0.3, -6)
            .Play(Strings, Held(chords, pad, 0.3).Where(note => note.Start >= 12 * Bar), -10, -0.5, -6)
            .Play(Bass, BassLine(chords, "1:3 5:1 1:2 >:2", _scale), -4, 0, -24)
            .Beat(Drums.Shaker, Rhythm("o.x.o.x.o.x.o.xo", 4, 32), -17, 0.5)
            .Beat(Drums.Kick, Rhythm("x.......x.....o.", 12, 8), -9, 0, -24)
            .Beat(Drums.Kick, Rhythm("x.....o.x.......", 28, 8), -8, 0, -24)
            .Beat((force, dice) => Drums.Block(force, dice, 740), Rhythm("....x.......x..o", 12, 8), -13, -0.4, -10)
            .Beat((force, dice) => Drums.Block(force, dice, 740), Rhythm("....x.......x..o", 28, 8), -13, -0.4, -10)
            .Beat(Drums.Tambourine, Rhythm("....x.......x...", 28, 8), -13, 0.35, -12)
            .Finish(new Room(2.2, 4800), 36);

        IEnumerable<Note> Harp(string order, int from, int to) =>
            Broken(chords, harp, order).Where(note => note.Start >= from * Bar && note.Start < to * Bar);
    }
}
