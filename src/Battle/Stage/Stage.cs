namespace Valley.Battle;

/// <summary>
/// Where battles are fought, one at a time, and all that the simulation asks of its surroundings. Every member starts as
/// one that does nothing, so a battle runs bare; what is set later is guarded: an exception of the picture is logged here
/// and changes nothing in the battle. The process has one stage for all its threads; a thread that has its own fights
/// beside them.
/// </summary>
public sealed class Stage
{
    private static readonly NoStage _nothing = new();
    private static readonly Stage _ofProcess = new();

    [ThreadStatic]
    private static Stage? _ofThread;

    private volatile MobaGameSys _battle = new();
    private IBattleArt _art = _nothing;
    private IBattleEffects _effects = _nothing;
    private IBattleSounds _sounds = _nothing;
    private IBattleScreen _screen = _nothing;
    private IBattleCamera _camera = _nothing;
    private IBattleHost _host = _nothing;

    private Stage()
    {
    }

    public static IBattleArt Art
    {
        get => Here._art;
        set => Here._art = new GuardedArt(value);
    }

    public static IBattleEffects Effects
    {
        get => Here._effects;
        set => Here._effects = new GuardedEffects(value);
    }

    public static IBattleSounds Sounds
    {
        get => Here._sounds;
        set => Here._sounds = new GuardedSounds(value);
    }

    public static IBattleScreen Screen
    {
        get => Here._screen;
        set => Here._screen = new GuardedScreen(value);
    }

    public static IBattleCamera Camera
    {
        get => Here._camera;
        set => Here._camera = new GuardedCamera(value);
    }

    public static IBattleHost Host
    {
        get => Here._host;
        set => Here._host = new GuardedHost(value);
    }

    internal static MobaGameSys Battle
    {
        get => Here._battle;
        set => Here._battle = value;
    }

    private static Stage Here => _ofThread ?? _ofProcess;

    /// <summary>From now on this thread has a stage of its own, with nothing but this art on it.</summary>
    public static void SetApart(IBattleArt art)
    {
        _ofThread = new Stage();
        Art = art;
    }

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
