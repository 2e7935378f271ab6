namespace Valley.Net;

/// <summary>What the network hands to the main thread: a message by its route's number, or an event of the link.</summary>
public readonly record struct SocketMsg(int msgId, byte[]? msg = null);

public enum SocketOpenOrClose
{
    none = 0,
    open = -1,
    close = -2,
    logout = -3,
}
