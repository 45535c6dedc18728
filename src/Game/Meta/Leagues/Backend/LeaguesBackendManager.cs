using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Meta;

/// <summary>The leagues' calls to the server. Its disposal ends all that are under way or wait for a retry.</summary>
public sealed class LeaguesBackendManager(NakamaServer server) : IDisposable
{
    /// <summary>In real seconds.</summary>
    public const float SyncRetryTimeout = 3;

    private readonly CancellationTokenSource _lifetime = new();

    public bool IsOnline() => server.IsOnline && server.Client is not null;

    public void Sync(ChampionsLeagueRequestData requestData, Action<ChampionsLeagueData?> onSuccess, Action onFail) =>
        new LeaguesSyncOperation(server, IsOnline, _lifetime.Token)
            .Execute(new(requestData), response => onSuccess(response.Data), _ => onFail(), _ => onFail());

    /// <param name="getRequestData">Called before each attempt, so that stars earned in between are sent too.</param>
    public void SyncRepeatedly(
        Func<ChampionsLeagueRequestData> getRequestData, Action<ChampionsLeagueData?> onSuccess) =>
        new LeaguesSyncOperation(server, IsOnline, _lifetime.Token).ExecuteRepeatedly(
            SyncRetryTimeout, () => true, () => new(getRequestData()), response => onSuccess(response.Data));

    public void Ack(
        ChampionsLeagueRequestData requestData, Action<ChampionsLeagueData?> onSuccess, Action<string> onFail) =>
        new LeaguesAckOperation(server, IsOnline, _lifetime.Token).Execute(
            new(requestData), response => onSuccess(response.Data), error => onFail(error.Message),
            error => onFail(error.Message));

    public void Dispose() => _lifetime.Cancel();
}
