/*
 * A bare local server answers without a length and sends 64 KiB pieces endlessly; WebRequest must
 * hang up once MostBytes is passed. The broken link ends the sending loop with a SocketException,
 * and the request must then report an error and keep no partial bytes.
 */
using System.Net;
using System.Net.Sockets;
using WebRequest = Valley.Engine.WebRequest;

namespace Valley.Tests.Engine;

public sealed class WebRequestTests
{
    [Fact]
    public async Task An_answer_without_end_is_a_failure_and_no_full_memory()
    {
        using TcpListener server = new(IPAddress.Loopback, 0);
        server.Start();
        WebRequest request = WebRequest.Get($"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/");
        request.MostBytes = 1 << 20;
        request.Send();
        using Socket link = await server.AcceptSocketAsync(TestContext.Current.CancellationToken);
        await link.SendAsync("HTTP/1.1 200 OK\r\n\r\n"u8.ToArray());
        await Assert.ThrowsAsync<SocketException>(async () =>
        {
            while (true) await link.SendAsync(new byte[64 << 10]);
        });
        Assert.True(SpinWait.SpinUntil(() => request.IsDone, TimeSpan.FromSeconds(10)));
        Assert.NotNull(request.Error);
        Assert.Empty(request.Bytes);
    }
}
