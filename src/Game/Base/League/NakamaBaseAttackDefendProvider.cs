/*
 * Sends the base's requests through the Nakama client and returns the answers as the game's
 * records. Each public method gives Call three things: how to send, how to parse and what to
 * return on failure. Callers must therefore test the result, such as a null Player or an empty
 * list, and not wait for an exception. Nothing here puts calls in order; BaseSyncHandler does that
 * for those that report score.
 */
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Base;

/// <summary>The base's calls to the game server. A call that fails is logged and has an empty result.</summary>
public sealed partial class NakamaBaseAttackDefendProvider(NakamaServer server)
{
    /// <summary>
    /// An empty result has no Player, so the sync handler leaves its last synced score as it was,
    /// and the same gain is part of the next request.
    /// </summary>
    public Task<BaseAttackDefendSyncData> Sync(SyncRequest request) => Call(
        client => client.AttackDefendDefenseLeagueSyncAsync(new(ConvertToNakamaIncrementalRequestData(request))),
        answer => ParseLeagueData(Known(answer.Data)),
        new BaseAttackDefendSyncData());

    /// <summary>Leaves a finished season for the next one.</summary>
    public Task<BaseAttackDefendSyncData> End(SyncRequest request) => Call(
        client => client.AttackDefendDefenseLeagueEndAsync(new(ConvertToNakamaIncrementalRequestData(request))),
        answer => ParseSyncData(Known(answer.Data)),
        new BaseAttackDefendSyncData());

    public Task<List<OpponentsList>> GetOpponents(List<OpponentsRequest> requests) => Call(
        client => client.AttackDefendDefenseLeagueOpponentsGetAsync(new(ConvertToNakamaOpponentsRequests(requests))),
        answer => ParseAll(answer.OpponentLists, ParseNakamaOpponentsList),
        []);

    /// <summary>
    /// The server gets the defender's score before the battle and his loss, not the score after it:
    /// 500 and 420 are sent as 500 and 80.
    /// </summary>
    public Task<BaseAttackDefendSyncData> DefenseLeagueAttackResult(
        SyncRequest syncRequest, int invasionRating, string attackId, int defenderScoreBeforeBattle,
        int defenderScoreAfterBattle, string defenderUserId) => Call(
        client => client.AttackDefendDefenseLeagueAttackResultAsync(new(
            ConvertToNakamaIncrementalRequestData(syncRequest), attackId, defenderUserId, invasionRating,
            defenderScoreBeforeBattle, defenderScoreBeforeBattle - defenderScoreAfterBattle)),
        answer => ParseLeagueData(Known(answer.Data)),
        new BaseAttackDefendSyncData());

    /// <summary>
    /// Nobody waits for the answer. Call this only once the attacks are saved in the cloud.
    /// </summary>
    public void DefenceAckReceivedAttacks(List<string> attackIds) =>
        Call(client => client.AttackDefendDefenseLeagueAckReceivedAttacksAsync(new(attackIds)), _ => true, false)
            .Forget();

    public Task<List<string>> DebugBotsGet() => Call(
        client => client.AttackDefendDefenseLeagueDebugBotsGetAsync(new()), answer => Known(answer.BotIds), []);

    /// <summary>Returns whether the server took any of them.</summary>
    public Task<bool> DebugBotsAdd(List<UserBaseRankedData> bots) => Call(
        client => client.AttackDefendDefenseLeagueDebugBotsAddAsync(new(ConvertToNakamaRankedPlayers(bots))),
        answer => Known(answer.Bots).Count > 0,
        false);

    public Task AttackDefendDebugBotsFlushAsync() =>
        Call(client => client.AttackDefendDefenseLeagueDebugBotsFlushAsync(new()), _ => true, false);

    private async Task<TResult> Call<TAnswer, TResult>(
        Func<NakamaHttpClient, Task<TAnswer>> send, Func<TAnswer, TResult> parse, TResult empty)
    {
        // Being offline is not logged, and nothing is sent or queued for later.
        if (!server.IsOnline) return empty;

        try
        {
            // Parsing stays inside the try, so that an error in reading the answer meets the same
            // filter as one in sending. An error that the filter does not accept reaches the
            // caller.
            return parse(await send(server.Client));
        }
        catch (Exception error) when (NakamaHttpClient.IsFailedCall(error))
        {
            Log.Warning($"The defence league sent no usable {typeof(TAnswer).Name}: {error.Message}");
            return empty;
        }
    }
}
