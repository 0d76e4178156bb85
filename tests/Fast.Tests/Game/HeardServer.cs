using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Latchlight.Tests;

/// <summary>A real server on this computer. It keeps all requests and answers as the test says.</summary>
sealed class HeardServer : IDisposable
{
    readonly HttpListener listener = new();

    public HeardServer()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = new($"http://{free.LocalEndpoint}");
        }
        listener.Prefixes.Add(Address.AbsoluteUri);
        listener.Start();
        Task.Run(async () =>
        {
            while (true) _ = Answer(await listener.GetContextAsync());
        });
    }

    public Uri Address { get; }

    /// <summary>Each request: its method and path, its content type, its text.</summary>
    public ConcurrentQueue<(string Way, string Type, string Text)> Heard { get; } = [];

    /// <summary>Null breaks off the answer in the middle.</summary>
    public string? Reply { get; set; } = "";

    public int Status { get; set; } = 200;

    /// <summary>The files that it offers, by their path.</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>The server answers only when this task is over.</summary>
    public Task IsReady { get; set; } = Task.CompletedTask;

    async Task Answer(HttpListenerContext call)
    {
        string text = await new StreamReader(call.Request.InputStream, new UTF8Encoding(false, true)).ReadToEndAsync();
        Heard.Enqueue(($"{call.Request.HttpMethod} {call.Request.RawUrl}", call.Request.Headers["Content-Type"]!, text));
        await IsReady;
        byte[]? file = null;
        if (call.Request.HttpMethod == "GET" && !Files.TryGetValue(call.Request.RawUrl!, out file))
        {
            call.Response.StatusCode = 404;
            call.Response.Close();
            return;
        }
        byte[] reply = file ?? Encoding.UTF8.GetBytes(Reply ?? "{\"Rate");
        (call.Response.StatusCode, call.Response.ContentLength64) = (Status, reply.Length + (Reply == null ? 1 : 0));
        if (Status == 307) call.Response.RedirectLocation = "/elsewhere";
        await call.Response.OutputStream.WriteAsync(reply);
        if (Reply == null) call.Response.Abort();
        else call.Response.Close();
    }

    public void Dispose() => listener.Close();
}
