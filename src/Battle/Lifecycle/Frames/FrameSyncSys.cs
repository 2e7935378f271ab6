using UdpMsg;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Keeps the frames of a battle and runs them one after another, each exactly once. It never invents one: while the
/// next is missing, the battle waits.
/// </summary>
public sealed class FrameSyncSys
{
    /// <summary>Milliseconds of one logic frame.</summary>
    public const int LOGIC_FRAME_DELTA = 50;

    /// <summary>So many frames run at most in one rendered frame while the battle catches up.</summary>
    public const int MAX_ACCELERATE_RATE = 8;

    private const int FramesOfALongBattle = 10000;

    /// <summary>No battle lasts an hour: a higher number is damaged, and the battle would wait for all before it.</summary>
    private const int MostFrames = 60 * 60 * 1000 / LOGIC_FRAME_DELTA;

    private readonly Lock _sync = new();
    private readonly Signal _update = new();
    private readonly Signal<int> _offsetFrame = new();
    private readonly Dictionary<int, s2c_onFrame> _frames = [];
    private volatile int _curFrame;
    private volatile int _netFrame;
    private bool _running;
    private int? _lastOffsetFrame;
    private int _time;

    public static FrameSyncSys instance => MobaGameSys.instance.Frames;

    /// <summary>The clock of all rules: milliseconds of battle. The world is made at 0.</summary>
    public static int time => instance._time;

    /// <summary>The frame under way, or the next one between two frames.</summary>
    public int CurFrame => _curFrame;

    /// <summary>The newest frame that has arrived.</summary>
    public int NetFrame => _netFrame;

    /// <summary>
    /// By the clock of whoever knows the line: later ones wait, although they may have arrived, so that a line that brings
    /// them in bunches is played evenly. Without a clock each frame waits for its successor, which keeps them apart.
    /// </summary>
    public int? LastDueFrame { get; set; }

    /// <summary>Sees every frame when it is done.</summary>
    public IFrameWitness? Witness { get; set; }

    public event Action OnFrameSyncUpdate
    {
        add => _update.AddListener(value);
        remove => _update.RemoveListener(value);
    }

    public event Action<int> OnFrameSyncOffsetFrame
    {
        add => _offsetFrame.AddListener(value);
        remove => _offsetFrame.RemoveListener(value);
    }

    public void Init()
    {
        lock (_sync) _frames.EnsureCapacity(FramesOfALongBattle);
        _running = true;
        BDebug.Log("帧同步框架启动!", LogType.UI);
    }

    /// <summary>Called by the network, too. The first copy of a frame counts.</summary>
    public void AddLogicFrame(s2c_onFrame frame)
    {
        if (frame.FrameId is < 0 or > MostFrames) return;
        lock (_sync)
        {
            if (!_frames.TryAdd(frame.FrameId, frame)) return;
            if (frame.FrameId > _netFrame) _netFrame = frame.FrameId;
        }
    }

    public bool HasLogicFrame(int frameId)
    {
        lock (_sync) return _frames.ContainsKey(frameId);
    }

    public s2c_onFrame? GetLogicFrame(int frameId)
    {
        lock (_sync) return _frames.GetValueOrDefault(frameId);
    }

    public void OnFrameUpdate()
    {
        if (!_running) return;

        int offset = CMath.Max(_netFrame - _curFrame, 0);
        if (offset != _lastOffsetFrame)
        {
            _lastOffsetFrame = offset;
            _offsetFrame.Dispatch(offset);
        }

        int ready = LastDueFrame is { } due ? CMath.Min(_netFrame, due) + 1 - _curFrame : offset;
        for (int i = CMath.Min(ready, MAX_ACCELERATE_RATE); i > 0 && _running; i--)
        {
            InputSys.instance.CollectInput();
            s2c_onFrame? frame = GetLogicFrame(_curFrame);
            if (frame is null) return;
            RunOneFrame(frame);
        }
    }

    /// <summary>Whatever goes wrong inside, the frame is over afterwards: it must never run twice.</summary>
    public void RunOneFrame(s2c_onFrame frame)
    {
        _time += LOGIC_FRAME_DELTA;
        InputSys.instance.HandleLocalInputs();
        InputSys.instance.HandleFrameData(frame);
        _update.Dispatch();
        try
        {
            Witness?.OnFrameDone(frame);
        }
        catch (Exception fault)
        {
            Log.Error($"Frame {_curFrame}, witness", fault);
            DismissWitness();
        }

        _curFrame++;
    }

    /// <summary>No further frame runs, not even in the picture under way.</summary>
    public void Clear()
    {
        _running = false;
        DismissWitness();
    }

    /// <summary>It may hold a file, and the disk may be full.</summary>
    private void DismissWitness()
    {
        IFrameWitness? witness = Witness;
        Witness = null;
        try
        {
            (witness as IDisposable)?.Dispose();
        }
        catch (Exception fault)
        {
            Log.Error("The recording of the battle can't be closed", fault);
        }
    }
}
