using System.Text;

namespace Grimhold.Engine;

/// <summary>Web requests that always end, and never with an exception other than the caller's cancellation.</summary>
public static class Web
{
    public const float DefaultTimeout = 10;

    private const int LargestAnswer = 32 << 20;

    private static readonly Dictionary<string, Func<WebCall, WebAnswer?>> Servers =
        new(StringComparer.OrdinalIgnoreCase);

    private static readonly Lazy<HttpClient> Client = new(() =>
        new HttpClient { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestAnswer });

    /// <summary>
    /// Answers every request to a host inside the process, on another thread. A server that returns null stays
    /// silent, and the request runs into its time limit.
    /// </summary>
    public static void Serve(string host, Func<WebCall, WebAnswer?> server) => Servers[host] = server;

    /// <param name="timeout">In seconds of real time.</param>
    public static async Task<WebAnswer> Send(
        WebCall call, float timeout = DefaultTimeout, CancellationToken token = default)
    {
        using var abandon = new CancellationTokenSource();
        var began = Time.Real.GetTimestamp();
        var exchange = Background.Deliver(Begin(call, abandon.Token));
        try
        {
            while (Time.Real.GetElapsedTime(began).TotalSeconds < timeout)
            {
                await Wait.NextFrame(token);
                if (exchange.IsCompleted && await exchange is { } answer) return answer with { Url = call.SafeUrl };
            }

            return WebAnswer.None("Request timeout") with { Url = call.SafeUrl };
        }
        finally
        {
            abandon.Cancel();
        }
    }

    internal static void Clear() => Servers.Clear();

    private static Task<WebAnswer?> Begin(WebCall call, CancellationToken abandoned)
    {
        if (!Uri.TryCreate(call.Url, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
            return Refuse("Only https addresses can be asked");
        if (!App.IsOnline) return Refuse("No connection");
        if (Servers.TryGetValue(address.Host, out var server)) return Task.Run(() => AskInside(server, call));

        // A run without a window has to be repeatable, and the outside world is not.
        return App.IsHeadless ? Refuse("No connection") : Task.Run(() => AskOutside(call, abandoned));
    }

    private static Task<WebAnswer?> Refuse(string reason) => Task.FromResult<WebAnswer?>(WebAnswer.None(reason));

    private static WebAnswer? AskInside(Func<WebCall, WebAnswer?> server, WebCall call)
    {
        try
        {
            return server(call);
        }
        catch (Exception error)
        {
            return new WebAnswer(500, error.Message);
        }
    }

    private static async Task<WebAnswer?> AskOutside(WebCall call, CancellationToken abandoned)
    {
        try
        {
            using var request = new HttpRequestMessage(new HttpMethod(call.Method), call.Url);
            if (call.Body is not null) request.Content = new StringContent(call.Body, Encoding.UTF8, call.ContentType);
            foreach (var (name, value) in call.Headers) request.Headers.Add(name, value);

            using var response = await Client.Value.SendAsync(request, abandoned);
            return new WebAnswer((int)response.StatusCode, await response.Content.ReadAsStringAsync(abandoned));
        }
        catch (Exception error)
        {
            // Only the kind of the failure: its message may quote the address or a header.
            var kind = error is HttpRequestException failure ? $"{failure.HttpRequestError}" : error.GetType().Name;
            return WebAnswer.None($"No connection ({kind})");
        }
    }
}
