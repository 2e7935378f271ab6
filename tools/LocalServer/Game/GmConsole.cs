/*
 * Turns a line of text into a change to a player or to the world. The public Run splits the line
 * and turns the expected exceptions into false; the private one picks the command by its first
 * word and the number of words, and hands the work to the features.
 */
using System.Globalization;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Commands for whoever develops the game: typed into the server's terminal, or sent by a client's panel.</summary>
internal sealed class GmConsole(World world)
{
    public const string Help = """
        additem ITEM COUNT, addmoney 1|2 AMOUNT (diamonds, gold), setscore TROPHIES, addheropiece HERO COUNT, addpetpiece PET COUNT,
        push MESSAGE JSON (such as: push s2c_onBroadcast {"contentLan":{"english":"Hi"}}), refuse ROUTE CODE,
        cut (the link), cut ROUTE (in place of the next answer), shift HOURS,
        guest MINUTES (has not registered his name and may play so long)
        """;

    /// <summary>False for what is no command.</summary>
    public bool Run(Player player, string text)
    {
        // Three pieces at most, so the JSON of a push keeps its blanks. "additem 5 2 9" gives "2
        // 9" as the count, which is no number, and the command fails.
        string[] words = text.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        try
        {
            Run(player, words);
            // Set after every command that succeeds, because some of them, such as guest, write to
            // the account directly and AccountStore.Save passes over players who aren't marked.
            player.IsChanged = true;
            return true;
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or Refusal or InvalidProtocolBufferException or InvalidJsonException)
        {
            return false;
        }
    }

    /// <summary>
    /// Takes a minus but no blanks or separators, whatever the machine's culture. Text that isn't a
    /// number or doesn't fit an int throws, and Run returns false.
    /// </summary>
    private static int Number(string word) => int.Parse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    private void Run(Player player, string[] words)
    {
        switch (words)
        {
            case ["additem", var item, var count]:
                world.Belongings.Give(player, Number(item), Number(count));
                break;
            case ["addmoney", var currency, var amount]:
                // Any number but that of the diamonds means gold. Earn counts a negative amount as
                // 0, so this can't take money away.
                world.Wallet.Earn(player, Number(currency) == (int)Currency.Diamonds ? Currency.Diamonds : Currency.Gold, Number(amount));
                break;
            case ["setscore", var trophies]:
                world.Trophies.Set(player, Number(trophies));
                break;
            case ["addheropiece", var hero, var count]:
                world.Heroes.AddFragments(player, world.Heroes.Get(player, Number(hero)), Number(count));
                break;
            case ["addpetpiece", var pet, var count]:
                world.Pets.AddFragments(player, world.Pets.Get(player, Number(pet)), Number(count));
                break;
            case ["push", var message, var json]:
                // The message's descriptor tells the parser which fields to expect; one that it
                // doesn't know throws, and nothing is pushed.
                player.Push(JsonParser.Default.Parse(json, Routes.Create(message).Descriptor));
                break;
            case ["guest", var minutes]:
                (player.Account.UserType, player.Account.MinutesLeft) = (UserTypes.Guest, Number(minutes));
                break;
            case ["refuse", var route, var code]:
                world.RefuseNext(route, (Code)Number(code));
                break;
            case ["cut"]:
                player.Session?.Close();
                break;
            case ["cut", var route]:
                world.CutNext(route);
                break;
            case ["shift", var hours]:
                // Adds to the shift so far: "shift 5" and then "shift -2" leave it 3 hours further
                // than before.
                world.Shift += TimeSpan.FromHours(Number(hours));
                break;
            default:
                throw new FormatException("This is no command.");
        }
    }
}
