/*
 * Renders the battle music as three layers of equal length and offers them mixed or alone.
 * BattleLayers sets up chords and melodies once, checks them, and has each layer played by its own
 * Band, the middle one through Fight. The result is kept in _battleLayers, so Battle and Layer
 * share one rendering, whichever asks first. Battle lays the layers over each other under volume
 * curves, while Layer gives out one at an even level; both need all three to keep the same 64
 * bars.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Score;

namespace Valley.ContentBuild;

public static partial class Music
{
    /// <summary>
    /// Lengths count in eighths and r is a rest; the lengths in each bar come to eight, or all
    /// later bars would slip against the chords.
    /// </summary>
    private const string Charge = "B4:3 C#5:1 D5:2 F#5:2 | F#5:3 E5:1 D5:4 | B4:3 C#5:1 D5:2 G5:2 | E5:3 D5:1 C#5:4 |";
    /// <summary>
    /// Shares its first two bars with ChargeHome. This one halts on C#5 over A and wants to go on,
    /// the other reaches B4 over Bm and closes.
    /// </summary>
    private const string ChargeOpen = "D5:3 E5:1 F#5:2 B5:2 | A5:3 G5:1 F#5:4 | G5:3 F#5:1 G5:2 D5:2 | C#5:6 r:2 |";
    private const string ChargeHome = "D5:3 E5:1 F#5:2 B5:2 | A5:3 G5:1 F#5:4 | G5:3 F#5:1 E5:2 C#5:2 | B4:6 r:2 |";
    private const string ChargeChords = "Bm | Bm | G | A | Bm | D | G | A | Bm | Bm | G | A | Bm | D | G A | Bm |";
    private const string Calm = "E5:3 F#5:1 G5:4 | B5:6 r:2 | F#5:3 E5:1 D5:4 | F#5:6 r:2 |"
        + "G5:3 A5:1 B5:4 | D6:6 r:2 | C#6:3 B5:1 A5:4 | A5:4 E5:2 C#5:2 |";
    private const string CalmChords = "Em | Em | Bm | Bm | G | G | A | A |";

    /// <summary>
    /// Four pieces draw on these layers, so they are rendered at first use and kept. Lazy runs the
    /// method once even if several threads ask together.
    /// </summary>
    private static readonly Lazy<Stereo[]> _battleLayers = new(BattleLayers);

    /// <summary>
    /// 64 bars, 120 s: march, battle theme, the lobby's theme as a fanfare, a breath, battle theme. Calm, fight and peak run
    /// all the way beside each other.
    /// </summary>
    private static Stereo[] BattleLayers()
    {
        // First bars of the sections, counted from 0. The chords below must add up to them: 8, 16,
        // 16, 8 and 16 make 64. Rhythm takes a first bar and a number of bars, so end and breath
        // can serve as numbers only because march is 0.
        const int march = 0, charge = 8, home = 24, breath = 40, last = 48, end = 64;
        List<Chord> chords = Chords("Bm | Bm | G | A | Bm | Bm | G | A |" + ChargeChords + OpenChords + HomeChords + CalmChords
            + ChargeChords);
        List<Note> theme = Melody(Charge + ChargeOpen + Charge + ChargeHome);
        List<Note> fanfare = Melody(Question + OpenAnswer + Question + Answer);
        List<Note> breathing = Melody(Calm);
        List<Note> call = Melody("r:8 | r:4 B4:1 C#5:1 D5:2 | r:8 | r:4 E5:1 C#5:1 A4:2 |"
            + "r:8 | r:4 B4:1 C#5:1 D5:2 | r:8 | r:4 A4:1 C#5:1 E5:2 |");
        // From moves each melody to its section, so that its notes are held against the chords of
        // the bars where they will sound.
        Check("battle", [.. call, .. theme.From(charge), .. fanfare.From(home), .. breathing.From(breath),
            .. theme.From(last)], chords);

        List<int[]> middle = Voices(chords, 4, 57, 76);
        List<int[]> low = Voices(chords, 3, 50, 67);
        int[] crashes = [march, charge, charge + 8, home, home + 8, last, last + 8];
        // Functions, not finished sounds, so that the layers can be rendered side by side. They
        // read the same lists at the same time, so none of them may change one.
        Func<Stereo>[] players =
        [
            () => new Band("battle calm", 128)
                .Play(Marimba, Broken(chords, middle, "1 3 2 3 4 3 2 3", 1, 0.45), -9, -0.3)
                .Play(Lute, Broken(chords, middle, ". 4 . . 3 . 2 .", 1, 0.5), -10, 0.4)
                .Play(Kalimba, theme.From(charge), -4, 0.1).Play(Kalimba, breathing.From(breath), -4, 0.1, -6)
                .Play(Kalimba, theme.From(last), -4, 0.1)
                .Play(Lute, fanfare.From(home), -4, 0.1)
                .Play(Strings, Held(chords, low, 0.3), -14, 0.25, -6)
                .Play(Bass, BassLine(chords, "1:3 1:1 5:2 1:1 >:1", _scale), -9, 0, -26)
                .Beat(Drums.Shaker, Rhythm("xoxoXoxoxoxoXoxo", march, end), -21, 0.45)
                .Beat(Drums.Kick, Rhythm("X.....x...x.....", march, end), -13, 0, -26)
                .Beat((force, dice) => Drums.Block(force, dice, Hz("D5")), Rhythm("...x..x......x..", march, end), -18, -0.5, -10)
                .Finish(new Room(1.5, 4500, 0.8), end),
            () => Fight(chords, low, middle),
            () => new Band("battle peak", 128)
                .Play(Horn, Lower(call), -2, -0.1, -6)
                .Play(Horn, Lower([.. theme.From(charge), .. fanfare.From(home), .. theme.From(last)]), -1, -0.1, -7)
                .Play(Horn, [.. fanfare.From(home), .. theme.From(last)], -6, 0.2, -7)
                .Play(Horn, Melody(SecondVoice).From(home + 8), -6, 0.4, -7)
                .Play(Strings, breathing.From(breath), -3, 0, -5)
                .Play(Strings, Held(chords, middle, 0.55), -12, 0.5, -6)
                .Play(Strings, Held(chords, middle, 0.55), -12, -0.5, -6)
                .Play(Bells, fanfare.From(home), -11, 0.4, -5)
                .Beat(Drums.Tambourine, Rhythm("x.o.X.o.x.o.X.oo", march, breath), -18, 0.4)
                .Beat(Drums.Tambourine, Rhythm("x.o.X.o.x.o.X.oo", last, end - last), -18, 0.4)
                .Beat(Drums.Crash, crashes.Select(bar => (bar * (double)Bar, 0.8)), -11, 0.2)
                .Beat((force, dice) => Drums.Tom(force, dice, 130), Fill("X..x..X."), -9, -0.3, -10)
                .Beat((force, dice) => Drums.Tom(force, dice, 98), Fill(".xx.xx.X"), -9, 0.3, -10)
                .Finish(new Room(2.0, 5000), end),
        ];
        // AsOrdered keeps calm, fight and peak at 0, 1 and 2, whichever is done first; Layer and
        // Battle pick them by these numbers.
        return players.AsParallel().AsOrdered().Select(make => make()).ToArray();

        // The last half bar of every eighth bar.
        static IEnumerable<(double, double)> Fill(string half) => Rhythm(new string('.', 7 * 16 + 8) + half, march, end);
    }

    /// <summary>One of the three alone, for a game that mixes them by what happens.</summary>
    private static Stereo Layer(int index) => new Stereo().Add(_battleLayers.Value[index]);

    /// <summary>The fight carries the piece, the peaks come with the themes.</summary>
    private static Stereo Battle()
    {
        Stereo[] layers = _battleLayers.Value;
        // 120 s over 64 bars make 1.875 s a bar, so the point at 40.5 falls at about 75.9 s. The
        // 64 must stay equal to end in BattleLayers.
        double bar = layers[0].Seconds / 64;
        Contour Bars(params (double Bar, double Value)[] points) =>
            Contour.Through(points.Select(point => (point.Bar * bar, point.Value)).ToArray());
        // Sinks to a quarter as the breath begins at bar 40 and is full again at 48. Like the
        // peak's curve it ends on its first value, so the volume doesn't jump where the piece
        // loops.
        Contour fight = Bars((0, 0.8), (8, 1), (39.5, 1), (40.5, 0.25), (45, 0.35), (48, 1), (63, 1), (64, 0.8));
        Contour peak = Bars((0, 0), (15.5, 0), (16, 0.8), (23.5, 0.8), (24, 1), (40, 1), (41, 0.7), (47, 1), (62.8, 1),
            (64, 0));
        // The curves are laid on new Stereos rather than on the kept layers, which Layer gives out
        // without them.
        return new Stereo().Add(layers[0])
            .Add(new Stereo().Add(layers[1]).Each(channel => channel.Shape(fight)))
            .Add(new Stereo().Add(layers[2]).Each(channel => channel.Shape(peak)));
    }
}
