/*
 * Registers players and ties a player to the session he speaks through. First entry and
 * reconnection share one private Enter, which checks the token, clears away old ties, sets the new
 * ones and only then describes the player. Player and session point to each other, so both sides
 * have to change together.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Servers;

/// <summary>How players come in and come back.</summary>
internal sealed class Entry(World world) : Feature(world)
{
    private const int LongestName = 32, ShortestPassword = 3;

    public Player Register(string name, string password) => Register(name, password, Passwords.Make(password));

    /// <param name="secret">Of the password. Who holds the world up while he makes it holds up everybody.</param>
    public Player Register(string name, string password, Secret secret)
    {
        // Names of 1 to 32 characters pass, without control characters.
        Refusal.If(name.Length is 0 or > LongestName || name.Any(char.IsControl), Code.NameNotAllowed);
        Refusal.If(password.Length < ShortestPassword, Code.WeakPassword);
        Refusal.If(World.Players.FindByName(name) is not null, Code.NameTaken);
        // Created after all checks, so a refusal leaves no account behind.
        Player player = World.Players.Create(name, UserTypes.Adult);
        (player.Account.Salt, player.Account.Password) = (secret.Salt, secret.Password);
        return player;
    }

    public s2c_connector_main_enter Enter(Session session, c2s_connector_main_enter request) => Enter(session, request.Uid, request.Token, isBack: false);

    public s2c_connector_main_enter Enter(Session session, c2s_connector_main_reconnectEnter request) => Enter(session, request.Uid, request.Token, isBack: true);

    public s2c_connector_main_getTime GetTime(Session session, c2s_connector_main_getTime request) => new() { Time = Now };

    private s2c_connector_main_enter Enter(Session session, int uid, int token, bool isBack)
    {
        Player? player = World.Players.Find(uid);
        // Token 0 means no login, so it must not match a player whose token is 0 as well. A
        // returning client with a wrong token is told it was kicked if the player has a login,
        // otherwise that its login is forgotten.
        Refusal.If(player is null || token == 0 || player.Token != token, isBack && player is { Token: not 0 } ? Code.Kicked : Code.LoginForgotten);
        // Otherwise the former player would still point to a session that now serves another.
        if (session.Player is not null && session.Player != player) World.Leave(session);
        // Done before the ties change, while the player still points to the old session.
        if (player!.Session is { } old && old != session) TakeOver(old, token);
        (player.Session, session.Player, session.Token) = (session, player, token);
        // A reconnection doesn't start the clock anew.
        if (!isBack) World.PlayingTime.StartClock(player);
        World.Enter(player);
        // Described after World.Enter, so what that changes in the record is in the reply.
        return new s2c_connector_main_enter { Role = Describe(player), Time = Now, ShopGoods = Store.GoodsOf(player), Friends = { World.Friends.ListOf(player) } };
    }

    /// <summary>The kept record with what is true only now.</summary>
    private static roleInfo Describe(Player player)
    {
        // A clone, so that matching, room and team don't get into the kept record.
        roleInfo role = player.Role.Clone();
        role.IsMatch = player.Matching is not null;
        role.Svr = role.IsMatch || player.Room is not null ? "battle" : "";
        role.TeamId = player.Team?.Id ?? "";
        if (player.Team is { } team) role.TeamUsers.Add(Teams.UsersOf(team));
        return role;
    }

    /// <summary>The same client has only lost its line. Another one is told why it has to go.</summary>
    private static void TakeOver(Session old, int token)
    {
        // A session keeps the token it entered with. An old one with 7 and a request with 7 are
        // the same client; if the request has 9, there was another login since.
        if (old.Token == token)
        {
            old.Close();
            return;
        }
        // Written before the closing is ordered, or the client would not learn the reason.
        old.Write("onKicked", new s2c_onKicked { Code = (int)Code.LoggedInElsewhere }.ToByteArray());
        old.IsKicked = true;
        old.CloseAfterwards();
    }
}
