namespace Valley.ContentBuild;

/// <summary>
/// One piece of music in the making: players join one by one, then the room is put around them. A player's volume is how loud
/// he is heard while he plays, in decibels against the leading voice, whatever his instrument.
/// </summary>
public sealed class Band(string piece, double beatsPerMinute)
{
    private const double Lead = -18;
    private const int Takes = 4;

    private readonly Stereo _near = new();
    private readonly Stereo _far = new();
    private int _players;

    private double Eighth => 30 / beatsPerMinute;

    /// <param name="side">-1 is left, 1 is right.</param>
    /// <param name="room">How much of the player is heard through the room, in decibels.</param>
    public Band Play(Instrument instrument, IEnumerable<Note> notes, double volume, double side = 0, double room = -10)
    {
        Note[] score = notes.ToArray();
        Dice dice = Dice.For(piece, ++_players);
        Dictionary<(int Pitch, double Length, int Force), Wave> known = new();
        Wave part = new(score.Max(note => note.End) * Eighth + 3);
        foreach (Note note in score)
        {
            double force = Math.Clamp(dice.Near(note.Force, 0.07), 0.1, 1);
            (int Pitch, double Length, int) key = (note.Pitch, note.Length, (int)(force * 5));
            if (!known.TryGetValue(key, out Wave? sound))
            {
                known[key] = sound = instrument(Score.Hz(note.Pitch), note.Length * Eighth, (key.Item3 + 0.5) / 5, dice);
            }
            part.Add(sound, Late(note.Start, dice), 14 * Math.Log10(force));
        }
        return Join(part, volume, side, room);
    }

    public Band Beat(Func<double, Dice, Wave> drum, IEnumerable<(double Start, double Force)> strokes, double volume,
        double side = 0, double room = -16)
    {
        (double Start, double Force)[] rhythm = strokes.ToArray();
        Dice dice = Dice.For(piece, ++_players);
        Dictionary<(double Force, int Take), Wave> known = new();
        Wave part = new(rhythm.Max(stroke => stroke.Start) * Eighth + 3);
        for (int i = 0; i < rhythm.Length; i++)
        {
            (double Force, int) key = (rhythm[i].Force, i % Takes);
            if (!known.TryGetValue(key, out Wave? sound)) known[key] = sound = drum(key.Force, dice);
            part.Add(sound, Late(rhythm[i].Start, dice), 0.8 * dice.Next());
        }
        return Join(part, volume, side, room);
    }

    /// <summary>
    /// Puts the room around the players and some air above them; a loop of so many bars gets its own echo at its start.
    /// </summary>
    public Stereo Finish(Room room, int loopBars = 0)
    {
        _near.Add(room.Answer(_far)).Each(channel => channel.Centre().Add(channel.Copy().HighPass(1900), 0, -2));
        return loopBars > 0 ? _near.Loop(loopBars * Score.Bar * Eighth) : _near;
    }

    /// <summary>People are never quite on time: up to 6 ms late.</summary>
    private double Late(double start, Dice dice) => start * Eighth + 0.003 * (1 + dice.Next());

    private Band Join(Wave part, double volume, double side, double room)
    {
        double gain = Lead + volume - Loudness.Whole(part);
        _near.Add(part, 0, gain, side);
        _far.Add(part, 0, gain + room, side * 0.6);
        return this;
    }
}
