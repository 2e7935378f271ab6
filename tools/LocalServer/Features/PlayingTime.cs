using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Guests and minors play for a limited time a day.</summary>
internal sealed class PlayingTime(World world) : Feature(world)
{
    public const int MinutesOfADay = 60;

    /// <summary>When the minute is over that each one is playing now.</summary>
    private readonly Dictionary<Player, int> _minuteEnds = [];

    /// <summary>The date of birth stands in the number; nothing of it is kept.</summary>
    public Code Register(Player player, string name, string identity)
    {
        DateOnly today = DateOnly.FromDateTime(DateTime.UnixEpoch).AddDays(World.Today);
        if (name.Trim() == "" || !IdentityNumber.TryGetAge(identity, today, out int age)) return Code.RealNameRefused;
        const int Adult = 18;
        bool isAdult = age >= Adult;
        player.Account.UserType = isAdult ? UserTypes.Adult : UserTypes.Minor;
        if (!isAdult) player.Account.MinutesLeft = Math.Max(player.Account.MinutesLeft, 0);
        player.IsChanged = true;
        return isAdult || player.Account.MinutesLeft > 0 ? Code.Done : Code.DayUsedUp;
    }

    public s2c_info_role_idcardSet Register(Player player, c2s_info_role_idcardSet request) =>
        new() { Code = (int)Register(player, request.Name, request.Idcard) };

    public override void OnNewDay(Player player, bool isNewWeek)
    {
        if (player.Account.UserType == UserTypes.Minor) player.Account.MinutesLeft = MinutesOfADay;
    }

    /// <summary>Nobody gets more time by coming in again.</summary>
    public override void OnEnter(Player player) => TellIfOver(player);

    /// <summary>With each login, like the clock that he sees. That one goes on behind a lost line, and so does this.</summary>
    public void StartClock(Player player) => _minuteEnds[player] = Now + Seconds.PerMinute;

    public override void OnTick()
    {
        foreach (Player player in World.Players.All)
        {
            if (player.IsOnline && player.Account.UserType != UserTypes.Adult && Now >= _minuteEnds.GetValueOrDefault(player)) Spend(player);
        }
    }

    private void Spend(Player player)
    {
        StartClock(player);
        if (player.Account.MinutesLeft == 0) return;
        player.Account.MinutesLeft--;
        player.IsChanged = true;
        TellIfOver(player);
    }

    private static void TellIfOver(Player player)
    {
        if (player.Account is not { UserType: UserTypes.Guest or UserTypes.Minor, MinutesLeft: 0 }) return;
        player.Push(new s2c_onPlayTimeLimit { Code = (int)(player.Account.UserType == UserTypes.Guest ? Code.GuestTimeUsedUp : Code.DayUsedUp) });
    }
}
