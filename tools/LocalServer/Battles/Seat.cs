using System.Net;
using CsMsg;
using UdpMsg;
using Valley.Battle;

namespace Valley.Servers;

/// <summary>One player of a battle: a person, or a hero that the server fills up with.</summary>
internal sealed class Seat(s2c_onGameStart.Types.playerInfo info, Player? person)
{
    /// <summary>More than anybody wishes for while one wish may still be on its way.</summary>
    private const int Remembered = 64;

    private readonly Queue<c2s_game_main_frameMsg> _heard = new();
    private (int Frame, int Operation) _lastWalk;

    public s2c_onGameStart.Types.playerInfo Info { get; } = info;

    /// <summary>Nobody for a filled seat, and from the moment a person has left the battle for good.</summary>
    public Player? Person { get; set; } = person;

    /// <summary>The server plays it from the beginning.</summary>
    public bool IsFilled { get; } = person is null;

    public int Uid => Info.Uid;

    public int Camp => Info.Camp;

    public int Token { get; set; }

    /// <summary>Where the frames go.</summary>
    public EndPoint? Address { get; private set; }

    public TimeSpan LastHeard { get; set; }

    /// <summary>When he has last asked for a frame that did not reach him.</summary>
    public TimeSpan? LastLoss { get; set; }

    public c2s_info_game_gameOver? Report { get; set; }

    /// <summary>After the battle: wants another one, or has gone; nothing as long as he hasn't said.</summary>
    public bool? WantsMore { get; set; }

    /// <summary>A program that has been started again begins with the first frame.</summary>
    public void Enter(EndPoint address, TimeSpan now) => (Address, LastHeard, _lastWalk) = (address, now, default);

    public void Leave() => Address = null;

    /// <summary>
    /// Each wish counts once, however often it comes: whoever doubts that it has arrived sends it again. Of a walk only the
    /// newest word counts. An older one that comes late would turn his hero back, or make him walk on.
    /// </summary>
    public bool Takes(c2s_game_main_frameMsg wish)
    {
        if ((InputType)wish.Optype != InputType.Move)
        {
            if (_heard.Contains(wish)) return false;
            _heard.Enqueue(wish);
            if (_heard.Count > Remembered) _heard.Dequeue();
        }
        if (!FrameStream.IsWalk(wish.Optype)) return true;
        // Within a frame an end comes after the steps that it ends.
        (int, int) word = (wish.FrameId, wish.Optype);
        if (word.CompareTo(_lastWalk) < 0) return false;
        _lastWalk = word;
        return true;
    }
}
