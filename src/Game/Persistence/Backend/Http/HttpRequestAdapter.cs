using Grimhold.Protocol;

namespace NakamaHttp;

/// <summary>Is notified when the server no longer accepts the session.</summary>
public interface INakamaCallbacks
{
    void ReAuthenticate();
}

/// <summary>The transport of the client: it sends a request, and turns every failure into an exception.</summary>
public sealed class HttpRequestAdapter(INakamaCallbacks? callbacks)
{
    /// <param name="timeout">In seconds of real time.</param>
    /// <exception cref="ApiResponseException">The server has refused.</exception>
    /// <exception cref="OperationCanceledException">The time has run out.</exception>
    /// <exception cref="HttpRequestException">There is no connection.</exception>
    public async Task<string> SendAsync(
        string method, Uri uri, IReadOnlyDictionary<string, string> headers, string? body, int timeout)
    {
        var call = new WebCall(method, uri.AbsoluteUri, body) { ContentType = null };
        call.Headers["Accept"] = "application/json";
        foreach (var (name, value) in headers) call.Headers[name] = value;

        var response = await Web.Send(call, timeout);
        if (response.IsSuccess) return response.Text;
        if (response.IsTimeout) throw new TaskCanceledException(response.Error);
        if (response.IsUnanswered) throw new HttpRequestException(response.Error);

        // Signing in again cannot fix a wrong server key; it would only loop without a pause.
        var error = ApiResponseException.FromResponse(response.Status, response.Text);
        var hadSession = headers.GetValueOrDefault(Authorization.Header, "").StartsWith(Authorization.BearerPrefix);
        if (hadSession && error.IsUnAuthenticated()) callbacks?.ReAuthenticate();
        throw error;
    }
}
