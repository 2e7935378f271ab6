/*
 * Makes the wordless voices of heroes, pets, monsters and the player's chat calls. The table
 * _everybody holds the data: each Speaker has one Voice and a list of Calls, each with a moment,
 * letters to utter and a tune. All walks through speakers and their calls, and Make turns each
 * pair into a SoundPiece, choosing loudness and takes from the moment. The voice speaks only when
 * the piece's function is called with a Dice, so listing the pieces is cheap. To add a sound, add
 * an entry to the table; no other code here needs to know of it.
 */
namespace Valley.ContentBuild;

/// <summary>
/// Heroes, pets and monsters speak without words. Everybody has a pitch, a size of head and a temper of his own.
/// </summary>
public static class Calls
{
    /// <summary>When it is heard, its letters, and its tune in semitones above the calm voice.</summary>
    private sealed record Call(string Moment, string Letters, params double[] Tune);

    /// <summary>
    /// One Voice serves all calls of a speaker, so changing a number in it changes the whole set.
    /// Calls may hold any selection of moments: the hunter has no attack, battle or death, and the
    /// golem is never touched. Name becomes part of the piece's name, and the name "chat" is also
    /// tested in Make.
    /// </summary>
    private sealed record Speaker(string Name, Voice Voice, params Call[] Calls);

    /// <summary>
    /// Tunes and letters need not match in number: "hm" has three tones, "umplin" four. Negative
    /// tones lie below the calm voice, and 12 is an octave above it. From steeplejack to badger all
    /// share the same seven tunes, and the letters are built by hand from two words: battle is
    /// skill plus attack, death is the attack between "ao" and "u", touched-1 the attack twice,
    /// touched-2 the skill, touched-3 the attack plus "ohaa". From popcorn to crumble, touched-1
    /// and touched-2 are the first and last three letters of the skill. Nothing derives these, so
    /// change a word everywhere.
    /// </summary>
    private static readonly Speaker[] _everybody =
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
        new("steeplejack", new(196, 1.0, 0.1, 0.1, 0.14),
            new("attack", "hey", 3, 7, 4), new("skill", "hoya", 0, 5, 9, 7), new("battle", "hoyahey", 0, 5, 9, 12, 9),
            new("death", "aoheyu", 7, 3, -3, -7), new("touched-1", "heyhey", 0, 4, 7, 4), new("touched-2", "hoya", 5, 7, 4, 0),
            new("touched-3", "heyohaa", 2, 7, 9, 5)),
        new("painter", new(415, 0.72, 0.16, 0, 0.12),
            new("attack", "tii", 3, 7, 4), new("skill", "lila", 0, 5, 9, 7), new("battle", "lilatii", 0, 5, 9, 12, 9),
            new("death", "aotiiu", 7, 3, -3, -7), new("touched-1", "tiitii", 0, 4, 7, 4), new("touched-2", "lila", 5, 7, 4, 0),
            new("touched-3", "tiiohaa", 2, 7, 9, 5)),
        new("flier", new(392, 0.74, 0.14, 0, 0.1),
            new("attack", "hui", 3, 7, 4), new("skill", "yuhu", 0, 5, 9, 7), new("battle", "yuhuhui", 0, 5, 9, 12, 9),
            new("death", "aohuiu", 7, 3, -3, -7), new("touched-1", "huihui", 0, 4, 7, 4), new("touched-2", "yuhu", 5, 7, 4, 0),
            new("touched-3", "huiohaa", 2, 7, 9, 5)),
        new("squirrel", new(466, 0.62, 0.3, 0.05, 0.08),
            new("attack", "tik", 3, 7, 4), new("skill", "titita", 0, 5, 9, 7), new("battle", "tititatik", 0, 5, 9, 12, 9),
            new("death", "aotiku", 7, 3, -3, -7), new("touched-1", "tiktik", 0, 4, 7, 4), new("touched-2", "titita", 5, 7, 4, 0),
            new("touched-3", "tikohaa", 2, 7, 9, 5)),
        new("sheep", new(233, 1.05, 0.18, 0.2, 0.17),
            new("attack", "mee", 3, 7, 4), new("skill", "meelu", 0, 5, 9, 7), new("battle", "meelumee", 0, 5, 9, 12, 9),
            new("death", "aomeeu", 7, 3, -3, -7), new("touched-1", "meemee", 0, 4, 7, 4), new("touched-2", "meelu", 5, 7, 4, 0),
            new("touched-3", "meeohaa", 2, 7, 9, 5)),
        new("hedgehog", new(185, 0.68, 0.3, 0.45, 0.12),
            new("attack", "hm", 3, 7, 4), new("skill", "rrumo", 0, 5, 9, 7), new("battle", "rrumohm", 0, 5, 9, 12, 9),
            new("death", "aohmu", 7, 3, -3, -7), new("touched-1", "hmhm", 0, 4, 7, 4), new("touched-2", "rrumo", 5, 7, 4, 0),
            new("touched-3", "hmohaa", 2, 7, 9, 5)),
        new("knitter", new(262, 0.95, 0.22, 0.15, 0.13),
            new("attack", "ha", 3, 7, 4), new("skill", "ohwell", 0, 5, 9, 7), new("battle", "ohwellha", 0, 5, 9, 12, 9),
            new("death", "aohau", 7, 3, -3, -7), new("touched-1", "haha", 0, 4, 7, 4), new("touched-2", "ohwell", 5, 7, 4, 0),
            new("touched-3", "haohaa", 2, 7, 9, 5)),
        new("badger", new(131, 1.18, 0.1, 0.4, 0.15),
            new("attack", "bom", 3, 7, 4), new("skill", "bomboom", 0, 5, 9, 7), new("battle", "bomboombom", 0, 5, 9, 12, 9),
            new("death", "aobomu", 7, 3, -3, -7), new("touched-1", "bombom", 0, 4, 7, 4), new("touched-2", "bomboom", 5, 7, 4, 0),
            new("touched-3", "bomohaa", 2, 7, 9, 5)),
        new("popcorn", new(523, 0.5, 0.18, 0.05, 0.1),
            new("skill", "poporn", 0, 5, 9, 7), new("touched-1", "pop", 5, 9, 7), new("touched-2", "orn", 0, 7, 4)),
        new("pistachio", new(440, 0.6, 0.18, 0, 0.1),
            new("skill", "pitaio", 0, 5, 9, 7), new("touched-1", "pit", 5, 9, 7), new("touched-2", "aio", 0, 7, 4)),
        new("pecan", new(660, 0.45, 0.18, 0.1, 0.1),
            new("skill", "pean", 0, 5, 9, 7), new("touched-1", "pea", 5, 9, 7), new("touched-2", "ean", 0, 7, 4)),
        new("vindaloo", new(349, 0.7, 0.18, 0.5, 0.1),
            new("skill", "inaloo", 0, 5, 9, 7), new("touched-1", "ina", 5, 9, 7), new("touched-2", "loo", 0, 7, 4)),
        new("dumpling", new(294, 0.7, 0.18, 0.5, 0.1),
            new("skill", "umplin", 0, 5, 9, 7), new("touched-1", "ump", 5, 9, 7), new("touched-2", "lin", 0, 7, 4)),
        new("tapioca", new(587, 0.52, 0.18, 0, 0.1),
            new("skill", "tapioa", 0, 5, 9, 7), new("touched-1", "tap", 5, 9, 7), new("touched-2", "ioa", 0, 7, 4)),
        new("pudding", new(165, 1.1, 0.18, 0.2, 0.1),
            new("skill", "puin", 0, 5, 9, 7), new("touched-1", "pui", 5, 9, 7), new("touched-2", "uin", 0, 7, 4)),
        new("pancake", new(392, 0.8, 0.18, 0, 0.1),
            new("skill", "panae", 0, 5, 9, 7), new("touched-1", "pan", 5, 9, 7), new("touched-2", "nae", 0, 7, 4)),
        new("cocoa", new(330, 0.6, 0.18, 0.1, 0.1),
            new("skill", "ooa", 0, 5, 9, 7), new("touched-1", "ooa", 5, 9, 7), new("touched-2", "ooa", 0, 7, 4)),
        new("popover", new(494, 0.5, 0.18, 0, 0.1),
            new("skill", "popoer", 0, 5, 9, 7), new("touched-1", "pop", 5, 9, 7), new("touched-2", "oer", 0, 7, 4)),
        new("noodle", new(262, 0.75, 0.18, 0.1, 0.1),
            new("skill", "noole", 0, 5, 9, 7), new("touched-1", "noo", 5, 9, 7), new("touched-2", "ole", 0, 7, 4)),
        new("crumble", new(220, 0.55, 0.18, 0.7, 0.1),
            new("skill", "rumle", 0, 5, 9, 7), new("touched-1", "rum", 5, 9, 7), new("touched-2", "mle", 0, 7, 4)),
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

    /// <summary>
    /// Pieces come in table order, speaker by speaker. The query is lazy and builds new SoundPiece
    /// objects each time it is enumerated, so keep a list if the same objects are needed twice.
    /// </summary>
    public static IEnumerable<SoundPiece> All =>
        _everybody.SelectMany(speaker => speaker.Calls.Select(call => Make(speaker, call)));

    /// <summary>
    /// The name joins speaker and moment, as in call/mage-skill. A moment given twice to one
    /// speaker, or two speakers with one name, would yield two pieces with the same name, and
    /// nothing here checks for that.
    /// </summary>
    private static SoundPiece Make(Speaker speaker, Call call)
    {
        // An attack call returns with blow after blow, so it is made quieter and in several takes
        // to wear less on the ear. The chat speaker's "attack" is a call to others and not a blow,
        // so it is left out and keeps the normal level and a single take.
        bool isOften = call.Moment == "attack" && speaker.Name != "chat";
        // Vanguard's attack gets Normal - 3, its battle cry Normal + 1, and its skill, death and
        // touched calls plain Normal. A moment with an unknown or misspelt name also falls through
        // to 0 without an error.
        double extra = isOften ? -3 : call.Moment == "battle" ? 1 : 0;
        // Say gets the dice at the time of making, which is what lets the three takes of an attack
        // differ while letters and tune stay the same. Make adds no room of its own, unlike World
        // in the battle sounds. InWorld is set for every speaker, chat included.
        return new SoundPiece($"call/{speaker.Name}-{call.Moment}", SoundLevel.Normal + extra, dice =>
            speaker.Voice.Say(call.Letters, dice, call.Tune))
        {
            Takes = isOften ? 3 : 1,
            InWorld = true,
        };
    }
}
