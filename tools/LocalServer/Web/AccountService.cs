/*
 * Maps the path of a request to a handler and turns its result, or the Refusal it throws, into a
 * status and JSON text. Handlers that change players do so through Alone, under the world's lock,
 * and answer only after the change is saved. Waiting for a Pace and stretching a password come
 * before that, outside the lock. Every way to log in ends in Welcome, which hands out the token
 * that SetIdentity compares and whose presence Pay asks for.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Logins, notices, purchases and player logs. What it refuses it refuses with a code, for the player to read.</summary>
internal sealed class AccountService(World world)
{
    private const int RememberedDays = 7;

    /// <summary>
    /// For a body that doesn't parse, isn't an object or holds a field of the wrong kind.
    /// </summary>
    private static readonly (int, string) _noJson = (StatusCodes.Status400BadRequest, "{}");

    /// <summary>
    /// Shared by Register and the first sign-in through a channel, so both draw on one allowance
    /// for new accounts.
    /// </summary>
    private readonly Pace _newcomers = new(atOnce: 100, aSecond: 5);

    /// <summary>
    /// Read anew for each request, so an edited file counts without a restart.
    /// </summary>
    private object Notice => world.Settings.Notice is { } file ? JsonNode.Parse(File.ReadAllText(file))! : new { id = 0 };

    public async Task<(int Status, string Text)> Answer(HttpRequest request, byte[] body)
    {
        if (request.Headers["sKey"] != Keys.Access) return (StatusCodes.Status403Forbidden, "{}");
        // Must come before the body is parsed, because a log is kept as raw bytes and needn't be
        // JSON.
        if (request.Path.Value is "/" or "") return (StatusCodes.Status200OK, TakeLog(request, body));
        Func<JsonObject, Task<object>>? answer = request.Path.Value switch
        {
            "/client/notice/getList" => _ => Task.FromResult(Notice),
            "/client/login/login" => Login,
            "/client/login/register" => Register,
            "/client/login/login7Token" => given => Alone(() => LoginAgain(given)),
            "/client/login/loginQrtw" or "/client/login/loginThird" => LoginOfChannel,
            "/client/login/idcardSet" => given => Alone(() => SetIdentity(given)),
            "/pay/pay/buyOver" => given => Alone(() => Pay(given)),
            _ => null,
        };
        if (answer is null) return (StatusCodes.Status404NotFound, "{}");
        try
        {
            if (JsonNode.Parse(body) is not JsonObject given) return _noJson;
            return (StatusCodes.Status200OK, Json.Write(await Run(answer, given).ConfigureAwait(false)));
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            return _noJson;
        }
    }

    private static async Task<object> Run(Func<JsonObject, Task<object>> answer, JsonObject given)
    {
        try
        {
            return await answer(given).ConfigureAwait(false);
        }
        catch (Refusal refusal)
        {
            // A refusal still goes out with status 200; only the code in the text tells it from a
            // success.
            return new { code = (int)refusal.Code };
        }
    }

    /// <summary>While it answers the world stands still; nobody hears of it before it is saved.</summary>
    private async Task<object> Alone(Func<object> answer)
    {
        object? reply = null;
        // Without this option the rest of the request could run inside SetResult, on the thread
        // that reports the save and under whatever lock it holds.
        TaskCompletionSource saved = new(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (world.Gate) world.Do(() => reply = answer(), saved.SetResult);
        // Waits after the lock is given back, so others can enter the world meanwhile.
        await saved.Task.ConfigureAwait(false);
        return reply!;
    }

    /// <summary>
    /// A missing or null field reads as empty text. A number or an object makes the cast throw
    /// InvalidOperationException, one of those that Answer reports as status 400.
    /// </summary>
    private static string Text(JsonObject given, string key) => (string?)given[key] ?? "";

    private async Task<object> Login(JsonObject given)
    {
        Player? player;
        lock (world.Gate) player = world.Players.FindByName(Text(given, "username"));
        // Each player has a pace of his own, and waiting comes before the check, so repeated
        // guesses at one account are slowed whether right or wrong.
        if (player is not null) await player.Logins.Wait().ConfigureAwait(false);
        // An unknown name and a wrong password give the same code. The check runs outside the lock
        // because stretching the password is slow.
        Refusal.If(player is null || !Passwords.IsRight(player.Account, Passwords.Decipher(Text(given, "password"), Text(given, "iv"))), Code.WrongLogin);
        return await Alone(() => Welcome(player!)).ConfigureAwait(false);
    }

    private async Task<object> Register(JsonObject given)
    {
        // Comes first, so that the costly Make below is paced as well.
        await _newcomers.Wait().ConfigureAwait(false);
        string password = Passwords.Decipher(Text(given, "password"), Text(given, "iv"));
        Secret secret = Passwords.Make(password);
        return await Alone(() => Welcome(world.Entry.Register(Text(given, "username"), password, secret))).ConfigureAwait(false);
    }

    private object LoginAgain(JsonObject given)
    {
        // Only the hash of a token is kept, so hashes are compared. A token works once, since
        // Welcome puts a new one in its place. An account whose remembered login is empty never
        // matches: a hash has 32 bytes.
        byte[] hash = Passwords.Hash(Text(given, "login7Token"));
        Player? player = world.Players.All.FirstOrDefault(player => player.Account.RememberedLogin.Span.SequenceEqual(hash));
        Refusal.If(player is null || player.Account.RememberedUntil < world.Now, Code.LoginForgotten);
        return Welcome(player!);
    }

    /// <summary>A channel vouches for its players: the first sign-in makes the account.</summary>
    private async Task<object> LoginOfChannel(JsonObject given)
    {
        string token = Text(given, "token");
        Refusal.If(token == "", Code.WrongLogin);
        // The same token leads to the same name, made of the first 16 hex digits of its hash, and
        // so to the same account.
        string name = $"channel-{Convert.ToHexStringLower(Passwords.Hash(token))[..16]}";
        bool isKnown;
        // Decides only whether to wait. The name is looked up again inside Alone, because another
        // request with this token may have made the account in between.
        lock (world.Gate) isKnown = world.Players.FindByName(name) is not null;
        if (!isKnown) await _newcomers.Wait().ConfigureAwait(false);
        return await Alone(() => Welcome(world.Players.FindByName(name) ?? world.Players.Create(name, UserTypes.Adult))).ConfigureAwait(false);
    }

    private object SetIdentity(JsonObject given)
    {
        Player? player = world.Players.Find((int?)given["uid"] ?? 0);
        // Token 0 means no login yet; without that test a request that sends 0 would match such a
        // player.
        Refusal.If(player is null || player.Token == 0 || player.Token != (int?)given["token"], Code.LoginForgotten);
        return new { code = (int)world.PlayingTime.Register(player!, Text(given, "name"), Text(given, "idcard")) };
    }

    /// <summary>A purchase doesn't hold the login's token, so it is only known that there was a login.</summary>
    private object Pay(JsonObject given)
    {
        Player player = world.Players.Get((int?)given["uid"] ?? 0);
        Refusal.If(player.Token == 0, Code.LoginForgotten);
        return new { code = 0, id = world.Recharges.TakePayment(player, Text(given, "productId"), Text(given, "token")) };
    }

    /// <summary>
    /// Changes the player, so it is called only inside Alone. Each login replaces both the token
    /// and the remembered login, and the earlier ones stop working.
    /// </summary>
    private object Welcome(Player player)
    {
        // The client gets these 32 hex digits, while the account keeps just their hash.
        string remembered = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        player.Account.RememberedLogin = Google.Protobuf.ByteString.CopyFrom(Passwords.Hash(remembered));
        player.Account.RememberedUntil = world.Now + RememberedDays * Seconds.PerDay;
        // Starts at 1, because 0 stands for no login.
        player.Token = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        player.IsChanged = true;
        return new
        {
            code = 0, host = "127.0.0.1", port = world.GatewayPort, uid = player.Uid, token = player.Token, login7Token = remembered,
            userType = player.Account.UserType, leftMinutes = player.Account.MinutesLeft,
        };
    }

    private bool IsKnown(int uid)
    {
        lock (world.Gate) return world.Players.Find(uid) is not null;
    }

    /// <summary>One file a player.</summary>
    private string TakeLog(HttpRequest request, byte[] body)
    {
        string uid = request.Query["uid"].ToString();
        string signature = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(Keys.Application + uid)));
        // The signature covers the uid as it was sent, but the file is named after the parsed
        // number, so no text of the query gets into the path.
        bool isSigned = int.TryParse(uid, out int number) && request.Query["md5"] == signature && IsKnown(number);
        // Without a folder for accounts a signed log is dropped, yet answered as a success. With
        // one, a new log replaces the player's last.
        if (isSigned && world.Settings.Accounts is { } folder)
        {
            string logs = Path.Combine(folder, "logs");
            Directory.CreateDirectory(logs);
            File.WriteAllBytes(Path.Combine(logs, $"{number}.log"), body);
        }
        return Json.Write(new { code = isSigned ? "0" : "1", errMsg = isSigned ? "" : "wrong signature" });
    }
}
