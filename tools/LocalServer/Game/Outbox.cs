using CsMsg;
using Google.Protobuf;

namespace Valley.Servers;

/// <summary>
/// Holds back what a request causes until its answer is out. Of several new totals of the same thing only the last one
/// travels, because a client takes one message a picture.
/// </summary>
/// <param name="save">Comes before anybody is told, and may take until later.</param>
internal sealed class Outbox(Action<Action?> save)
{
    private readonly List<(Session To, string Route, IMessage Message, object? Total)> _waiting = [];
    private bool _isHolding;

    public void Hold() => _isHolding = true;

    /// <param name="total">Names the thing whose total the message tells.</param>
    public void Send(Session to, IMessage message, object? total = null)
    {
        if (total is not null) _waiting.RemoveAll(entry => entry.To == to && total.Equals(entry.Total));
        _waiting.Add((to, MessageRoute.OfPush(message.Descriptor.Name), message, total));
        if (!_isHolding) Release();
    }

    /// <summary>Goes out before all that waits.</summary>
    public void Answer(Session to, string route, IMessage reply) => _waiting.Insert(0, (to, route, reply, null));

    public void Drop() => _waiting.Clear();

    /// <param name="then">When all has been saved and told.</param>
    public void Release(Action? then = null)
    {
        _isHolding = false;
        // Written down now: by the time it goes out the players have gone on.
        (Session To, string Route, byte[] Body)[] letters = [.. _waiting.Select(entry => (entry.To, entry.Route, entry.Message.ToByteArray()))];
        _waiting.Clear();
        save(letters.Length == 0 ? then : () =>
        {
            foreach ((Session to, string route, byte[] body) in letters) to.Write(route, body);
            then?.Invoke();
        });
    }
}
