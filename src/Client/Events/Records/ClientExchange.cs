/*
 * Joins the market's offers and tasks, which the server lists apart from the player's own
 * progress, into one object each, and counts from them what the badges show.
 */
using Info = CsMsg.s2c_info_activity_getList.Types.I_info_exchange;

namespace Valley.Client;

/// <summary>Small tasks that bring tokens, and offers that take them.</summary>
public sealed class ClientExchange : ClientActivity
{
    public ClientExchange(Info info) : base(info.Base)
    {
        // Matched by id: the player's last record wins, and without one the offer counts as made 0
        // times.
        Offers = [.. info.ListExchange.Select(offer => new ExchangeInfo(
            offer.Id, offer.TimesLimit, offer.Cost, offer.Get, info.ListExchangeMe.LastOrDefault(own => own.Id == offer.Id)?.Times ?? 0))];
        Tasks = [.. info.ListTask.Select(task => new ExchangeTaskInfo(task, info.ListTaskMe.LastOrDefault(own => own.Id == task.Id)))];
    }

    public IReadOnlyList<ExchangeInfo> Offers { get; }

    public IReadOnlyList<ExchangeTaskInfo> Tasks { get; }

    public override int DefaultName => 91500500;

    public override string Icon => "Sign/shop";

    public override IEnumerable<(string, int)> Waiting =>
        [("Exchange", Offers.Count(offer => offer.CanExchange)), ("ExchangeTask", Tasks.Count(task => task.state == LobbyTask.Done))];
}
