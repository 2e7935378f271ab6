using UdpMsg;
using Valley.Battle;

namespace Valley.Servers;

/// <summary>Makes the frames of a battle, one every 50 ms, out of what its players send, and keeps them all.</summary>
internal sealed class FrameStream
{
    private const int MostWaiting = 10;

    private static readonly TimeSpan _length = TimeSpan.FromMilliseconds(FrameSyncSys.LOGIC_FRAME_DELTA);

    private readonly List<s2c_onFrame> _frames = [];
    private readonly SortedDictionary<int, Queue<frameMsg>> _operations = [];
    private TimeSpan? _start;

    public int Count => _frames.Count;

    public bool IsRunning => _start is not null;

    public s2c_onFrame this[int id] => _frames[id];

    public void Start(TimeSpan now) => _start = now;

    /// <summary>
    /// One operation of a player in a frame: a second one waits, because dropping it could lose the release of a stick. Of
    /// several directions only the last counts: a bad line brings many at once, and the hero would take them one after another.
    /// Nor does anything wait for a step, which is asked for again as long as the stick is held.
    /// </summary>
    public void Add(int uid, int operation, int angle, int arg)
    {
        if (!_operations.TryGetValue(uid, out Queue<frameMsg>? own)) _operations.Add(uid, own = []);
        if (own.LastOrDefault() is { } last && (InputType)last.Optype == InputType.Move && (InputType)operation != InputType.MoveEnd)
            (last.Optype, last.Angle, last.Arg2) = (operation, angle, arg);
        else if (own.Count < MostWaiting) own.Enqueue(new frameMsg { Uid = uid, Optype = operation, Angle = angle, Arg2 = arg });
    }

    public static bool IsWalk(int operation) => (InputType)operation is InputType.Move or InputType.MoveEnd;

    /// <summary>The next frame when its time has come. The times count from the start, so that no drift builds up.</summary>
    public s2c_onFrame? Next(TimeSpan now)
    {
        if (_start is null || now < _start + _frames.Count * _length) return null;
        s2c_onFrame frame = new() { FrameId = _frames.Count };
        foreach (Queue<frameMsg> own in _operations.Values)
        {
            if (own.TryDequeue(out frameMsg? operation)) frame.Msg.Add(operation);
        }
        _frames.Add(frame);
        return frame;
    }
}
