namespace Valley.Battle;

/// <summary>
/// All that the simulation asks of its surroundings. Every member starts as one that does nothing, so a battle runs
/// bare; what is set later is guarded: an exception of the picture is logged here and changes nothing in the battle.
/// </summary>
public static class Stage
{
    private static readonly NoStage Nothing = new();

    public static IBattleArt Art { get; set => field = new GuardedArt(value); } = Nothing;

    public static IBattleEffects Effects { get; set => field = new GuardedEffects(value); } = Nothing;

    public static IBattleSounds Sounds { get; set => field = new GuardedSounds(value); } = Nothing;

    public static IBattleScreen Screen { get; set => field = new GuardedScreen(value); } = Nothing;

    public static IBattleCamera Camera { get; set => field = new GuardedCamera(value); } = Nothing;

    public static IBattleHost Host { get; set => field = new GuardedHost(value); } = Nothing;

    /// <summary>Takes every member back to the one that does nothing.</summary>
    public static void Clear()
    {
        Art = Nothing;
        Effects = Nothing;
        Sounds = Nothing;
        Screen = Nothing;
        Camera = Nothing;
        Host = Nothing;
    }
}
