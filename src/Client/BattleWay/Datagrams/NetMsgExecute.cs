using Google.Protobuf;
using UdpMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Takes this player's operations to the battle server, which knows whose they are. Any datagram may get lost: each goes
/// again until a frame brings its operation back. Only a walk needs no watching, since it is asked for as long as it lasts.
/// </summary>
/// <param name="frames">What the server has made of the wishes so far.</param>
/// <param name="onLost">Something was wished for in vain.</param>
public sealed class NetMsgExecute(FrameSyncSys frames, Action<c2s_game_main_frameMsg> send, Action onLost) : IOperation
{
    /// <summary>Microseconds. Later nobody wants any more what he has wished for.</summary>
    private const int BetweenCopies = 20_000, LongestWait = 2_000_000, BetweenWalks = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;

    private readonly List<Wish> _open = [];
    private int _nextToRead, _direction, _sinceWalk = BetweenWalks;

    public bool TakesAll => true;

    public void ReqOperate(int frameId, OperateData operateData)
    {
        c2s_game_main_frameMsg message = new() { FrameId = frameId, Optype = (int)operateData.Act, Angle = operateData.Arg1, Arg2 = operateData.Arg2 };
        if (operateData.Act == InputType.Move) Walk(message);
        else if (!_open.Exists(wish => wish.Message.Equals(message))) Ask(new Wish(message, operateData.EntityId));
    }

    /// <summary>Once a picture.</summary>
    public void Watch(int microseconds)
    {
        _sinceWalk += microseconds;
        ReadFrames();
        for (int i = _open.Count - 1; i >= 0; i--)
        {
            Wish wish = _open[i];
            wish.Age += microseconds;
            if (wish.Age > LongestWait && !wish.IsStop)
            {
                _open.RemoveAt(i);
                onLost();
            }
            else if (wish.Age >= wish.Copies * BetweenCopies) Send(wish);
        }
    }

    /// <summary>A new direction goes at once. The same one needn't be told more often than there are frames.</summary>
    private void Walk(c2s_game_main_frameMsg message)
    {
        _open.RemoveAll(static wish => wish.IsStop);
        if (message.Angle == _direction && _sinceWalk < BetweenWalks) return;
        (_direction, _sinceWalk) = (message.Angle, 0);
        send(message);
    }

    private void Ask(Wish wish)
    {
        if (wish.IsStop) _sinceWalk = BetweenWalks;
        if (_open.Count == 0) _nextToRead = Math.Max(_nextToRead, frames.CurFrame);
        _open.Add(wish);
        Send(wish);
    }

    private void Send(Wish wish)
    {
        wish.Copies++;
        send(wish.Message);
    }

    private void ReadFrames()
    {
        for (; _open.Count > 0 && frames.GetLogicFrame(_nextToRead) is { } frame; _nextToRead++)
        {
            foreach (frameMsg done in frame.Msg)
            {
                int own = _open.FindIndex(wish => wish.IsDoneBy(done));
                if (own >= 0) _open.RemoveAt(own);
            }
        }
    }

    private sealed class Wish(c2s_game_main_frameMsg message, int uid)
    {
        public c2s_game_main_frameMsg Message { get; } = message;

        /// <summary>Microseconds.</summary>
        public int Age { get; set; }

        public int Copies { get; set; }

        /// <summary>The hero must not walk on, however late it is.</summary>
        public bool IsStop => Message.Optype == (int)InputType.MoveEnd;

        public bool IsDoneBy(frameMsg done) => (done.Uid, done.Optype, done.Angle, done.Arg2) == (uid, Message.Optype, Message.Angle, Message.Arg2);
    }
}
