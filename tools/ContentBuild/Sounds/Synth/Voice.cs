namespace Valley.ContentBuild;

/// <summary>A small creature that speaks without words.</summary>
/// <param name="Hz">The pitch of its calm voice.</param>
/// <param name="Size">Of its head: 1 is a grown-up, 0.7 a child, 1.3 a giant.</param>
/// <param name="Breath">Share of air in the voice, 0 to 1.</param>
/// <param name="Grit">How rough it is, 0 to 1.</param>
/// <param name="Pace">Seconds a vowel lasts.</param>
public sealed record Voice(double Hz, double Size, double Breath = 0.12, double Grit = 0, double Pace = 0.14)
{
    /// <summary>
    /// What a letter does to the mouth: three resonances, how much voice and air pass, its share of a vowel's time.
    /// </summary>
    private readonly record struct Mouth(double First, double Second, double Third, double Tone, double Air, double Time);

    private static readonly Dictionary<char, Mouth> _letters = new()
    {
        ['a'] = new(820, 1350, 2650, 1, 1, 1),
        ['e'] = new(520, 1850, 2600, 1, 1, 1),
        ['i'] = new(310, 2250, 3000, 0.9, 1, 1),
        ['o'] = new(470, 880, 2550, 1, 1, 1),
        ['u'] = new(330, 720, 2350, 0.9, 1, 1),
        ['y'] = new(280, 2300, 3050, 0.7, 1, 0.35),
        ['w'] = new(300, 640, 2300, 0.7, 1, 0.4),
        ['l'] = new(360, 1150, 2800, 0.6, 0.6, 0.4),
        ['m'] = new(250, 1050, 2100, 0.35, 0.1, 0.6),
        ['n'] = new(260, 1550, 2500, 0.35, 0.1, 0.5),
        ['r'] = new(420, 1150, 1650, 0.7, 1, 0.6),
        ['h'] = new(0, 0, 0, 0.04, 4, 0.35),
        ['b'] = new(260, 800, 2200, 0.05, 0.1, 0.2),
        ['d'] = new(300, 1700, 2700, 0.05, 0.3, 0.2),
        ['p'] = new(300, 800, 2200, 0, 0, 0.25),
        ['t'] = new(320, 1900, 2900, 0, 6, 0.15),
        ['k'] = new(320, 1700, 2300, 0, 5, 0.2),
    };

    /// <param name="sounds">Letters: "hya", "moo"; a doubled vowel lasts longer.</param>
    /// <param name="tune">Semitones above the calm voice, spread evenly over the call.</param>
    public Wave Say(string sounds, Dice dice, params double[] tune)
    {
        Mouth[] mouths = sounds.Select((letter, i) => _letters[letter] is { First: 0 } open
            ? _letters[sounds[i + 1 < sounds.Length ? i + 1 : i - 1]] with { Tone = open.Tone, Air = open.Air, Time = open.Time }
            : _letters[letter]).ToArray();
        double pace = dice.Near(Pace, 0.06);
        double[] times = new double[mouths.Length];
        for (int i = 1; i < times.Length; i++) times[i] = times[i - 1] + mouths[i - 1].Time * pace;
        double end = times[^1] + mouths[^1].Time * pace;

        // The mouth holds each letter for a while, then moves on within 35 ms.
        Contour Follow(Func<Mouth, double> part) => Contour.Through(mouths.SelectMany((mouth, i) => new[]
        {
            (times[i] + (i == 0 ? 0 : 0.012), part(mouth)),
            (Math.Max(times[i] + 0.013, (i + 1 < times.Length ? times[i + 1] : end) - 0.022), part(mouth)),
        }).ToArray());

        double calm = dice.Near(Hz, 0.025);
        Contour melody = new(t =>
        {
            // Each tone is held a moment before the voice slips to the next.
            double place = Math.Clamp(t / end, 0, 0.9999) * (tune.Length - 1);
            double slip = Math.Clamp((place % 1 - 0.3) / 0.45, 0, 1);
            double from = tune[(int)place];
            return from + (tune[Math.Min((int)place + 1, tune.Length - 1)] - from) * slip * slip * (3 - 2 * slip);
        });
        Contour pitch = new Contour(t => calm * Math.Pow(2, melody.At(t) / 12)) * Contour.Vibrato(6.2, 0.012, 0.12);
        double length = end + 0.09;
        Contour ending = Contour.Held(0.008, end - 0.03, 0.11);

        Wave tone = Tone.Saw(length, pitch).Add(Tone.Pulse(length, pitch, 0.3), 0, -8).Shape(Follow(mouth => mouth.Tone));
        if (Grit > 0) tone.Shape(Roughness(length, dice)).Saturate(1 + 2 * Grit);
        Wave air = Tone.Noise(length, dice).Shape(Follow(mouth => mouth.Air)).Scale(Breath);
        Wave source = tone.Add(air).Shape(ending);

        double[] strengths = [0, -5, -11, -17];
        Func<Mouth, double>[] resonances = [m => m.First, m => m.Second, m => m.Third, m => m.Third * 1.35];
        Wave call = new(length);
        for (int i = 0; i < resonances.Length; i++)
        {
            Func<Mouth, double> resonance = resonances[i];
            Contour hz = Follow(mouth => resonance(mouth) / Size);
            double width = (70 + 45 * i) / Size;
            call.Add(source.Copy().BandPass(hz, new Contour(t => Math.Max(1.5, hz.At(t) / width / 1.4))), 0, strengths[i]);
        }
        return call.Add(source.Copy().LowPass(pitch * 1.5), 0, -14).HighPass(Math.Min(120, Hz * 0.6)).Shape(ending).Gain(-4);
    }

    /// <summary>Every second swing of the throat is weaker, and none is quite like the last.</summary>
    private Contour Roughness(double length, Dice dice)
    {
        float[] chance = Enumerable.Range(0, (int)(length * 90) + 2).Select(_ => dice.Next()).ToArray();
        return new Contour(t => 1 - Grit * (0.35 + 0.25 * Math.Sin(Math.PI * Hz * t) + 0.35
            * chance[(int)(t * 90) % chance.Length]));
    }
}
