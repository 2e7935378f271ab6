using UdpMsg;

namespace Valley.Servers;

/// <summary>Makes the frames of a battle, one every 50 ms, out of what its players send, and keeps them all.</summary>
internal sealed class FrameStream
{
    private const int MostWaiting = 10;

    private static readonly TimeSpan Length = TimeSpan.FromMilliseconds(Battle.FrameSyncSys.LOGIC_FRAME_DELTA);

    private readonly List<s2c_onFrame> frames = [];
    private readonly SortedDictionary<int, Queue<frameMsg>> operations = [];
    private TimeSpan? start;

    public int Count => frames.Count;

    public bool IsRunning => start is not null;

    public s2c_onFrame this[int id] => frames[id];

    public void Start(TimeSpan now) => start = now;

    /// <summary>One operation of a player in a frame: a second one waits, because dropping it could lose the release of a stick.</summary>
    public void Add(int uid, int operation, int angle, int arg)
    {
        if (!operations.TryGetValue(uid, out Queue<frameMsg>? own)) operations.Add(uid, own = []);
        if (own.Count < MostWaiting) own.Enqueue(new frameMsg { Uid = uid, Optype = operation, Angle = angle, Arg2 = arg });
    }

    /// <summary>The next frame when its time has come. The times count from the start, so that no drift builds up.</summary>
    public s2c_onFrame? Next(TimeSpan now)
    {
        if (start is null || now < start + frames.Count * Length) return null;
        s2c_onFrame frame = new() { FrameId = frames.Count };
        foreach (Queue<frameMsg> own in operations.Values)
        {
            if (own.TryDequeue(out frameMsg? operation)) frame.Msg.Add(operation);
        }
        frames.Add(frame);
        return frame;
    }
}
