using System.Net;
using CsMsg;
using UdpMsg;

namespace Valley.Servers;

/// <summary>One player of a battle: a person, or a hero that the server fills up with.</summary>
internal sealed class Seat(s2c_onGameStart.Types.playerInfo info, Player? person)
{
    public s2c_onGameStart.Types.playerInfo Info { get; } = info;

    /// <summary>Nobody for a filled seat, and from the moment a person has left the battle for good.</summary>
    public Player? Person { get; set; } = person;

    /// <summary>The server plays it from the beginning.</summary>
    public bool IsFilled { get; } = person is null;

    public int Uid => Info.Uid;

    public int Camp => Info.Camp;

    public int Token { get; set; }

    /// <summary>Where the frames go.</summary>
    public EndPoint? Address { get; set; }

    public TimeSpan LastHeard { get; set; }

    /// <summary>When he has last asked for a frame that did not reach him.</summary>
    public TimeSpan? LastLoss { get; set; }

    public c2s_info_game_gameOver? Report { get; set; }

    /// <summary>The newest frame that he had when he told where he walks.</summary>
    private int _lastWalk;

    /// <summary>A word that comes after a newer one would turn his hero back.</summary>
    public bool IsOutdated(c2s_game_main_frameMsg wish)
    {
        if (!FrameStream.IsWalk(wish.Optype)) return false;
        bool isOutdated = wish.FrameId < _lastWalk;
        _lastWalk = Math.Max(_lastWalk, wish.FrameId);
        return isOutdated;
    }

    /// <summary>After the battle: wants another one, or has gone; nothing as long as he hasn't said.</summary>
    public bool? WantsMore { get; set; }
}
