namespace Valley.Servers;

/// <summary>How a session can end the link below it.</summary>
internal interface ISessionLink
{
    void Close();

    /// <summary>Once all is out that has been written.</summary>
    void CloseAfterwards();
}

/// <summary>One client's link to the gateway, and who has logged in on it.</summary>
internal sealed class Session(Action<string, byte[]> write, ISessionLink? link = null)
{
    public Player? Player { get; set; }

    /// <summary>Of the login that this link came in with.</summary>
    public int Token { get; set; }

    /// <summary>Another login has taken the player over: the client is to read why and leave by itself.</summary>
    public bool IsKicked { get; set; }

    public void Write(string route, byte[] body) => write(route, body);

    public void Close() => link?.Close();

    public void CloseAfterwards() => link?.CloseAfterwards();
}
