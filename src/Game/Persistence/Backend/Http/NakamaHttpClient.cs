/*
 * Turns typed requests into HTTP calls to the game server and its JSON answers back into typed
 * responses. Each public call picks an endpoint, splits its request into body and query where
 * needed, and ends in Send, which authorizes, encodes, sends and decodes. The sign-in calls pass
 * through Authenticate, which also keeps the resulting session. Endpoints that do not use the
 * server key read their bearer token from that session, so a sign-in or AssignSession has to come
 * first. Report turns the task of a call into callbacks.
 */
using System.Text.Json;
using Grimhold.Protocol;
using Nakama;

namespace NakamaHttp;

/// <summary>
/// The typed client of the game server. Messages are encoded and decoded on other threads, so a request must not be
/// changed once it is handed over. Results and errors arrive on the main thread.
/// </summary>
/// <param name="timeout">The timeout of each request, in seconds.</param>
public sealed partial class NakamaHttpClient(
    string scheme, string host, int port, string serverKey, INakamaCallbacks? callbacks, int timeout)
{
    private readonly HttpRequestAdapter _httpRequestAdapter = new(callbacks);

    public Uri BaseUri { get; } = new UriBuilder(scheme, host, port).Uri;

    public int Timeout => timeout;

    /// <summary>Never refreshed: the connection signs in again instead.</summary>
    public ISession? Session { get; private set; }

    /// <summary>
    /// Whether an error says that the server could not be reached, has refused, or has sent something else than asked.
    /// Anything else is a fault of the caller's own.
    /// </summary>
    public static bool IsFailedCall(Exception error) => error
        is ApiResponseException or HttpRequestException or OperationCanceledException or JsonException or FormatException;

    /// <summary>
    /// Replaces the session for later calls. After null, a call that needs a bearer token fails
    /// with InvalidOperationException until a new session is set.
    /// </summary>
    public void AssignSession(ISession? session) => Session = session;

    /// <summary>
    /// The account travels in the body and the options in the query, where an option that is null
    /// is left out altogether.
    /// </summary>
    public Task<Session> AuthenticateDeviceAsync(AuthenticateDeviceRequest request) => Authenticate(
        Endpoints.AuthenticateDevice, request.Account,
        Query(
            ("create", request.Create), ("zentar_id", request.ZentarId), ("utc_offset", request.UtcOffset),
            ("install_source", request.InstallSource)));

    public Task<Session> AuthenticateGoogleAsync(AuthenticateGoogleRequest request) =>
        Authenticate(Endpoints.AuthenticateGoogle, request.Account, Query(("create", request.Create)));

    public Task<Session> AuthenticateAppleAsync(AuthenticateAppleRequest request) =>
        Authenticate(Endpoints.AuthenticateApple, request.Account, Query(("create", request.Create)));

    public Task<Session> AuthenticateEmailAsync(AuthenticateEmailRequest request) =>
        Authenticate(Endpoints.AuthenticateEmail, request.Account, Query(("create", request.Create)));

    public Task<Session> AuthenticateFacebookAsync(AuthenticateFacebookRequest request) => Authenticate(
        Endpoints.AuthenticateFacebook, request.Account, Query(("create", request.Create), ("sync", request.Sync)));

    public Task<Empty> LinkGoogleAsync(AccountGoogle request) => Send(Endpoints.LinkGoogle, request);

    public Task<Empty> LinkAppleAsync(AccountApple request) => Send(Endpoints.LinkApple, request);

    public Task<Empty> LinkEmailAsync(AccountEmail request) => Send(Endpoints.LinkEmail, request);

    /// <summary>
    /// The body is the inner account alone; the sync option goes into the query.
    /// </summary>
    public Task<Empty> LinkFacebookAsync(LinkFacebookRequest request) =>
        Send(Endpoints.LinkFacebook, request.Account, Query(("sync", request.Sync)));

    public Task<Empty> UnlinkGoogleAsync(AccountGoogle request) => Send(Endpoints.UnlinkGoogle, request);

    public Task<Empty> UnlinkAppleAsync(AccountApple request) => Send(Endpoints.UnlinkApple, request);

    public Task<Empty> UnlinkEmailAsync(AccountEmail request) => Send(Endpoints.UnlinkEmail, request);

    public Task<Empty> UnlinkFacebookAsync(AccountFacebook request) => Send(Endpoints.UnlinkFacebook, request);

    public Task<MergeAccountResponse> MergeAccountAsync(MergeAccountRequest request) =>
        Send(Endpoints.MergeAccount, request);

    public Task<DeleteAccountResponse> DeleteAccountAsync(DeleteAccountRequest request) =>
        Send(Endpoints.DeleteAccount, request);

    /// <summary>
    /// The null request means that no body is encoded or sent.
    /// </summary>
    public Task<Account> GetAccountAsync() => Send(Endpoints.GetAccount, null);

    public Task<StorageObjects> ReadStorageObjectsAsync(ReadStorageObjectsRequest request) =>
        Send(Endpoints.ReadStorageObjects, request);

    public Task<StorageObjectAcks> WriteStorageObjectsAsync(WriteStorageObjectsRequest request) =>
        Send(Endpoints.WriteStorageObjects, request);

    public Task<UpdateCheckResponse> UpdateCheckAsync(UpdateCheckRequest request) =>
        Send(Endpoints.UpdateCheck, request);

    /// <summary>
    /// Sends a sign-in and stores its session before the caller sees the response, so the caller's
    /// next request can already use the new token.
    /// </summary>
    private async Task<Session> Authenticate<TAccount>(
        Endpoint<TAccount, Session> endpoint, TAccount? account, string query)
    {
        var response = await Send(endpoint, account, query);
        // An unreadable token throws before the assignment, so the earlier session stays in place.
        // IsFailedCall counts the FormatException as a failure of the server, not of the caller.
        Session = Nakama.Session.Restore(response.Token, response.RefreshToken, response.Created)
            ?? throw new FormatException("The server's session token cannot be read.");
        return response;
    }

    /// <summary>
    /// The path that the calls above share. As it is async, its errors, a missing session included,
    /// arrive through the returned task and are not thrown at the call itself.
    /// </summary>
    private async Task<TResponse> Send<TRequest, TResponse>(
        Endpoint<TRequest, TResponse> endpoint, TRequest? request, string query = "")
    {
        // The headers are built before the first await, so a request keeps the token of the moment
        // it was made, even if the session changes while it is under way. Without a session,
        // nothing is encoded or sent. That InvalidOperationException is not a failed call for
        // IsFailedCall.
        var headers = new Dictionary<string, string>
        {
            [Authorization.Header] = endpoint.Access == Access.ServerKey
                ? Authorization.Basic(serverKey)
                : Authorization.Bearer(Session?.AuthToken ?? throw new InvalidOperationException("Not signed in")),
        };

        var body = request is null ? null : await Background.Run(() => Wire.Write(request));
        // The query is either empty or begins with its own question mark, so it can be appended to
        // the path directly.
        var text = await _httpRequestAdapter.SendAsync(
            endpoint.Method, new Uri(BaseUri, endpoint.Path + query), headers, body, timeout);
        return await Background.Run(() => Wire.Read<TResponse>(text));
    }

    /// <summary>
    /// Builds the query from the fields that have a value. Create = true and sync = null give
    /// "?create=true&amp;": the null field is dropped, and each pair brings its own trailing
    /// "&amp;". Booleans are spelled out because C# would format them as "True" and "False". Values
    /// are escaped but keys are not, so keys must be plain literals.
    /// </summary>
    private static string Query(params (string Key, object? Value)[] fields)
    {
        var pairs = string.Concat(
            from field in fields
            where field.Value is not null
            let text = field.Value is bool flag ? (flag ? "true" : "false") : $"{field.Value}"
            select $"{field.Key}={Uri.EscapeDataString(text)}&");
        return pairs == "" ? "" : "?" + pairs;
    }

    /// <summary>Calls exactly one callback: an error in the first is not reported as a failure of the call.</summary>
    private static async Task Report<TResponse>(
        Task<TResponse> call, Action<TResponse> success, Action<ApiResponseException> apiFail,
        Action<Exception> genericFail)
    {
        // Declared outside the try so that the success callback can run after it, beyond the reach
        // of the catch.
        TResponse response;
        try
        {
            response = await call;
        }
        catch (Exception error)
        {
            // A refusal by the server goes to apiFail; the rest, such as a timeout, a cancellation
            // or an unreadable answer, goes to genericFail.
            if (error is ApiResponseException refusal) apiFail(refusal);
            else genericFail(error);
            return;
        }

        // An exception thrown in here ends up in the task of Report, not in genericFail.
        success(response);
    }
}
