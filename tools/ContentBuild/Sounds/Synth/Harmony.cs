/*
 * Tests composed notes against rules of harmony and throws when any is broken. One check walks a
 * melody note by note, against the scale and the chords it sounds over; the other compares two
 * voices at every fourth eighth. Both gather their faults first and pass them to Report, so one
 * exception names them together. Scale and chord tests use the pitch modulo 12, which leaves the
 * octave out.
 */
namespace Valley.ContentBuild;

/// <summary>The rules every melody here keeps. A piece that breaks one is not rendered.</summary>
public static class Harmony
{
    public static void Check(string piece, List<Note> melody, List<Chord> chords, int[] scale)
    {
        List<string> faults = [];
        for (int i = 0; i < melody.Count; i++)
        {
            Note note = melody[i];
            // Takes the latest chord in list order that has begun, so chords must be sorted by
            // start. Last throws if the note starts before the first chord.
            Chord chord = chords.Last(candidate => candidate.Start <= note.Start);
            string name = $"note {i + 1} (bar {(int)note.Start / Score.Bar + 1}, over {chord.Name})";
            // A note outside the scale still passes if its chord contains it, which permits
            // borrowed chords.
            if (!scale.Contains(note.Pitch % 12)
                && !chord.Tones.Contains(note.Pitch % 12)) faults.Add($"{name} is outside the scale");
            if (i > 0 && Math.Abs(note.Pitch - melody[i - 1].Pitch) > 12) faults.Add($"{name} leaps further than an octave");
            foreach (Chord? under in chords.Where(under => under.Start < note.End && under.End > note.Start))
            {
                if (under.Tones.Contains(note.Pitch % 12)) continue;
                // Counts the eighths shared with this chord. A note from 6 to 10 over a chord
                // starting at 8 shares 2, too long to hang over if it is foreign there.
                double sounding = Math.Min(note.End, under.End) - Math.Max(note.Start, under.Start);
                if (under.Start > note.Start && sounding > 1) faults.Add($"{name} does not fit {under.Name} that follows");
                else if (note.Start % 4 == 0) faults.Add($"{name} is no chord tone on a strong beat");
                else if (sounding > 2) faults.Add($"{name} is foreign to the chord and too long");
                else if (i + 1 < melody.Count && Math.Abs(melody[i + 1].Pitch - note.Pitch) > 2) faults
                    .Add($"{name} is foreign to the chord and left by a leap");
            }
        }
        Report(piece, faults);
    }

    /// <summary>Two voices: no rubbing seconds and sevenths on strong beats, no fifths or octaves in parallel.</summary>
    public static void Check(string piece, List<Note> upper, List<Note> lower, List<Chord> chords)
    {
        List<string> faults = [];
        (int Upper, int Lower)? before = null;
        // Looks at strong beats only; clashes between them pass. The last chord's end sets the
        // range, so the chord list must not be empty.
        for (double time = 0.0; time < chords[^1].End; time += 4)
        {
            List<Note> above = upper.Where(note => note.Start <= time && note.End > time).ToList();
            List<Note> below = lower.Where(note => note.Start <= time && note.End > time).ToList();
            if (above.Count == 0 || below.Count == 0)
            {
                // A rest in either voice forgets the last pair, so parallels are not counted
                // across a gap.
                before = null;
                continue;
            }
            (int Upper, int Lower) now = (Upper: above[0].Pitch, Lower: below[0].Pitch);
            // Folds octaves away: 1 is a minor second, 11 a major seventh, 7 a fifth and 0 a
            // unison or octave.
            int distance = Math.Abs(now.Upper - now.Lower) % 12;
            if (distance is 1 or 11) faults.Add($"bar {(int)time / Score.Bar + 1}: the voices rub");
            // Pitches 67 over 60 moving to 69 over 62 keep distance 7 and both rise: parallel
            // fifths. A repeated pair passes, because the upper voice must have moved.
            if (distance is 0 or 7 && before is { } last && Math.Abs(last.Upper - last.Lower) % 12 == distance
                && last.Upper != now.Upper && Math.Sign(now.Upper - last.Upper) == Math.Sign(now.Lower - last.Lower))
            {
                faults.Add($"bar {(int)time / Score.Bar + 1}: parallel {(distance == 7 ? "fifths" : "octaves")}");
            }
            before = now;
        }
        Report(piece, faults);
    }

    private static void Report(string piece, List<string> faults)
    {
        if (faults.Count > 0) throw new InvalidOperationException($"{piece}: {string.Join("; ", faults)}");
    }
}
