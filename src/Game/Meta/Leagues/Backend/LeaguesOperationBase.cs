/*
 * Sends a typed request to the server and passes the outcome to the caller for as long as the
 * lifetime token is not cancelled. A subclass supplies only the client method, through ServerCall.
 * Execute checks the token and the connection, makes the call and hands each answer to Tell, which
 * checks the token again. ExecuteRepeatedly builds on Execute and starts over after a failure of
 * either kind.
 */
using System.Net;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Meta;

/// <summary>One call of the leagues, sent once or until it succeeds. Every failure is logged.</summary>
/// <param name="lifetime">Once it is cancelled, nothing is sent and nobody is called back.</param>
public abstract class LeaguesOperationBase<TReq, TResp>(
    NakamaServer server, Func<bool> isOnline, CancellationToken lifetime)
{
    protected delegate void ServerCallDelegate(
        TReq request, Action<TResp> success, Action<ApiResponseException> apiFail, Action<Exception> genericFail);

    protected NakamaServer Server => server;

    protected abstract ServerCallDelegate ServerCall { get; }

    public void Execute(
        TReq request, Action<TResp> onSuccess, Action<ApiResponseException>? onApiFail = null,
        Action<Exception>? onGenericFail = null)
    {
        // Neither success nor failure is reported here, so a caller must not depend on a callback
        // to finish its work.
        if (lifetime.IsCancellationRequested) return;

        if (!isOnline())
        {
            Log.Info("[Leagues] Failed to send request because client is offline");
            // Reported before Execute returns, and as a generic failure, so being offline also
            // leads ExecuteRepeatedly to a retry.
            onGenericFail?.Invoke(new IOException("No internet connection"));
            return;
        }

        ServerCall(request, response => Tell(onSuccess, response), OnApiFailure, OnGenericFailure);

        void OnApiFailure(ApiResponseException error)
        {
            Log.Warning(
                $"[Leagues] API Exception. HttpCode: {(HttpStatusCode)error.HttpStatusCode}. Message: {error.Message}");
            Tell(onApiFail, error);
        }

        void OnGenericFailure(Exception error)
        {
            Log.Warning($"[Leagues] Generic Exception. Exception: {error}");
            Tell(onGenericFail, error);
        }
    }

    /// <param name="timeout">Real seconds between a failure and the next try.</param>
    public void ExecuteRepeatedly(
        float timeout, Func<bool> stillCanSend, Func<TReq> getRequest, Action<TResp> onSuccess)
    {
        // Both functions are asked anew for each attempt. Once stillCanSend returns false, the
        // repetition ends without a callback. With a timeout of 3, a call that fails at once is
        // tried at about 0, 3 and 6 seconds.
        if (stillCanSend()) Execute(getRequest(), onSuccess, _ => Retry().Forget(), _ => Retry().Forget());

        async Task Retry()
        {
            Log.Info($"[Leagues] Operation failed. Next will be sent in {timeout} seconds");
            await Wait.RealSeconds(timeout, lifetime);
            ExecuteRepeatedly(timeout, stillCanSend, getRequest, onSuccess);
        }
    }

    private void Tell<T>(Action<T>? callback, T value)
    {
        // Checked again because the token may have been cancelled while the request was under way.
        if (!lifetime.IsCancellationRequested) callback?.Invoke(value);
    }
}

/// <summary>Reports the stars and fetches the group.</summary>
public sealed class LeaguesSyncOperation(NakamaServer server, Func<bool> isOnline, CancellationToken lifetime)
    : LeaguesOperationBase<ChampionsLeagueSyncReq, ChampionsLeagueSyncResp>(server, isOnline, lifetime)
{
    protected override ServerCallDelegate ServerCall => Server.Client.ChampionsLeagueSync;
}

/// <summary>Confirms a promotion and fetches the new group.</summary>
public sealed class LeaguesAckOperation(NakamaServer server, Func<bool> isOnline, CancellationToken lifetime)
    : LeaguesOperationBase<ChampionsLeagueAckReq, ChampionsLeagueAckResp>(server, isOnline, lifetime)
{
    protected override ServerCallDelegate ServerCall => Server.Client.ChampionsLeagueAck;
}
