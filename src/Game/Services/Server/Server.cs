using System.Text;

namespace Latchlight;

/// <summary>The connection to the server. Anything slow runs on other threads, and replies are passed on between two pictures.</summary>
public sealed class Server : DDOLSingleton<Server>
{
    const int LongestReply = 4 << 20;

    // A redirect could send a report to anyone.
    static readonly Lazy<HttpClient> client = new(() =>
        new(new SocketsHttpHandler { AllowAutoRedirect = false }) { MaxResponseContentBufferSize = LongestReply });

    /// <summary>Null if there is no server. Nothing is sent then.</summary>
    public Uri? Address { get; set; } = Read(GameConfig.Server);

    static Uri? Read(string setting)
    {
        if (setting == "") return null;
        string address = setting.Contains("://") ? setting : "https://" + setting; // encrypted, unless the setting asks for something else
        if (Uri.TryCreate(address, UriKind.Absolute, out var valid) && valid.Scheme is "https" or "http") return valid;
        Log.Error($"LATCHLIGHT_SERVER isn't a valid address: {setting}");
        return null;
    }

    /// <param name="then">Receives the reply. Its first argument is true if something went wrong.</param>
    public void Post(string path, string json, Action<bool, string>? then = null)
    {
        var url = new Uri(Address!, path);
        var reply = Task.Run(() => Send(url, json));
        if (then != null) Clock.instance.When(this, () => reply.IsCompleted, () => then(reply.Result.IsError, reply.Result.Text));
    }

    /// <summary>Downloads a file on another thread.</summary>
    /// <exception cref="HttpRequestException">The file can't be downloaded.</exception>
    public Task<byte[]> Get(string path)
    {
        var url = new Uri(Address!, path);
        return Task.Run(() => client.Value.GetByteArrayAsync(url));
    }

    static async Task<(bool IsError, string Text)> Send(Uri url, string json)
    {
        try
        {
            using var body = new ByteArrayContent(Encoding.UTF8.GetBytes(json));
            body.Headers.TryAddWithoutValidation("Content-Type", "application/json;charset=utf-8"); // the usual way to set this adds a space
            using var reply = await client.Value.PostAsync(url, body);
            return (!reply.IsSuccessStatusCode, await reply.Content.ReadAsStringAsync());
        }
        catch (Exception e) // anything can go wrong on the way
        {
            Log.Info($"{url.Host} can't be reached: {e.Message}");
            return (true, "");
        }
    }
}
