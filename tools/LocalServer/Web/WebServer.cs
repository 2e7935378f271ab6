/*
 * Runs one web application that listens on several loopback ports and gives the same answers on
 * each. The constructor builds the services, binds the ports and starts listening, so requests may
 * arrive before it returns. Each request enters through Answer, which waits out the delay of the
 * world's line and then chooses by method: a GET looks among the voice clips and then goes to the
 * files, a POST goes on to Post. Post hands uploads to the clips and other bodies to the accounts.
 * Dispose stops the server.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// Answers HTTP on several ports of the loopback address. The paths of the services don't meet, so each port knows all.
/// </summary>
internal sealed class WebServer : IDisposable
{
    /// <summary>
    /// 65,536 and 8,388,608 bytes. Kestrel enforces the larger on every request, as it can't tell
    /// the paths apart; Post enforces the smaller once the body is read.
    /// </summary>
    private const int LargestBody = 64 << 10, LargestLog = 8 << 20;

    /// <summary>On each port. Together with the gateway's links they stay below the thousand that some systems allow.</summary>
    private const int MostConnections = 100;

    /// <summary>For whoever says nothing, or never ends his question, while others wait for his place.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    private readonly World _world;
    private readonly WebApplication _application;
    private readonly FileService _files;
    private readonly AccountService _accounts;
    private readonly VoiceClips _clips = new();

    public WebServer(World world, params ReadOnlySpan<int> ports)
    {
        _world = world;
        _files = new FileService(world.Settings.Content);
        _accounts = new AccountService(world);
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Logging.ClearProviders();
        // A lambda can't capture a span, hence the array.
        int[] wanted = ports.ToArray();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.MaxRequestBodySize = LargestLog;
            kestrel.Limits.MaxConcurrentConnections = MostConnections;
            kestrel.Limits.KeepAliveTimeout = kestrel.Limits.RequestHeadersTimeout = _patience;
            foreach (int port in wanted) kestrel.Listen(IPAddress.Loopback, port);
        });
        _application = builder.Build();
        // This only registers the handler and doesn't block; it must come before Start.
        _application.Run(Answer);
        _application.Start();
        // Read after Start, because a port asked for as 0 gets its real number only when it is
        // bound.
        Ports = [.. _application.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Select(address => new Uri(address).Port)];
    }

    /// <summary>In the order in which they were asked for.</summary>
    public IReadOnlyList<int> Ports { get; }

    public void Dispose()
    {
        // The token is already cancelled, so open requests get no time to finish.
        _application.StopAsync(new CancellationToken(canceled: true)).GetAwaiter().GetResult();
        ((IDisposable)_application).Dispose();
    }

    private async Task Answer(HttpContext context)
    {
        try
        {
            HttpRequest request = context.Request;
            // A caller who leaves ends the wait with an OperationCanceledException, which neither
            // catch below takes.
            await Task.Delay(_world.Line.Delay(), context.RequestAborted).ConfigureAwait(false);
            if (HttpMethods.IsGet(request.Method) && _clips.Find(request.Path) is { } clip) await context.Response.Body.WriteAsync(clip, context.RequestAborted).ConfigureAwait(false);
            else if (HttpMethods.IsGet(request.Method)) await _files.Answer(context).ConfigureAwait(false);
            else if (HttpMethods.IsPost(request.Method)) await Post(context).ConfigureAwait(false);
            else context.Response.StatusCode = StatusCodes.Status405MethodNotAllowed;
        }
        catch (BadHttpRequestException fault)
        {
            // A body beyond LargestLog ends up here with status 413.
            context.Response.StatusCode = fault.StatusCode;
        }
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            Log.Error($"{context.Request.Path} failed", fault);
            // Once the headers are sent, setting the status would throw.
            if (!context.Response.HasStarted) context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    private async Task Post(HttpContext context)
    {
        // Comes before the buffering, since the clips read the request themselves. PathString
        // compares without regard to case.
        if (context.Request.Path == "/FileHandler.Upload")
        {
            await _clips.Take(context.Request).ConfigureAwait(false);
            return;
        }
        bool isLog = context.Request.Path.Value is "/" or "";
        using MemoryStream body = new();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted).ConfigureAwait(false);
        // Exactly 65,536 bytes still pass. A body of 100,000 is refused here, but accepted at the
        // root path.
        if (!isLog && body.Length > LargestBody)
        {
            context.Response.StatusCode = StatusCodes.Status413PayloadTooLarge;
            return;
        }
        context.Response.ContentType = "application/json";
        (int status, string text) = await _accounts.Answer(context.Request, body.ToArray()).ConfigureAwait(false);
        // Must precede the write, which sends the headers.
        context.Response.StatusCode = status;
        await context.Response.WriteAsync(text, context.RequestAborted).ConfigureAwait(false);
    }
}
