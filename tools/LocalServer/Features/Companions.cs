/*
 * Holds the rules that heroes and pets share, while subclasses supply the list, new entries and
 * messages. TimeLimit is 0 for good, otherwise the second in which the trial ends. Trials that are
 * over stay on the list: In still finds them, but Get refuses them.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Heroes and pets: a player has them for good or on trial, and they grow with fragments.</summary>
internal abstract class Companions<T>(World world) : Feature(world)
    where T : class, ICompanion
{
    public T Get(Player player, int id)
    {
        T? one = In(player, id);
        Refusal.If(one is null || one.TimeLimit != 0 && one.TimeLimit < Now, Code.NotOwned);
        return one!;
    }

    /// <summary>For good, or again on trial: what he had before stays with him.</summary>
    public void Add(Player player, int id, int timeLimit)
    {
        if (In(player, id) is not { } one) Of(player).Add(one = New(id));
        one.TimeLimit = timeLimit;
        player.Push(Arrival(one));
    }

    /// <summary>
    /// Not for one he has for good: his limit 0 is below Now, so Add would make it a trial. IsOfUse
    /// rules this out for cards.
    /// </summary>
    public void Try(Player player, int id, int seconds)
    {
        if (In(player, id) is not { } known || known.TimeLimit < Now)
        {
            Add(player, id, Now + seconds);
            return;
        }
        // Counted from the old end: 5000 and 3600 more give 8600.
        known.TimeLimit += seconds;
        player.Push(LongerTrial(known));
    }

    public void AddFragments(Player player, T one, int by)
    {
        one.Piece += by;
        player.Push(Fragments(one), (typeof(T), one.Id));
    }

    protected T? In(Player player, int id) => Of(player).FirstOrDefault(one => one.Id == id);

    /// <summary>
    /// Both checks come before Pay, so a refusal there costs no gold.
    /// </summary>
    protected void Raise(Player player, T one, LevelCost cost)
    {
        Refusal.If(cost.NextLevel <= 0, Code.HighestLevel);
        Refusal.If(one.Piece < cost.Debris, Code.NotEnoughFragments);
        World.Wallet.Pay(player, Currency.Gold, Prices.Of(cost));
        AddFragments(player, one, -cost.Debris);
        one.Lv = cost.NextLevel;
    }

    protected abstract IList<T> Of(Player player);

    protected abstract T New(int id);

    protected abstract IMessage Arrival(T one);

    protected abstract IMessage LongerTrial(T one);

    protected abstract IMessage Fragments(T one);
}
