/*
 * Checks that an HttpLayer runs its transfers one at a time and in the order they were added. A
 * GET, a JSON POST and a file upload go to an HttpListener that the test runs itself; Answer notes
 * the bodies in asked, while the callbacks of the tasks fill told. Comparing both lists shows the
 * order and what was really sent.
 */
using System.Net;
using System.Text;
using Valley.Net;

namespace Valley.Tests.Net;

public sealed class HttpLayerTests
{
    [Fact]
    public async Task Transfers_of_a_layer_follow_one_another()
    {
        using HttpListener server = Open(out string address);
        List<string> asked = [];
        Task answering = Answer(server, asked, count: 3);
        string file = Path.GetTempFileName();
        await File.WriteAllTextAsync(file, "clip", TestContext.Current.CancellationToken);

        List<string> told = [];
        HttpLayer layer = new();
        // Whichever of them finds the layer idle runs until it is idle again.
        Task first = layer.Add(new GetTask(address + "first", body => told.Add(Encoding.UTF8.GetString(body))));
        Task second = layer.Add(new PostTask(address + "second", new { id = 5 }, _ => told.Add("posted")));
        Task third = layer.Add(new PostFileTask(address + "third", file, _ => told.Add("sent")));
        // The answering task is awaited too, so that a fault on the server's side surfaces here.
        // The file may go only after this, since the third transfer reads it.
        await Task.WhenAll(first, second, third, answering);
        File.Delete(file);

        Assert.Equal(["answer to /first", "posted", "sent"], told);
        // Index 0 is the empty body of the GET, so the POST is at 1 and the upload at 2.
        Assert.Equal("{\"id\":5}", asked[1]);
        Assert.Contains($"name=\"file\"; filename=\"{Path.GetFileName(file)}\"", asked[2]);
        Assert.Contains("\r\n\r\nclip\r\n--", asked[2]);
    }

    private static HttpListener Open(out string address)
    {
        using System.Net.Sockets.TcpListener free = new(IPAddress.Loopback, 0);
        free.Start();
        // HttpListener needs a definite port in its prefix, so a TcpListener on port 0 finds a
        // free one and lets go of it before the server starts. The prefix has to end with a slash.
        address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        HttpListener server = new();
        server.Prefixes.Add(address);
        server.Start();
        return server;
    }

    private static async Task Answer(HttpListener server, List<string> asked, int count)
    {
        while (count-- > 0)
        {
            HttpListenerContext call = await server.GetContextAsync();
            using StreamReader body = new(call.Request.InputStream);
            asked.Add(await body.ReadToEndAsync());
            call.Response.OutputStream.Write(Encoding.UTF8.GetBytes("answer to " + call.Request.Url!.AbsolutePath));
            call.Response.Close();
        }
    }
}
