/*
 * Starts battles, ties the addresses of clients to seats and passes their datagrams to the right
 * room. Start puts a BattleRoom into _rooms and pushes a token to each person; the enter datagram
 * must bring it back before Enter notes the address in _senders, and only then does Answer accept
 * input from there. OnTick drives the rooms. A room that ends calls Free for its people, but stays
 * in _rooms for a while so that late reports still get the result. BattleServer calls Receive
 * under World.Gate and sends what goes to Datagrams.
 */
using System.Buffers.Binary;
using System.Net;
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using static CsMsg.teamUser.Types;

namespace Valley.Servers;

/// <summary>All battles of the server, and the datagrams that belong to them.</summary>
internal sealed partial class Battles(World world) : Feature(world)
{
    private static readonly TimeSpan _keptAfterEnd = TimeSpan.FromSeconds(240);

    /// <summary>The oldest first.</summary>
    private readonly SortedDictionary<int, BattleRoom> _rooms = [];
    /// <summary>
    /// Enter adds an address and Forget removes it; it should change together with Seat.Address.
    /// </summary>
    private readonly Dictionary<EndPoint, (BattleRoom Room, Seat Seat)> _senders = [];
    /// <summary>
    /// Ids start at 1 and only rise, which is why the sorted rooms run from oldest to newest.
    /// </summary>
    private int _lastRoom;

    /// <summary>Set by whoever owns the socket.</summary>
    public Action<EndPoint, byte[]> Datagrams { get; set; } = (_, _) => { };

    public void Start(BattleMap map, Player[] blue, Player[] red)
    {
        Seat[] seats = new SeatPlan(World, map).Fill(blue, red);
        BattleRoom room = new(World, ++_lastRoom, map, seats);
        _rooms.Add(room.Id, room);
        foreach (Seat seat in room.Persons)
        {
            seat.Person!.Room = room;
            // Must be set before CreateStart, which copies it into the message.
            seat.Token = World.Chance.Next(1, int.MaxValue);
            World.Teams.SetState(seat.Person, E_teamUserState.Game);
            World.Friends.TellPresence(seat.Person);
            seat.Person.Push(room.CreateStart(seat));
        }
        World.Fighters?.Enter(room);
    }

    /// <summary>Whoever still loads or has lost his line may come back until the battle is over.</summary>
    public s2c_info_game_reconnectGame ComeBack(Player player, c2s_info_game_reconnectGame request)
    {
        BattleRoom room = player.Room ?? throw new Refusal(Code.MayNotReturn);
        Seat seat = room.Find(player.Uid)!;
        // Another client of his that still runs is refused from now on.
        seat.Token = World.Chance.Next(1, int.MaxValue);
        // Cuts off the old address: the seat gets no frames until the client enters with the new
        // token.
        Forget(seat);
        player.Push(room.CreateStart(seat));
        return new s2c_info_game_reconnectGame();
    }

    public void TakeReport(Player player, c2s_info_game_gameOver report)
    {
        // Once a battle is decided, Free has cleared player.Room, so the newest room with a result
        // and a seat of his is taken; there he is just sent the result.
        BattleRoom? room = player.Room ?? _rooms.Values.LastOrDefault(room => room.Result is not null && room.Find(player.Uid) is not null);
        if (room?.Find(player.Uid) is { } seat) room.TakeReport(seat, report);
    }

    public void Surrender(Player player, c2s_info_game_giveUpOrNot request)
    {
        if (player.Room?.Find(player.Uid) is { } seat) player.Room.Votes.Vote(player.Room, seat, request.IsGiveUp == 1);
    }

    /// <summary>The people of a decided battle are free for the next one.</summary>
    public void Free(BattleRoom room)
    {
        foreach (Seat seat in room.Persons) Free(seat.Person!, room);
        World.Fighters?.Leave(room);
    }

    public void Send(Seat seat, s2c_onFrame frame) => Send(seat.Address!, "onFrame", frame);

    public override void OnTick()
    {
        foreach (BattleRoom room in _rooms.Values)
        {
            World.Apart(room.Tick);
            if (room.OverSince is not null) OfferAnother(room);
        }
        // For a running room OverSince is null, which makes the comparison false. The copy is
        // needed because Close removes from _rooms during the loop.
        foreach (BattleRoom old in _rooms.Values.Where(room => World.Uptime - room.OverSince > _keptAfterEnd).ToArray()) Close(old);
    }

    public void Receive(EndPoint from, ReadOnlySpan<byte> datagram)
    {
        // The first two bytes are the route's index, high byte first: 0 and 3 mean route 3.
        // Shorter datagrams and unknown indexes get no reply.
        if (datagram.Length < 2) return;
        int index = BinaryPrimitives.ReadUInt16BigEndian(datagram);
        if (index >= Routes.DatagramCount) return;
        string route = Routes.All[index];
        if (Answer(from, route, datagram[2..]) is { } reply) Send(from, route, reply);
    }

    private IMessage? Answer(EndPoint from, string route, ReadOnlySpan<byte> body)
    {
        try
        {
            // Comes before the lookup, since a client that enters has no known address yet.
            if (route == "game.main.enter") return new s2c_game_main_enter { Code = (int)Enter(from, c2s_game_main_enter.Parser.ParseFrom(body)) };
            bool isKnown = _senders.TryGetValue(from, out (BattleRoom Room, Seat Seat) sender);
            // Any other route counts as a sign of life, even if its body can't be parsed; without
            // one for 15 seconds the room stops sending frames to the seat.
            if (isKnown) sender.Seat.LastHeard = World.Uptime;
            int code = (int)(isKnown ? Code.Done : Code.EnterRoomFirst);
            switch (route)
            {
                case "game.main.heartbeat":
                    return new s2c_game_main_heartbeat { Code = code };
                case "game.main.frameMsg":
                    c2s_game_main_frameMsg wish = c2s_game_main_frameMsg.Parser.ParseFrom(body);
                    // Input that the seat does not take is left out, yet the answer's code stays
                    // the same.
                    if (isKnown && sender.Seat.Takes(wish)) sender.Room.Frames.Add(sender.Seat.Uid, wish.Optype, wish.Angle, wish.Arg2);
                    return new s2c_game_main_frameMsg { Code = code };
                case "game.main.getLostFrame":
                    // The frames go out as datagrams of their own, ahead of this reply.
                    if (isKnown) sender.Room.SendAgain(sender.Seat, c2s_game_main_getLostFrame.Parser.ParseFrom(body).Ids);
                    return new s2c_game_main_getLostFrame { Code = code };
                default:
                    return null;
            }
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }

    private Code Enter(EndPoint from, c2s_game_main_enter request)
    {
        if (!_rooms.TryGetValue(request.RoomId, out BattleRoom? room)) return Code.NoSuchRoom;
        if (room.Persons.FirstOrDefault(seat => seat.Uid == request.Uid) is not { } seat) return Code.NotInRoom;
        if (seat.Token != request.Token) return Code.WrongBattleToken;
        // Without this, the seat's earlier address would stay in _senders and could still play for
        // it.
        Forget(seat);
        seat.Enter(from, World.Uptime);
        _senders[from] = (room, seat);
        return Code.Done;
    }

    private void Forget(Seat seat)
    {
        // The address may have been taken over by another seat since, as Enter overwrites the
        // entry; then it must stay.
        if (seat.Address is { } old && _senders.GetValueOrDefault(old).Seat == seat) _senders.Remove(old);
        seat.Leave();
    }

    private void Send(EndPoint to, string route, IMessage message)
    {
        // Sized exactly, as WriteTo has to fill the whole span behind the two bytes of the index.
        byte[] datagram = new byte[2 + message.CalculateSize()];
        BinaryPrimitives.WriteUInt16BigEndian(datagram, (ushort)IndexOf(route));
        message.WriteTo(datagram.AsSpan(2));
        Datagrams(to, datagram);
    }

    /// <summary>
    /// Searches only the routes that Receive accepts; another name is a mistake in the program and
    /// throws.
    /// </summary>
    private static int IndexOf(string route)
    {
        for (int i = 0; i < Routes.DatagramCount; i++)
        {
            if (Routes.All[i] == route) return i;
        }
        throw new InvalidOperationException($"{route} is not for datagrams");
    }

    private void Free(Player player, BattleRoom room)
    {
        // He may have left already or be in a later battle, which the end of this one must not
        // touch.
        if (player.Room != room) return;
        player.Room = null;
        World.Teams.SetState(player, player.IsOnline ? E_teamUserState.None : E_teamUserState.Offline);
        World.Friends.TellPresence(player);
    }

    private void Close(BattleRoom room)
    {
        _rooms.Remove(room.Id);
        // All seats, not only those with a person, so that no address leads to a closed room.
        foreach (Seat seat in room.Seats) Forget(seat);
    }
}
