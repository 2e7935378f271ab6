/*
 * Stands in for another client with nothing but a socket: it connects, enters with the token of a
 * finished HTTP login and sends requests. It has no frames of its own, so nothing arrives unless
 * the test keeps calling Read.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Net;

namespace Valley.Tests.Play;

/// <summary>A second player, of whom there is only the link.</summary>
internal sealed class OtherPlayer(S2CHTTPLoginData login) : IDisposable
{
    private readonly SocketClient _link = new();

    public int Uid => login.uid;

    public bool IsIn { get; private set; }

    public void Enter()
    {
        // Set before connecting, so the opening can't be missed. Any reply sets IsIn, whatever it
        // holds.
        _link.OnOpen(() => Send(new c2s_connector_main_enter { Uid = login.uid, Token = login.token }, _ => IsIn = true));
        _link.Connect(login.host!, login.port);
    }

    public void Send(IMessage request, Action<byte[]?>? reply = null)
    {
        string route = MessageRoute.Of(request);
        if (reply is null) _link.SendMsg(route, request.ToByteArray());
        else _link.Request(route, request.ToByteArray(), reply);
    }

    /// <summary>Once in every frame.</summary>
    public void Read() => _link.ReadTcpMsg();

    public void Dispose() => _link.DisConnect();
}
