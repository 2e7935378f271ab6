/*
 * Simulates a line that loses frames and checks that LostFrames gets them all back without asking
 * much more than once for each. The queue holds frame ids by the time of their arrival. Send puts
 * them in or loses them; Receive stores one, asks for what is missing and sends the answers a
 * round trip later.
 */
using UdpMsg;
using Valley.Battle;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class LostFramesTests
{
    private const int FrameTime = 50;

    private readonly PriorityQueue<int, long> _onTheWay = new();
    private readonly FrameSyncSys _frames = new();
    private readonly LostFrames _lost;
    private readonly List<int> _ids = [];
    private readonly Random _chance = new(1);
    private int _asked;

    public LostFramesTests() => _lost = new LostFrames(_frames);

    [Theory]
    [InlineData(0, 10)]
    [InlineData(6000, 10)]
    [InlineData(6000, 0)]
    public void Each_is_asked_for_about_once_however_many_there_are(int missed, int lossInPercent)
    {
        const int roundTrip = 300, frames = 600;
        for (int frame = 0; frame < frames; frame++)
        {
            long now = frame * FrameTime;
            // The ids below missed are never sent from here, so they can come only as answers to a
            // request.
            Send(missed + frame, now + roundTrip / 2, lossInPercent);
            while (_onTheWay.TryPeek(out int id, out long at) && at <= now + FrameTime)
            {
                _onTheWay.Dequeue();
                Receive(id, at, roundTrip, lossInPercent);
            }
        }

        // The newest are still on their way.
        int complete = missed + frames - 4 * roundTrip / FrameTime;
        // The last 24 frames, four round trips of 300 at 50 each, are left out.
        Assert.DoesNotContain(Enumerable.Range(0, complete), id => !_frames.HasLogicFrame(id));
        int least = missed + frames * lossInPercent / 100;
        // With 6000 missed and 10 percent lost, 6060 requests are the measure, and 3030 to 9090
        // are accepted.
        Assert.InRange(_asked, least / 2, least * 3 / 2);
    }

    private void Receive(int id, long now, int roundTrip, int loss)
    {
        _frames.AddLogicFrame(new s2c_onFrame { FrameId = id });
        _lost.Find(id, _ids, now);
        _asked += _ids.Count;
        // The request can get lost as a whole, yet it has been counted; each answer can then be
        // lost on its own.
        if (_chance.Next(100) < loss) return;
        foreach (int lost in _ids) Send(lost, now + roundTrip, loss);
    }

    private void Send(int id, long at, int loss)
    {
        if (_chance.Next(100) >= loss) _onTheWay.Enqueue(id, at);
    }
}
