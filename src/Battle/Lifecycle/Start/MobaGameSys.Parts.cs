using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// What belongs to this battle and to no other. All of it is made with the battle and goes with it, so that nothing has
/// to be emptied for the next one.
/// </summary>
public sealed partial class MobaGameSys
{
    private readonly Dictionary<Type, object> _parts = [];
    private readonly List<IDisposable> _disposables = [];

    public FrameSyncSys Frames { get; } = new();

    public TimerFrameSys Timers { get; } = new();

    public InputSys Input { get; } = new();

    public BattleScene Scene { get; } = new();

    public BulletManager Bullets { get; } = new();

    /// <summary>The frame server of a battle without one.</summary>
    public LocalNetSys LocalNet { get; } = new();

    internal BattleChance Chance { get; set; } = new();

    /// <summary>
    /// A part that others hang on the battle: made when it is first asked for, the same one until the battle is dropped.
    /// One that can be disposed is so when the battle ends, the last made first; it can still be reached then.
    /// </summary>
    public T Part<T>() where T : class, new()
    {
        if (_parts.TryGetValue(typeof(T), out object? known)) return (T)known;
        T made = new();
        _parts.Add(typeof(T), made);
        if (made is IDisposable disposable) _disposables.Add(disposable);
        return made;
    }

    private void DisposeParts()
    {
        for (int i = _disposables.Count - 1; i >= 0; i--) Try(_disposables[i].Dispose);
        _disposables.Clear();
    }

    /// <summary>The end of a battle goes on, whatever fails in it.</summary>
    internal static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            Log.Error("A step of the battle's end failed", fault);
        }
    }
}
