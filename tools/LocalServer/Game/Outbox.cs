using Google.Protobuf;

namespace Valley.Servers;

/// <summary>
/// Holds back what a request causes until its answer is out. Of several new totals of the same thing only the last one
/// travels, because a client takes one message a picture.
/// </summary>
/// <param name="note">Comes before anybody is told: what a player knows must not be lost with the server.</param>
internal sealed class Outbox(Action note)
{
    private readonly List<(Session To, IMessage Message, object? Total)> _waiting = [];
    private bool _isHolding;

    public void Hold() => _isHolding = true;

    /// <param name="total">Names the thing whose total the message tells.</param>
    public void Send(Session to, IMessage message, object? total = null)
    {
        if (!_isHolding)
        {
            to.Write(Routes.Of(message), message);
            return;
        }
        if (total is not null) _waiting.RemoveAll(entry => entry.To == to && total.Equals(entry.Total));
        _waiting.Add((to, message, total));
    }

    public void Drop() => _waiting.Clear();

    /// <param name="answer">Goes out first.</param>
    public void Release(Action? answer = null)
    {
        note();
        answer?.Invoke();
        _isHolding = false;
        foreach ((Session to, IMessage message, _) in _waiting) to.Write(Routes.Of(message), message);
        _waiting.Clear();
    }
}
