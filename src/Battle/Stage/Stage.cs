namespace Valley.Battle;

/// <summary>
/// All that the simulation asks of its surroundings. Every member starts as one that does nothing, so a battle runs
/// bare; what is set later is guarded: an exception of the picture is logged here and changes nothing in the battle.
/// </summary>
public static class Stage
{
    private static readonly NoStage _nothing = new();

    public static IBattleArt Art { get; set => field = new GuardedArt(value); } = _nothing;

    public static IBattleEffects Effects { get; set => field = new GuardedEffects(value); } = _nothing;

    public static IBattleSounds Sounds { get; set => field = new GuardedSounds(value); } = _nothing;

    public static IBattleScreen Screen { get; set => field = new GuardedScreen(value); } = _nothing;

    public static IBattleCamera Camera { get; set => field = new GuardedCamera(value); } = _nothing;

    public static IBattleHost Host { get; set => field = new GuardedHost(value); } = _nothing;

    /// <summary>Takes every member back to the one that does nothing.</summary>
    public static void Clear()
    {
        Art = _nothing;
        Effects = _nothing;
        Sounds = _nothing;
        Screen = _nothing;
        Camera = _nothing;
        Host = _nothing;
    }
}
