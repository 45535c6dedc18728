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
    /// Handles every request to a host inside the process, on another thread. A server that returns null stays
    /// silent, and the request times out.
    /// </summary>
    public static void Serve(string host, Func<WebCall, WebAnswer?> server) => Servers[host] = server;

    /// <param name="timeout">In seconds of real time.</param>
    public static async Task<WebAnswer> Send(
        WebCall call, float timeout = DefaultTimeout, CancellationToken token = default)
    {
        using var abandon = new CancellationTokenSource();
        var began = Time.Real.GetTimestamp();
        var exchange = Begin(call, timeout, abandon.Token);
        if (App.IsHeadless) Background.AwaitNow(exchange);

        try
        {
            while (Time.Real.GetElapsedTime(began).TotalSeconds < timeout)
            {
                await Wait.NextFrame(token);
                if (exchange.IsCompleted && await exchange is { } answer
                    && Time.Real.GetElapsedTime(began).TotalSeconds >= answer.Latency)
                    return answer with { Url = call.SafeUrl };
            }

            return WebAnswer.Timeout with { Url = call.SafeUrl };
        }
        finally
        {
            abandon.Cancel();
        }
    }

    /// <summary>Whether requests may go there: https, or plain http to this machine.</summary>
    public static bool IsAllowed(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    internal static void Clear() => Servers.Clear();

    private static Task<WebAnswer?> Begin(WebCall call, float timeout, CancellationToken abandoned)
    {
        if (!Uri.TryCreate(call.Url, UriKind.Absolute, out var address) || !IsAllowed(address))
            return Refuse("Only https addresses can be asked");
        if (!App.IsOnline) return Refuse("No connection");
        if (Servers.TryGetValue(address.Host, out var server)) return Task.Run(() => AskInside(server, call));

        // A run without a window has to be repeatable, and the outside world is not.
        if (App.IsHeadless && !address.IsLoopback) return Refuse("No connection");

        return Task.Run(() => AskOutside(call, timeout, abandoned));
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

    private static async Task<WebAnswer?> AskOutside(WebCall call, float timeout, CancellationToken abandoned)
    {
        // The loop's clock stands still while a run without a window waits for this.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(abandoned);
        limit.CancelAfter(TimeSpan.FromSeconds(timeout));
        try
        {
            using var request = new HttpRequestMessage(new HttpMethod(call.Method), call.Url);
            if (call.Body is not null) request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(call.Body));
            if (call.ContentType is { } type) request.Content?.Headers.ContentType = new(type, "utf-8");
            foreach (var (name, value) in call.Headers) request.Headers.Add(name, value);

            using var response = await Client.Value.SendAsync(request, limit.Token);
            return new WebAnswer((int)response.StatusCode, await response.Content.ReadAsStringAsync(limit.Token));
        }
        catch (OperationCanceledException)
        {
            // Known at once also to a game that was suspended meanwhile, whose own clock stood still.
            return WebAnswer.Timeout;
        }
        catch (Exception error)
        {
            // Only the kind of the failure: its message may quote the address or a header.
            var kind = error is HttpRequestException failure ? $"{failure.HttpRequestError}" : error.GetType().Name;
            return WebAnswer.None($"No connection ({kind})");
        }
    }
}
