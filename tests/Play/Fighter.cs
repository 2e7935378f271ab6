/*
 * Plays in a server's battle without a client program around it, and can replay the received
 * frames to find where they lead. Enter logs in over the lobby link, and the start message makes
 * Begin open the datagram line. From then on Live sends wishes, while Take stores frames and asks
 * for lost ones. When HasAll confirms the frames, Fight runs them through a local battle and
 * returns its digest, which can be compared with that of others.
 */
using System.Buffers.Binary;
using System.Collections;
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Net;

namespace Valley.Tests.Play;

/// <summary>A player of a battle on the server, of whom there are only his links and the frames that he has got.</summary>
internal sealed class Fighter(S2CHTTPLoginData login, int seed) : IDisposable
{
    private readonly SocketClient _link = new();
    private readonly FrameSyncSys _frames = new();
    private readonly List<int> _asked = [];
    private readonly Random _chance = new(seed);
    private LostFrames? _lost;
    private UdpConnection? _line;
    private s2c_onGameStart? _start;
    private int _sinceWish;

    public bool HasStarted => _start is not null;

    /// <summary>Datagrams, and those of them that repeat a frame.</summary>
    public (int All, int Again) Received { get; private set; }

    public void Enter()
    {
        _link.OnOpen(() =>
        {
            // Added before the request to enter, so that no start message can arrive unheard.
            _link.AddHandler("onGameStart", body => Begin(s2c_onGameStart.Parser.ParseFrom(body)));
            _link.Request("connector.main.enter", new c2s_connector_main_enter { Uid = login.uid, Token = login.token }.ToByteArray(),
                _ => _link.SendMsg("info.game.ready", new c2s_info_game_ready().ToByteArray()));
        });
        _link.Connect(login.host!, login.port);
    }

    /// <summary>Once in every frame of the program.</summary>
    public void Live()
    {
        _link.ReadTcpMsg();
        // Calls count only once the battle has started, and every tenth then sends a wish.
        if (_start is null || ++_sinceWish % 10 != 0) return;
        // Datagrams can be lost, so the entry is repeated until a frame has moved NetFrame from 0.
        if (_frames.NetFrame == 0) Send("game.main.enter", new c2s_game_main_enter { RoomId = _start.RoomId, Uid = login.uid, Token = _start.Token });
        // Of the four numbers two mean Move, so half of the wishes move. The seed makes the
        // choices repeatable.
        InputType wish = _chance.Next(4) switch { 0 => InputType.Attack, 1 => InputType.MoveEnd, _ => InputType.Move };
        Send("game.main.frameMsg", new c2s_game_main_frameMsg { FrameId = _frames.NetFrame, Optype = (int)wish, Angle = _chance.Next(360) });
    }

    public bool HasAll(int count)
    {
        for (int id = 0; id < count; id++)
            if (!_frames.HasLogicFrame(id)) return false;
        return true;
    }

    /// <summary>Where his frames have led the battle.</summary>
    public ulong Fight(int count)
    {
        // Needs the start message and frames 0 to count - 1; call HasAll with the same count
        // first.
        MobaGameSys battle = MobaGameSys.Open();
        BattleStart start = new BattleOverMgr.BattleData(_start!).ToStart(login.uid);
        for (IEnumerator load = battle.LoadSteps(bLocal: true, EBattleMode.ESever3v3, start); load.MoveNext();) { }
        battle.Start();
        for (int id = 0; id < count; id++) battle.Frames.RunOneFrame(_frames.GetLogicFrame(id)!);
        BattleState state = new();
        // The digest must be taken before UnLoadGame clears the battle away.
        state.Take();
        battle.UnLoadGame();
        return state.Digest;
    }

    public void Dispose()
    {
        _line?.Dispose();
        _link.DisConnect();
    }

    private void Begin(s2c_onGameStart start)
    {
        // The order matters: Take needs _lost as soon as the line exists, and Live sends over
        // _line as soon as _start is set.
        _lost = new LostFrames(_frames);
        _line = new UdpConnection(start.Host, start.Port) { OnData = Take };
        _start = start;
    }

    private void Take(byte[] datagram)
    {
        // A datagram is a command number of two bytes, high byte first, followed by the message.
        // Send writes the same form.
        if (BinaryPrimitives.ReadUInt16BigEndian(datagram) != _link.GetCmdIndex("onFrame")) return;
        s2c_onFrame frame = s2c_onFrame.Parser.ParseFrom(datagram.AsSpan(2));
        lock (_asked)
        {
            // Counted before the frame is added, or each would look like a repeat.
            Received = (Received.All + 1, Received.Again + (_frames.HasLogicFrame(frame.FrameId) ? 1 : 0));
            _frames.AddLogicFrame(frame);
            // Takes milliseconds of lived time, so a pause of the machine doesn't count as
            // waiting: 1.5 seconds become 1500.
            _lost!.Find(frame.FrameId, _asked, (long)(LivedTime.Seconds * 1000));
            if (_asked.Count > 0) Send("game.main.getLostFrame", new c2s_game_main_getLostFrame { Ids = { _asked } });
        }
    }

    private void Send(string route, IMessage message)
    {
        byte[] datagram = new byte[2 + message.CalculateSize()];
        BinaryPrimitives.WriteUInt16BigEndian(datagram, (ushort)_link.GetCmdIndex(route));
        message.WriteTo(datagram.AsSpan(2));
        _line!.Send(datagram);
    }
}
