namespace Valley.ContentBuild;

/// <summary>
/// Heroes, pets and monsters speak without words. Everybody has a pitch, a size of head and a temper of his own.
/// </summary>
public static class Calls
{
    /// <summary>When it is heard, its letters, and its tune in semitones above the calm voice.</summary>
    private sealed record Call(string Moment, string Letters, params double[] Tune);

    private sealed record Speaker(string Name, Voice Voice, params Call[] Calls);

    private static readonly Speaker[] Everybody =
    [
        new("vanguard", new(220, 0.92, 0.1, 0.08, 0.13),
            new("attack", "hya", 3, 7, 4), new("skill", "heiya", 0, 5, 9, 7), new("battle", "haaha", 2, 5, 9, 12),
            new("death", "aaohu", 7, 3, -3, -7), new("touched-1", "heeyo", 0, 4, 7, 4), new("touched-2", "hoha", 0, 0, 5),
            new("touched-3", "yeaa", 2, 7, 9, 5)),
        new("marksman", new(294, 0.82, 0.14, 0, 0.11),
            new("attack", "hep", 4, 7, 5), new("skill", "yupa", 2, 9, 7), new("battle", "heyahe", 0, 5, 9, 12, 9),
            new("death", "oheu", 9, 4, 0, -5), new("touched-1", "lalala", 0, 4, 7, 4), new("touched-2", "hihe", 7, 4, 7),
            new("touched-3", "ohoo", 0, 7, 5)),
        new("mage", new(147, 1.02, 0.2, 0.22, 0.16),
            new("attack", "hoh", 2, 5, 2), new("skill", "wuuwa", 0, 3, 7, 10), new("battle", "ohaalo", 0, 5, 7, 12),
            new("death", "uaou", 5, 2, -2, -7), new("touched-1", "hoohoo", 2, 5, 0, 3), new("touched-2", "mmhm", 0, 2, 5),
            new("touched-3", "ohoho", 5, 3, 5, 2)),
        new("assassin", new(247, 0.78, 0.55, 0.05, 0.1),
            new("attack", "he", 5, 2), new("skill", "hahe", 0, 7, 3), new("battle", "heheha", 3, 5, 7, 10),
            new("death", "hahu", 7, 0, -6), new("touched-1", "nyau", 3, 8, 2), new("touched-2", "hehe", 5, 3, 5),
            new("touched-3", "hmmn", 2, 0, 4)),
        new("support", new(370, 0.72, 0.14, 0, 0.13),
            new("attack", "hai", 2, 5, 4), new("skill", "lilaa", 0, 4, 9, 12), new("battle", "yahuuli", 0, 5, 9, 12, 16),
            new("death", "aluu", 9, 5, 0, -3), new("touched-1", "helouu", 0, 4, 7, 5), new("touched-2", "tihihi", 7, 9, 7, 9),
            new("touched-3", "yaai", 4, 9, 12)),
        new("guardian", new(110, 1.22, 0.1, 0.38, 0.17),
            new("attack", "hoh", 3, 5, 0), new("skill", "rooha", 0, 2, 7, 5), new("battle", "wraaho", 0, 5, 9, 7),
            new("death", "oouhu", 5, 2, -2, -5), new("touched-1", "hohoho", 0, 3, 0, 3), new("touched-2", "hmm", 2, 0, -2),
            new("touched-3", "yooh", 0, 5, 3)),
        new("hunter", new(587, 0.5, 0.2, 0.1, 0.075),
            new("skill", "yipyap", 5, 12, 5, 9), new("touched-1", "yip", 5, 12, 7), new("touched-2", "wiiyu", 0, 7, 12, 5)),
        new("bearer", new(165, 0.85, 0.12, 0.1, 0.2),
            new("skill", "moowo", 0, 3, 7, 5), new("touched-1", "moo", 0, 4, 2), new("touched-2", "bubu", 3, 0, 3)),
        new("spitter", new(147, 0.7, 0.1, 0.85, 0.12),
            new("skill", "rowrop", 0, 7, 0, 9), new("touched-1", "rop", 0, 5, 3), new("touched-2", "rrorro", 0, 2, 4, 7)),
        new("healer", new(494, 0.62, 0.25, 0, 0.16),
            new("skill", "luuliwi", 0, 7, 5, 12), new("touched-1", "wiu", 5, 12, 7), new("touched-2", "luluu", 0, 4, 9)),
        new("golem", new(73, 1.5, 0.12, 0.7, 0.2),
            new("attack", "ruoh", 3, 5, 0), new("skill", "wroaa", 0, 5, 7, 3), new("death", "ooouu", 3, 0, -4, -9)),
        new("mushroom", new(494, 0.55, 0.25, 0.1, 0.09),
            new("attack", "pupa", 0, 5, 9), new("skill", "pipupa", 0, 4, 7, 12), new("death", "piiuu", 9, 7, 0, -7)),
        new("guard", new(123, 1.15, 0.3, 0.3, 0.2),
            new("attack", "moh", 0, 5, 3), new("skill", "ohmm", 0, 7, 5, 7), new("death", "aoomm", 5, 2, -5, -12)),
        new("chat", new(262, 0.84, 0.12, 0.02, 0.13),
            new("hello", "heeyo", 0, 5, 9, 7), new("attack", "hahayaa", 2, 4, 7, 9, 12), new("back", "wowowo", 7, 4, 7, 2, 0),
            new("help", "heiheii", 7, 9, 7, 12), new("thanks", "taanuu", 4, 7, 4, 2),
            new("bravo", "wouuhuu", 0, 7, 9, 14, 12), new("phew", "hyuuhuu", 12, 11, 4, 2, 0),
            new("comfort", "nonaluu", 5, 7, 4, 2, 4)),
    ];

    public static IEnumerable<SoundPiece> All =>
        Everybody.SelectMany(speaker => speaker.Calls.Select(call => Make(speaker, call)));

    private static SoundPiece Make(Speaker speaker, Call call)
    {
        bool isOften = call.Moment == "attack" && speaker.Name != "chat";
        double extra = isOften ? -3 : call.Moment == "battle" ? 1 : 0;
        return new SoundPiece($"call/{speaker.Name}-{call.Moment}", SoundLevel.Normal + extra, dice =>
            speaker.Voice.Say(call.Letters, dice, call.Tune))
        {
            Takes = isOften ? 3 : 1,
            InWorld = true,
        };
    }
}
