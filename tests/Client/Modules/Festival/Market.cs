/*
 * Uses the game's generic services with types that only the module defines, and returns the
 * results as one line of text. Tour runs through a singleton, table rows, nodes with behaviours
 * and an object pool; the small classes below it are the type arguments.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Festival;

/// <summary>The game's tables, nodes, pools and single objects with classes that only this module has.</summary>
public static class Market
{
    public static string Tour()
    {
        // The till is a single object that outlives the call, so a second Tour reports 5 coins
        // more.
        Till.instance.Coins += 5;
        Common row = SqliteHelper.DB.FindRow<Common>(1)!;
        List<Common> rows = SqliteHelper.DB.GetTableRuntime().Where("Id<{0}", 3).ToSearch<Common>("*");
        // The same row is read through the game's Common and through this module's class of that
        // name; both must give the same Value.
        bool isGame = SqliteHelper.DB.FindRow<Valley.Foundation.Common>(1)!.Value == row.Value;

        Node square = new("square");
        for (int i = 0; i < 3; i++) new Node("stall", square).Add<Lantern>();
        List<Lantern> lanterns = square.GetAll<Lantern>();

        Ticket ticket = CObjectPool<Ticket>.instance.GetObject();
        ticket.Number = 7;
        CObjectPool<Ticket>.instance.SaveObject(ticket);
        Ticket again = CObjectPool<Ticket>.instance.GetObject();
        // Number shows whether the pool has called Reset: 0 if so, 7 if not.
        return $"{Till.instance.Coins} {isGame} {rows.Contains(rows[0])} {lanterns.Count} {again == ticket} {again.Number} {rows.Count} {rows[0].Id}";
    }
}

public sealed class Till : Singleton<Till>
{
    public int Coins { get; set; }
}

public sealed class Ticket : IPoolable
{
    public int Number { get; set; }

    public void Reset() => Number = 0;
}

/// <summary>Only the columns that it needs.</summary>
public sealed class Common
{
    public int Id { get; set; }

    public double Value { get; set; }
}
