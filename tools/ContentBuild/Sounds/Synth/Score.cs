namespace Valley.ContentBuild;

/// <summary>Times are in eighths from the start of the piece; pitch counts semitones, 69 is the A of 440 Hz.</summary>
public readonly record struct Note(double Start, double Length, int Pitch, double Force = 0.7)
{
    public double End => Start + Length;
}

/// <summary>Tones are pitch classes (0 = C), the root first; the bass may be another tone of the chord.</summary>
public sealed record Chord(string Name, double Start, double Length, int Bass, int[] Tones)
{
    public double End => Start + Length;
}

/// <summary>
/// The notation. Melody: "D5:3 E5:1 F#5:2 r:2 | A5:8" (name, octave, length in eighths; r rests; every bar must be full).
/// Strong beats are played a little stronger, and a line grows as it climbs.
/// Chords: "D | A/C# | Em7 A" (chords of one bar share it evenly).
/// </summary>
public static class Score
{
    public const int Bar = 8;

    private static readonly Dictionary<string, int[]> _kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7], ["add9"] = [0, 4, 7, 2],
    };

    public static List<Note> Melody(string text, int transpose = 0, double force = 0.7)
    {
        List<Note> notes = [];
        double start = 0.0;
        foreach (string bar in Bars(text))
        {
            double barStart = start;
            foreach (string word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                int colon = word.IndexOf(':');
                double length = double.Parse(word[(colon + 1)..]);
                if (word[0] != 'r')
                {
                    int pitch = Class(word[..(colon - 1)]) + 12 * (word[colon - 1] - '0' + 1);
                    notes.Add(new Note(start, length, pitch + transpose,
                        force + ((start - barStart) % 4 == 0 ? 0.1 : 0) + 0.008 * (pitch - 76)));
                }
                start += length;
            }
            if (start - barStart != Bar) throw new FormatException($"A bar of {start - barStart} eighths: {bar}");
        }
        return notes;
    }

    public static List<Chord> Chords(string text) => Bars(text).SelectMany((bar, number) =>
    {
        string[] names = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        double length = (double)Bar / names.Length;
        return names.Select((name, i) => Parse(name, number * Bar + i * length, length));
    }).ToList();

    /// <summary>Sets the chords for a group of voices, each moving as little as it can.</summary>
    public static List<int[]> Voices(List<Chord> chords, int count, int low, int high)
    {
        List<int[]> settings = [];
        foreach (Chord chord in chords)
        {
            int[] pitches = Enumerable.Range(low, high - low + 1).Where(pitch => chord.Tones.Contains(pitch % 12)).ToArray();
            double middle = (low + high) / 2.0;
            settings.Add(Choices(pitches, count).Where(choice => Complete(choice, chord)).MinBy(choice => settings.Count == 0
                ? Math.Abs(choice.Average() - middle)
                : choice.Zip(settings[^1], (now, before) => Math.Abs(now - before) + (now == before ? 0 : 0.1)).Sum()
                    + 0.25 * Math.Abs(choice.Average() - middle))!);
        }
        return settings;
    }

    /// <summary>All voices held for the length of the chord.</summary>
    public static List<Note> Held(List<Chord> chords, List<int[]> voices, double force = 0.5) =>
        chords.SelectMany((chord, i) => voices[i].Select(pitch => new Note(chord.Start, chord.Length, pitch, force))).ToList();

    /// <summary>Breaks chords up: "1 3 2 4" plays one voice after another, "." rests, a step lasts the given eighths.</summary>
    public static List<Note> Broken(List<Chord> chords, List<int[]> voices, string order, double step = 1, double force = 0.55)
    {
        string[] steps = order.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        List<Note> notes = [];
        for (int c = 0; c < chords.Count; c++)
        {
            for (double time = chords[c].Start; time < chords[c].End - 0.01; time += step)
            {
                string word = steps[(int)Math.Round(time / step) % steps.Length];
                if (word == ".") continue;
                notes.Add(new Note(time, step, voices[c][int.Parse(word) - 1], force + (time % 4 == 0 ? 0.15 : 0)));
            }
        }
        return notes;
    }

    /// <summary>
    /// A bass line: "1:3 5:1 8:2 &gt;:2" is the bass tone, the fifth or what the chord has near it, the octave, and a step of
    /// the scale that leads to the next bass.
    /// </summary>
    public static List<Note> BassLine(List<Chord> chords, string pattern, int[] scale, int low = 35, double force = 0.7)
    {
        (char Tone, double Length)[] words = pattern.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word =>
            (Tone: word[0], Length: double.Parse(word[2..]))).ToArray();
        int Nearest(int tone, int from) => Enumerable.Range(low, 15).Where(pitch => pitch % 12 == tone)
            .MinBy(pitch => Math.Abs(pitch - from));
        List<Note> notes = [];
        int next = Nearest(chords[0].Bass, low + 3);
        for (int c = 0; c < chords.Count; c++)
        {
            Chord chord = chords[c];
            int bass = next;
            next = Nearest(chords[(c + 1) % chords.Count].Bass, bass);
            double lead = words[^1].Tone == '>' && next != bass ? Math.Min(words[^1].Length, chord.Length / 4) : 0;
            double time = chord.Start;
            for (int i = 0; time < chord.End - lead - 0.01; i = (i + 1) % words.Length)
            {
                (char tone, double length) = words[i];
                length = Math.Min(length, chord.End - lead - time);
                int fifth = Enumerable.Range(bass + 5, 5).OrderBy(pitch => Math.Abs(pitch - bass - 7)).First(pitch =>
                    chord.Tones.Contains(pitch % 12));
                notes.Add(new Note(time, length, tone switch { '5' => fifth, '8' => bass + 12, _ => bass },
                    force + (time % 4 == 0 ? 0.15 : 0)));
                time += length;
            }
            if (lead > 0) notes.Add(new Note(time, lead, Step(next, next > bass ? -1 : 1, scale), force));
        }
        return notes;
    }

    /// <summary>
    /// Drum strokes, one sign a sixteenth: "X" strong, "x" normal, "o" soft, "." rest. The pattern repeats until the end.
    /// </summary>
    public static IEnumerable<(double Start, double Force)> Rhythm(string pattern, int fromBar, int bars)
    {
        pattern = pattern.Replace(" ", "");
        for (int i = 0; i < bars * 16; i++)
        {
            double force = pattern[i % pattern.Length] switch { 'X' => 1, 'x' => 0.7, 'o' => 0.4, _ => 0.0 };
            if (force > 0) yield return (fromBar * Bar + i / 2.0, force);
        }
    }

    public static IEnumerable<Note> From(this IEnumerable<Note> notes, int bar) =>
        notes.Select(note => note with { Start = note.Start + bar * Bar });

    public static double Hz(int pitch) => 440 * Math.Pow(2, (pitch - 69) / 12.0);

    /// <summary>"F#5" in hertz.</summary>
    public static double Hz(string name) => Hz(Class(name[..^1]) + 12 * (name[^1] - '0' + 1));

    internal static int Step(int pitch, int direction, int[] scale)
    {
        do pitch += direction;
        while (!scale.Contains(pitch % 12));
        return pitch;
    }

    private static IEnumerable<string> Bars(string text) =>
        text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private static int Class(string name) =>
        (name[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, 'B' => 11, _ =>
            throw new FormatException(name) }
        + (name.Length > 1 ? name[1] == '#' ? 1 : 11 : 0)) % 12;

    private static Chord Parse(string name, double start, double length)
    {
        string[] parts = name.Split('/');
        int rootLength = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        int root = Class(parts[0][..rootLength]);
        int[] tones = _kinds[parts[0][rootLength..]].Select(tone => (root + tone) % 12).ToArray();
        return new Chord(name, start, length, parts.Length > 1 ? Class(parts[1]) : root, tones);
    }

    private static IEnumerable<int[]> Choices(int[] pitches, int count) => count == 0
        ? [[]]
        : pitches.SelectMany((pitch, i) => Choices(pitches[(i + 1)..], count - 1).Select(rest => (int[])[pitch, .. rest]));

    private static bool Complete(int[] choice, Chord chord) =>
        choice.Select(pitch => pitch % 12).Distinct().Count() == Math.Min(choice.Length, chord.Tones.Length)
        && choice.Any(pitch => pitch % 12 == chord.Tones[1])
        && choice.Zip(choice.Skip(1), (a, b) => b - a).All(gap => gap is > 1 and < 10);
}
