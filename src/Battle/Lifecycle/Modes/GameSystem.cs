using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// A mode: what it loads and by which cores it is played. Cores run in the order in which the mode adds them, in each
/// frame after the world and the timers.
/// </summary>
public abstract partial class GameSystem : IGameSystem
{
    private readonly OrderedMap<EGameCore, IGameCore> _cores = new();

    public abstract MobaGameLoadData GetLoadData();

    public void AddGameCore(EGameCore key, IGameCore core) => _cores.Add(key, core);

    public IGameCore? GetGameCore(EGameCore key) => _cores.TryGetValue(key, out IGameCore? core) ? core : null;

    public void Init()
    {
        OnInit();
        ForEachCore(static core => core.Enter());
        ForEachCore(static core => core.EnterFinish());
        OnStart();
    }

    public virtual void OnFrameSyncUpdate()
    {
        TimerFrameSys.instance.OnLogicFrame();
        ForEachCore(static core => core.OnLogicFrame());
    }

    public virtual void Clear()
    {
        ForEachCore(static core => core.Exit());
        ForEachCore(static core => core.ExitFinish());
        OnDestroy();
    }

    /// <summary>Once a rendered frame. What happens here reaches the battle through operations only.</summary>
    public virtual void OnFrameUpdate()
    {
    }

    /// <summary>At the start of a logic frame, for what the player did beside his operations.</summary>
    public virtual void OnLocalInput(ELocalInput input, int arg1, int arg2)
    {
    }

    /// <summary>The world stands: time to add the cores.</summary>
    protected virtual void OnInit()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    /// <summary>The fault of one core must not keep the others from their frame.</summary>
    private void ForEachCore(Action<IGameCore> step)
    {
        for (int i = 0; i < _cores.Count; i++)
        {
            try
            {
                step(_cores.ValueAt(i));
            }
            catch (Exception fault)
            {
                Log.Error($"{_cores.ValueAt(i).GetType().Name}", fault);
            }
        }
    }
}
