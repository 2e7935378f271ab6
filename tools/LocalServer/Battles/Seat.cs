using System.Net;
using CsMsg;

namespace Valley.Servers;

/// <summary>One player of a battle: a person, or a hero that the server fills up with.</summary>
internal sealed class Seat(s2c_onGameStart.Types.playerInfo info, Player? person)
{
    public s2c_onGameStart.Types.playerInfo Info { get; } = info;

    /// <summary>Nobody for a filled seat, and from the moment a person has left the battle for good.</summary>
    public Player? Person { get; set; } = person;

    public int Uid => Info.Uid;

    public int Camp => Info.Camp;

    public int Token { get; set; }

    /// <summary>Where the frames go.</summary>
    public EndPoint? Address { get; set; }

    public TimeSpan LastHeard { get; set; }

    public c2s_info_game_gameOver? Report { get; set; }

    /// <summary>After the battle: wants another one, or has gone; nothing as long as he hasn't said.</summary>
    public bool? WantsMore { get; set; }
}
