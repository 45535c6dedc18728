using NakamaHttp;
using Zentar.Nakama.Server;

namespace HelperSystems.FeatureServerOperations;

/// <summary>
/// One call of the server that a feature fires and forgets. Requests are spaced by a cooldown, held while the server is
/// out of reach, and sent again after a failure of the transport. Only the latest request is ever kept.
/// </summary>
public abstract class Operation<TRequest, TResponse> : ITimedElement where TRequest : class
{
    private readonly TimedElementsManager m_TimedElementsManager;
    private readonly int m_CooldownSeconds;
    private readonly Action<TResponse> m_SuccessCallback;
    private readonly Action? m_ErrorCallback;
    private readonly CooldownOperation<TRequest> m_CooldownOperation;
    private readonly RetryOperation<TRequest> m_RetryOperation;
    private TRequest? m_RequestToRetry;
    private bool m_OfflineRetrying;

    protected Operation(
        int cooldownSeconds, int retrySeconds, ITimeProvider timeProvider, TimedElementsManager timedElementsManager,
        NakamaServer server, Action<TResponse> successCallback, Action? errorCallback = null)
    {
        (m_CooldownSeconds, m_TimedElementsManager, Server) = (cooldownSeconds, timedElementsManager, server);
        (m_SuccessCallback, m_ErrorCallback) = (successCallback, errorCallback);
        m_CooldownOperation = new(cooldownSeconds, timeProvider, SendRequest);
        m_RetryOperation = new(retrySeconds, timeProvider, timedElementsManager, SendRequest);
    }

    /// <summary>The cooldown is also the base of the retries.</summary>
    protected Operation(
        int cooldownSeconds, ITimeProvider timeProvider, TimedElementsManager timedElementsManager,
        NakamaServer server, Action<TResponse> successCallback, Action? errorCallback = null)
        : this(
            cooldownSeconds, cooldownSeconds, timeProvider, timedElementsManager, server, successCallback,
            errorCallback)
    {
    }

    protected delegate void ServerCallDelegate(
        TRequest request, Action<TResponse> success, Action<ApiResponseException> apiFail,
        Action<Exception> genericFail);

    public NakamaServer Server { get; }

    public bool IsOnline => Server.IsOnline;

    /// <summary>A callback form of the client: <c>=> Server.Client.ClaimGifts</c>.</summary>
    protected abstract ServerCallDelegate ServerCall { get; }

    /// <param name="forced">Sends at once, and leaves the cooldown as it is.</param>
    public void Execute(TRequest request, bool forced = false)
    {
        m_RetryOperation.CurrentRequest = request;
        if (forced) SendRequest(request);
        else if (!m_CooldownOperation.Execute(request) && !m_RetryOperation.IsRetrying) m_RetryOperation.Retry();
    }

    /// <summary>Drops the waiting request. A call that is under way still reports.</summary>
    public void Cancel()
    {
        m_RetryOperation.Cancel();
        StopWaitingOffline();
    }

    public bool UpdateForTime(float seconds)
    {
        if (IsOnline) SendRequest(m_RequestToRetry!);
        return true;
    }

    private void SendRequest(TRequest request)
    {
        if (IsOnline)
        {
            // A request that was held is older than this one, and must not follow it.
            StopWaitingOffline();
            ServerCall(request, OnSuccess, OnApiFailure, OnGenericFailure);
            return;
        }

        m_RequestToRetry = request;
        if (!m_OfflineRetrying) m_TimedElementsManager.AddForSeconds(this, m_CooldownSeconds);
        m_OfflineRetrying = true;
    }

    private void StopWaitingOffline()
    {
        if (m_OfflineRetrying) m_TimedElementsManager.RemoveFromSeconds(this, m_CooldownSeconds);
        m_OfflineRetrying = false;
    }

    private void OnSuccess(TResponse response)
    {
        m_RetryOperation.OnSuccess();
        m_SuccessCallback(response);
    }

    private void OnApiFailure(ApiResponseException error)
    {
        m_RetryOperation.OnRefused();
        OperationsLogger.LogError($"Error (http:{error.HttpStatusCode},grpc:{error.GrpcStatusCode}) "
            + $"in operation APi {GetType()} event {error.Message}");
        Log.Exception(error);
        m_ErrorCallback?.Invoke();
    }

    private void OnGenericFailure(Exception error)
    {
        m_RetryOperation.Retry();
        OperationsLogger.LogError($"Generic error in operation {GetType()} event {error.Message}");
        m_ErrorCallback?.Invoke();
    }
}
