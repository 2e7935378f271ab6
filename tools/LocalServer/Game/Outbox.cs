using Google.Protobuf;

namespace Valley.Servers;

/// <summary>
/// Holds back what a request causes until its answer is out. Of several new totals of the same thing only the last one
/// travels, because a client takes one message a picture.
/// </summary>
internal sealed class Outbox
{
    private readonly List<(Session To, IMessage Message, object? Total)> waiting = [];
    private bool isHolding;

    public void Hold() => isHolding = true;

    /// <param name="total">Names the thing whose total the message tells.</param>
    public void Send(Session to, IMessage message, object? total = null)
    {
        if (!isHolding)
        {
            to.Write(Routes.Of(message), message);
            return;
        }
        if (total is not null) waiting.RemoveAll(entry => entry.To == to && total.Equals(entry.Total));
        waiting.Add((to, message, total));
    }

    public void Drop() => waiting.Clear();

    public void Release()
    {
        isHolding = false;
        foreach (var (to, message, _) in waiting) to.Write(Routes.Of(message), message);
        waiting.Clear();
    }
}
