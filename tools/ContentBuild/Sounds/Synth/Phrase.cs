namespace Valley.ContentBuild;

/// <summary>A few notes one after another, for sounds too short to need a score.</summary>
public static class Phrase
{
    /// <param name="notes">"D5 A5 D6"; notes joined with "+" sound together.</param>
    /// <param name="gap">Seconds from one note to the next.</param>
    /// <param name="length">Seconds each note is held.</param>
    public static Wave Run(Instrument instrument, string notes, double gap, double length, Dice dice, double force = 0.7)
    {
        Wave run = new(0.0);
        string[] steps = notes.Split(' ');
        for (int i = 0; i < steps.Length; i++)
        {
            foreach (string name in steps[i].Split('+')) run.Add(instrument(Score.Hz(name), length, force, dice),
                i * dice.Near(gap, 0.02));
        }
        return run;
    }
}
