/*
 * Plays a battle over a simulated line. Wish hands a press to NetMsgExecute, ToServer packs it,
 * Carry loses, doubles or delays it in _onTheWay, and Deliver gives it to the server when _now
 * reaches its time. Frames come back the same way through Receive into FrameSyncSys, and
 * OnFrameDone matches each one that is played with the press it answers. The test loops move _now
 * by hand.
 */
using System.Buffers.Binary;
using System.Net;
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

/// <summary>A client and the server with a line between them, on a clock that only this test moves: from a press to what it does in the battle.</summary>
public sealed class BattleLineTest : WorldTest, IFrameWitness
{
    /// <summary>
    /// Milliseconds, except Minutes; a gap of more than LongestStep between two played frames
    /// counts as a standstill.
    /// </summary>
    private const int Minutes = 5, PictureTime = 16, TickTime = 5, LongestStep = 150;

    private static readonly IPEndPoint _address = new(IPAddress.Loopback, 1);

    /// <summary>
    /// The fixed seed repeats the same draws; the line and the presses share them, so one more draw
    /// changes all that follow.
    /// </summary>
    private readonly Random _chance = new(3);
    /// <summary>
    /// Ordered by the millisecond at which each is due; those due at the same one come in no fixed
    /// order.
    /// </summary>
    private readonly PriorityQueue<Action, int> _onTheWay = new();
    private readonly FrameSyncSys _frames = new();
    private readonly FramePace _pace = new();
    private readonly LostFrames _lost;
    private readonly NetMsgExecute _wishes;
    private readonly List<int> _missing = [], _answerTimes = [];
    private readonly Dictionary<int, int> _pressedAt = [];
    private int _now, _lastFrameAt, _standstills, _givenUp, _uid;

    public BattleLineTest()
    {
        _lost = new LostFrames(_frames);
        _wishes = new NetMsgExecute(_frames, wish => ToServer("game.main.frameMsg", wish), () => _givenUp++);
        World.Battles.Datagrams = (_, datagram) => Carry(() => Receive(datagram));
    }

    /// <summary>Milliseconds from the press to the picture in which the hero obeys.</summary>
    [Theory]
    [InlineData("good", 40, 70)]
    [InlineData("rough", 210, 260)]
    public void Each_press_is_obeyed_once_and_as_soon_as_the_line_lets_it(string line, int usual, int nearlyAlways)
    {
        // Comes before the line is set: Enter delivers at once without moving _now, so a delayed
        // or lost datagram would leave the hero outside.
        Enter();
        World.Line = line == "rough" ? Line.Rough : Line.Good;
        _frames.Init();
        _frames.Witness = this;
        int nextPress = 5000, presses = 0;
        for (; _now < Minutes * 60_000; _now++)
        {
            Deliver();
            Time.Step(TimeSpan.FromMilliseconds(1));
            if (_now % TickTime == 0) World.Tick();
            if (_now % 3000 == 0) ToServer("game.main.heartbeat", new c2s_game_main_heartbeat());
            if (_now % PictureTime != 0) continue;
            // The hero walks and stands for 700 ms in turn. At 704 he stands and at 688, one
            // picture before, he walked, so MoveEnd is wished once for each stop.
            bool isWalking = _now / 700 % 2 == 0, hasStopped = !isWalking && (_now - PictureTime) / 700 % 2 == 0;
            if (isWalking) Wish(InputType.Move, _now / 200 % 4 * 90);
            if (hasStopped) Wish(InputType.MoveEnd);
            // No press in the last three seconds, so that each can still be answered before the
            // end.
            if (_now >= nextPress && _now < Minutes * 60_000 - 3000)
            {
                // The number of the press travels as its angle and tells OnFrameDone which press a
                // frame obeys.
                _pressedAt.Add(++presses, _now);
                Wish(InputType.Skill01, presses);
                nextPress = _now + _chance.Next(200, 500);
            }
            _wishes.Watch(PictureTime * 1000);
            _frames.LastDueFrame = _pace.FindLastDue(_now);
            _frames.OnFrameUpdate();
        }

        Assert.Equal((presses, 0, 0), (_answerTimes.Count, _pressedAt.Count, _givenUp));
        _answerTimes.Sort();
        Assert.InRange(_answerTimes[presses / 2], 0, usual);
        Assert.InRange(_answerTimes[presses * 95 / 100], 0, nearlyAlways);
        Assert.InRange(_standstills, 0, Minutes * 3);
    }

    [Fact]
    public void Whoever_is_not_heard_is_told_so_but_his_hero_stops_as_soon_as_he_is()
    {
        Enter();
        World.Line = new Line { Lost = 100 };
        Wish(InputType.Skill01);
        Wish(InputType.MoveEnd);
        // Nothing gets through for three seconds; two wishes are open, but the player is told only
        // once.
        for (; _now < 3000; _now += PictureTime) _wishes.Watch(PictureTime * 1000);
        Assert.Equal(1, _givenUp);

        World.Line = Line.Good;
        _wishes.Watch(PictureTime * 1000);
        Deliver();
        Pass(TimeSpan.FromMilliseconds(50));
        Deliver();
        // The skill pressed long ago is no longer carried out, only the stop.
        Assert.Equal((int)InputType.MoveEnd, Assert.Single(_frames.GetLogicFrame(_frames.NetFrame)!.Msg).Optype);
    }

    void IFrameWitness.OnLocalInput(ELocalInput input, int arg1, int arg2) { }

    void IFrameWitness.OnFrameDone(s2c_onFrame frame)
    {
        if (_now - _lastFrameAt > LongestStep) _standstills++;
        _lastFrameAt = _now;
        foreach (frameMsg done in frame.Msg)
        {
            if (done.Optype != (int)InputType.Skill01) continue;
            // A press that is obeyed a second time is no longer in _pressedAt, so the lookup
            // throws and the test fails.
            _answerTimes.Add(_now - _pressedAt[done.Angle]);
            _pressedAt.Remove(done.Angle);
        }
    }

    private void Wish(InputType type, int angle = 0) => _wishes.ReqOperate(_frames.CurFrame, new OperateData { EntityId = _uid, Act = type, Arg1 = angle });

    private void Enter()
    {
        TestClient anna = new(World, "anna");
        _uid = anna.Player.Uid;
        anna.Send(new c2s_info_role_changeMap { MapId = 2 });
        anna.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        s2c_onGameStart start = anna.Push<s2c_onGameStart>();
        ToServer("game.main.enter", new c2s_game_main_enter { RoomId = start.RoomId, Uid = anna.Player.Uid, Token = start.Token });
        Deliver();
        World.Tick();
        Deliver();
    }

    private void Deliver()
    {
        while (_onTheWay.TryPeek(out _, out int due) && due <= _now) _onTheWay.Dequeue()();
    }

    private void ToServer(string route, IMessage message)
    {
        byte[] datagram = new byte[2 + message.CalculateSize()];
        BinaryPrimitives.WriteUInt16BigEndian(datagram, (ushort)Routes.All.ToList().IndexOf(route));
        message.WriteTo(datagram.AsSpan(2));
        Carry(() => World.Battles.Receive(_address, datagram));
    }

    private void Receive(byte[] datagram)
    {
        if (Routes.All[BinaryPrimitives.ReadUInt16BigEndian(datagram)] != "onFrame") return;
        s2c_onFrame frame = s2c_onFrame.Parser.ParseFrom(datagram.AsSpan(2));
        // Asked before the frame is added: only its first arrival may shape the pace, not a copy
        // or a repeat.
        if (!_frames.HasLogicFrame(frame.FrameId)) _pace.Take(frame.FrameId, _now);
        _frames.AddLogicFrame(frame);
        _lost.Find(frame.FrameId, _missing, _now);
        if (_missing.Count > 0) ToServer("game.main.getLostFrame", new c2s_game_main_getLostFrame { Ids = { _missing } });
    }

    private void Carry(Action deliver)
    {
        Line line = World.Line;
        if (Happens(line.Lost)) return;
        // Half of the shortest delay is spent each way. Each copy draws its own lateness, so one
        // that comes 400 ms later may be overtaken by datagrams sent after it.
        for (int copy = Happens(line.Doubled) ? 2 : 1; copy > 0; copy--)
            _onTheWay.Enqueue(deliver, _now + (int)line.ShortestDelay.TotalMilliseconds / 2 + (Happens(line.Late) ? 400 : 0));
    }

    /// <summary>
    /// 0 never happens and 100 always does, as the draw runs from 0 to 99.
    /// </summary>
    private bool Happens(int ofHundred) => _chance.Next(100) < ofHundred;
}
