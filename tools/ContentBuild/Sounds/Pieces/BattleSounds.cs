namespace Valley.ContentBuild;

/// <summary>
/// The battlefield. What hits is short, low and dry; what helps is round and rises; what hinders falls or wobbles. Nothing
/// cracks, screams or splashes: weapons are toys of good wood and thin metal. Sounds of the world have one channel, messages to
/// the player two. The game starts a shot's sound with the cast, so the way back of an arm, a string or a spell is part of it:
/// the blow comes when the tables say.
/// </summary>
public static partial class BattleSounds
{
    private static readonly Room _field = new(0.6, 3800, 0.4);
    private static readonly Room _wide = new(1.6, 4200, 0.9);

    public static IEnumerable<SoundPiece> All => [.. Weapons, .. Trades, .. Skills, .. Fates, .. Buildings, .. Messages];

    private static SoundPiece World(string name, double loudness, int takes, Func<Dice, Wave> make, Room? room = null) =>
        new("battle/" + name, loudness, dice => new Stereo().Add(make(dice))
            .In(room ?? _field, room is null ? -15 : -10)) { Takes = takes, InWorld = true };
}
