/*
 * Plays the middle layer of the battle from a table of eight phrases. Fight turns the texts of
 * each row into notes and strokes at the bars of that row: Notes and Strokes serve the first seven
 * bars, Fills the eighth. Bars count from 0 through the whole piece, so row i covers bars 8i to 8i
 * + 7. The rows must therefore span just as many bars as the chords that BattleLayers hands in.
 */
using static Valley.ContentBuild.Instruments;
using static Valley.ContentBuild.Score;

namespace Valley.ContentBuild;

public static partial class Music
{
    private const int BarsOfAPhrase = 8;

    /// <summary>
    /// Eight bars of the fight. Seven go as written, and in the eighth the band breaks off and the drums lead on. Bars of drums
    /// have sixteen signs.
    /// </summary>
    private sealed record FightPhrase(string Bass, string Low, string High, string Kick, string Boom, string Snare, string Hat, string Fill, string Toms);

    /// <summary>It gathers, strikes, presses on, sings with the fanfare, holds its breath, and strikes again.</summary>
    private static readonly FightPhrase[] _fight =
    [
        new("1:2 1:1 8:1 1:2 >:2", "1 . 3 . 1 . 2 .", ".", "X.......x....... X.......x.....x.", "X.....x......... X.........x.x...", ".",
            "............x...", "........o.x.xxXX", "X..............."),
        new("1:1 1:1 8:1 1:1 1:1 8:1 5:1 >:1", "1 3 2 3 1 3 2 3", ".", "X...x..xX...x... X..x..x.X...x...", "X............... ......x.........",
            "....X.......X... ....X.......X..x", "x...x...x...x...", "X......xX..xX.XX", "..x.x......x...."),
        new("1:1 1:1 8:1 1:1 1:1 8:1 5:1 >:1", "1 3 2 3 1 3 2 3", "4 . . 3 . . 2 .", "X..xx..xX...x.x. X...x.x.X..x....", "X.....x.....x... X.....x...x.x.x.",
            "....X.......X..o ....X..o....X...", "x.o.x.o.x.o.x.oo", "X...X...oooxxxXX", "..x...x........."),
        new("1:2 8:1 1:1 5:2 >:2", "1 2 3 2 1 2 3 2", ". . 4 . . . 3 .", "X.....x.X....... X.....x...x.....", "X.......X.....x.", "....X.......X... ....X.....o.X...",
            "..x...x...x...x.", "X..X..X.........", ".........x.xX.XX"),
        new("1:2 8:1 1:1 5:1 1:1 >:2", "1 2 3 2 1 2 3 2", "4 3 . 4 3 . 4 3", "X..x..x.X..x.... X..x..x...x.x...", "X.....x.....x... X.......x.x.x...",
            "....X..o....X..o ....X..o.o..X...", "x.x.x.x.x.x.x.oo", "X.............xx", "....X..x..x....."),
        new("1:6 >:2", "1 . 3 . . . 2 .", ".", "X.x.............", "X............... ........x...x...", ".", ".", "....o.o.oxoxxxXX", "X..............."),
        new("1:1 8:1 1:1 1:1 8:1 1:1 5:1 >:1", "1 1 3 1 1 3 1 2", "4 . . 3 . . 2 .", "X..x..x.X..x..x.", "X.......x.....x. X.....x.x...x...",
            "....X.......X..o ....X..o....X...", "x..xx..xx..xx..x", "X..X..X..X..X.X.", ".x..x..x..x....x"),
        new("1:1 1:1 8:1 1:1 1:1 8:1 5:1 >:1", "1 3 2 3 1 3 2 3", "4 3 4 . 3 2 3 .", "X...x..xX...x.xx X..xx..xX.x.x...", "X.....x.....x... X.....x...x.x.x.",
            "....X..o....X..o ....X.o.o.o.X.o.", "x.oxx.oxx.oxx.ox", "X...............", "....x..x..x.x.X."),
    ];

    /// <summary>
    /// The Low texts ask for voices up to 3 and the High texts up to 4, so low needs three voices
    /// to a chord and middle four.
    /// </summary>
    private static Stereo Fight(List<Chord> chords, List<int[]> low, List<int[]> middle)
    {
        // One long root takes the place of the row's bass in each eighth bar. The cast drops the
        // fraction and the whole division gives the bar: a note at 56 is in bar 7 and stays, one
        // at 64 is in bar 8 and goes.
        IEnumerable<Note> held = BassLine(chords, "1:8", _scale).Where(note => (int)note.Start / Bar % BarsOfAPhrase == BarsOfAPhrase - 1);
        // Kick, boom, hat and both Spiccato parts get nothing in the eighth bar, so the fill
        // stands free over the held bass. Eight rows of eight bars give 64, as in the other two
        // layers.
        return new Band("battle fight", 128)
            .Play(Drive, Notes(phrase => BassLine(chords, phrase.Bass, _scale)).Concat(held), -8, 0, -30)
            .Play(Spiccato, Notes(phrase => Broken(chords, low, phrase.Low, 0.5, 0.55)), -11, -0.45, -9)
            .Play(Spiccato, Notes(phrase => Broken(chords, middle, phrase.High, 0.5, 0.6)), -10, 0.5, -9)
            .Beat(Drums.Kick, Strokes(phrase => phrase.Kick), -9, 0, -28)
            .Beat(Drums.Boom, Strokes(phrase => phrase.Boom), -10, -0.1, -12)
            .Beat(Drums.Snare, Strokes(phrase => phrase.Snare).Concat(Fills(phrase => phrase.Fill)), -9, 0.05, -14)
            .Beat((force, dice) => Drums.Tom(force, dice, 110), Fills(phrase => phrase.Toms), -9, -0.3, -10)
            .Beat((force, dice) => Drums.Hat(force, dice), Strokes(phrase => phrase.Hat), -21, -0.4)
            .Finish(new Room(1.3, 4500, 0.7), _fight.Length * BarsOfAPhrase);

        // Each pattern runs over all the chords and is then cut to its row, so the notes already
        // stand at their final place. For i = 2 the bars 16 to 22 pass; bar 23 gives 23 % 8 = 7
        // and is left to the fill.
        static IEnumerable<Note> Notes(Func<FightPhrase, List<Note>> play) => _fight.SelectMany((phrase, i) =>
            play(phrase).Where(note => (int)note.Start / Bar / BarsOfAPhrase == i && (int)note.Start / Bar % BarsOfAPhrase < BarsOfAPhrase - 1));

        // Stops after seven bars, so a text of two bars ends on its first half. A lone dot is a
        // rest all through.
        static IEnumerable<(double, double)> Strokes(Func<FightPhrase, string> bars) =>
            _fight.SelectMany((phrase, i) => Rhythm(bars(phrase), i * BarsOfAPhrase, BarsOfAPhrase - 1));

        // The last bar of the phrase: row 0 gives 1 * 8 - 1 = 7, row 7 gives 63.
        static IEnumerable<(double, double)> Fills(Func<FightPhrase, string> bar) =>
            _fight.SelectMany((phrase, i) => Rhythm(bar(phrase), (i + 1) * BarsOfAPhrase - 1, 1));
    }
}
