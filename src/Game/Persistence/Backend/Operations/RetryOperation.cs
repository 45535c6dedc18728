namespace HelperSystems.FeatureServerOperations;

/// <summary>Sends the latest request again after a wait that grows with each try.</summary>
public sealed class RetryOperation<T>(
    int retryCooldown, ITimeProvider timeProvider, TimedElementsManager timedElementsManager, Action<T> send)
    : ITimedElement where T : class
{
    /// <summary>Despite the name the wait grows linearly: 3, 6, 9 times the base.</summary>
    public const int RetriesExponentialFactor = 3;

    private int m_Retries;
    private DateTime m_OperationLastTime;
    private bool _isTicking;

    public bool IsRetrying { get; private set; }

    /// <summary>The request that was asked for last, which is what a retry sends.</summary>
    public T? CurrentRequest { get; set; }

    /// <summary>The request that a retry has sent and that has no response yet.</summary>
    public T? ServerRequest { get; private set; }

    public double CurrentCooldown => (double)retryCooldown * m_Retries * RetriesExponentialFactor;

    /// <summary>A try that seems to lie in the future is over: the clock was ahead, and has been set right.</summary>
    public bool IsInRetryCooldown
    {
        get
        {
            var passed = (timeProvider.UtcNow - m_OperationLastTime).TotalSeconds;
            return passed >= 0 && passed < CurrentCooldown;
        }
    }

    public void Retry()
    {
        if (!_isTicking) timedElementsManager.AddToTick(this);
        (_isTicking, IsRetrying, m_OperationLastTime) = (true, true, timeProvider.UtcNow);
        m_Retries++;
    }

    public void Cancel() => (m_Retries, IsRetrying, ServerRequest, CurrentRequest) = (0, false, null, null);

    public void OnSuccess()
    {
        var newer = ServerRequest is null || ReferenceEquals(ServerRequest, CurrentRequest) ? null : CurrentRequest;
        Cancel();
        CurrentRequest = newer;
        if (newer is not null) Retry();
    }

    /// <summary>Otherwise the next success would be taken for the retry's, and its request be sent twice.</summary>
    public void OnRefused() => ServerRequest = null;

    public void CheckRetry()
    {
        if (!IsRetrying || IsInRetryCooldown) return;

        (ServerRequest, IsRetrying) = (CurrentRequest, false);
        if (ServerRequest is not null) send(ServerRequest);
    }

    public bool UpdateForTime(float seconds)
    {
        CheckRetry();
        return _isTicking = IsRetrying;
    }
}
