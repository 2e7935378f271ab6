/*
 * Serves files over HTTP to the tests of the launcher and remembers what was asked for. The
 * constructor finds a free port, starts listening and leaves Serve running in the background until
 * Dispose closes the listener. A path is looked up in Files first, then in Folder, and otherwise
 * answered with 404.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Valley.Foundation;

namespace Valley.Tests.Client;

/// <summary>A file server on the loopback address. It has what a test gives it.</summary>
internal sealed class FileServer : IDisposable
{
    private readonly HttpListener _server = new();
    private readonly List<string> _asked = [];

    public FileServer()
    {
        // HttpListener wants a definite port, so the system picks one for a listener on port 0.
        // That one is disposed before the server starts, because the port has to be free again.
        using (System.Net.Sockets.TcpListener free = new(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        _server.Prefixes.Add($"{Address}/");
        _server.Start();
        // Not awaited: it runs up to its first wait and then goes on beside the test.
        _ = Serve();
    }

    public string Address { get; }

    public Dictionary<string, string> Files { get; } = [];

    /// <summary>Where all other files lie, if there are any.</summary>
    public string Folder { get; set; } = "nowhere";

    public static string DigestOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>What was asked for since the last time.</summary>
    public string[] TakeAsked()
    {
        // Serve adds paths from other threads, so copying and clearing have to happen as one step,
        // or a path added in between would be lost.
        lock (_asked)
        {
            string[] asked = [.. _asked];
            _asked.Clear();
            return asked;
        }
    }

    public void Dispose() => _server.Close();

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            HttpListenerContext call;
            try
            {
                call = await _server.GetContextAsync();
            }
            catch (Exception)
            {
                // Closing the server makes the pending wait throw, and that is how the loop ends.
                return;
            }
            string path = call.Request.Url!.AbsolutePath.TrimStart('/');
            // Noted before the answer goes out, so whoever has the answer will find the path in
            // TakeAsked.
            lock (_asked) _asked.Add(path);
            if (Files.TryGetValue(path, out string? text)) call.Response.OutputStream.Write(Encoding.UTF8.GetBytes(text));
            else if (File.Exists($"{Folder}/{path}")) call.Response.OutputStream.Write(File.ReadAllBytes($"{Folder}/{path}"));
            else call.Response.StatusCode = 404;
            // Sends the answer off; without it the client would go on waiting.
            call.Response.Close();
        }
    }
}
