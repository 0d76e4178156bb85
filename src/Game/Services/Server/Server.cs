using System.Text;

namespace Latchlight;

/// <summary>The way to the server. All that takes time happens on other threads; what comes back is told between two pictures.</summary>
public sealed class Server : DDOLSingleton<Server>
{
    const int LongestReply = 4 << 20;

    // A redirect could hand a report to anyone.
    static readonly Lazy<HttpClient> client = new(() => new(new SocketsHttpHandler { AllowAutoRedirect = false }) { MaxResponseContentBufferSize = LongestReply });

    /// <summary>Null: there is none, and nothing is sent.</summary>
    public Uri? Address { get; set; } = Read(GameConfig.Server);

    static Uri? Read(string setting)
    {
        if (setting == "") return null;
        // Only who writes http:// gets a way that others can read.
        if (Uri.TryCreate(setting.Contains("://") ? setting : "https://" + setting, UriKind.Absolute, out var address) && address.Scheme is "https" or "http") return address;
        Log.Error($"LATCHLIGHT_SERVER is no address: {setting}");
        return null;
    }

    /// <param name="then">Gets the reply; if something went wrong, true and what came none the less.</param>
    public void Post(string path, string json, Action<bool, string>? then = null)
    {
        var url = new Uri(Address!, path);
        var reply = Task.Run(() => Send(url, json));
        if (then != null) Clock.instance.When(this, () => reply.IsCompleted, () => then(reply.Result.IsError, reply.Result.Text));
    }

    /// <summary>Fetches a file, on other threads.</summary>
    /// <exception cref="HttpRequestException">It can't be had.</exception>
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
            body.Headers.TryAddWithoutValidation("Content-Type", "application/json;charset=utf-8"); // the usual form has a blank in it
            using var reply = await client.Value.PostAsync(url, body);
            return (!reply.IsSuccessStatusCode, await reply.Content.ReadAsStringAsync());
        }
        catch (Exception e) // there is no end to what can go wrong on the way
        {
            Log.Info($"{url.Host} can't be reached: {e.Message}");
            return (true, "");
        }
    }
}
