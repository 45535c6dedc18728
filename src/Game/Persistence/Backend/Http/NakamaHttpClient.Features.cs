/*
 * Offers the client's feature calls in typed form and withholds their outcomes while the game is
 * closing. Each task method pairs its request with an entry of Endpoints and hands both to Ask,
 * which awaits Send and then waits for as long as the game is closing. The callback forms start
 * the task method of the same name and give its task to Report, so both forms take the same path.
 */
using Grimhold.Protocol;

namespace NakamaHttp;

// The calls of the features: remote targeting, leagues, gifts, the profile and the defence league.
public sealed partial class NakamaHttpClient
{
    /// <summary>
    /// The endpoint's type arguments fix the request and response types of Ask, so pairing a
    /// request with the wrong endpoint does not compile.
    /// </summary>
    public Task<FeatureInstanceListResp> FeatureInstanceListAsync(FeatureInstanceListReq request) =>
        Ask(Endpoints.FeatureInstanceList, request);

    /// <summary>
    /// Returns at once, and the outcome reaches the caller only through the delegates. A timeout or
    /// a lost connection is not an ApiResponseException, so apiFail cannot receive it and
    /// genericFail has to cover it.
    /// </summary>
    public void FeatureInstanceList(
        FeatureInstanceListReq request, Action<FeatureInstanceListResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(FeatureInstanceListAsync(request), success, apiFail, genericFail).Forget();

    public Task<ChampionsLeagueSyncResp> ChampionsLeagueSyncAsync(ChampionsLeagueSyncReq request) =>
        Ask(Endpoints.ChampionsLeagueSync, request);

    public void ChampionsLeagueSync(
        ChampionsLeagueSyncReq request, Action<ChampionsLeagueSyncResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ChampionsLeagueSyncAsync(request), success, apiFail, genericFail).Forget();

    public Task<ChampionsLeagueAckResp> ChampionsLeagueAckAsync(ChampionsLeagueAckReq request) =>
        Ask(Endpoints.ChampionsLeagueAck, request);

    public void ChampionsLeagueAck(
        ChampionsLeagueAckReq request, Action<ChampionsLeagueAckResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ChampionsLeagueAckAsync(request), success, apiFail, genericFail).Forget();

    public Task<GetPendingGiftsResp> GetPendingGiftsAsync(GetPendingGiftsReq request) =>
        Ask(Endpoints.GetPendingGifts, request);

    public void GetPendingGifts(
        GetPendingGiftsReq request, Action<GetPendingGiftsResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(GetPendingGiftsAsync(request), success, apiFail, genericFail).Forget();

    /// <summary>
    /// A failure without a response does not prove that nothing was claimed: the server may have
    /// handled the request before the connection broke.
    /// </summary>
    public Task<ClaimGiftsResp> ClaimGiftsAsync(ClaimGiftsReq request) =>
        Ask(Endpoints.ClaimGifts, request);

    public void ClaimGifts(
        ClaimGiftsReq request, Action<ClaimGiftsResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ClaimGiftsAsync(request), success, apiFail, genericFail).Forget();

    public Task<GetPlayerProfileResp> GetPlayerProfileAsync(GetPlayerProfileReq request) =>
        Ask(Endpoints.GetPlayerProfile, request);

    public void GetPlayerProfile(
        GetPlayerProfileReq request, Action<GetPlayerProfileResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(GetPlayerProfileAsync(request), success, apiFail, genericFail).Forget();

    public Task<UpdatePlayerProfileResp> UpdatePlayerProfileAsync(UpdatePlayerProfileReq request) =>
        Ask(Endpoints.UpdatePlayerProfile, request);

    public void UpdatePlayerProfile(
        UpdatePlayerProfileReq request, Action<UpdatePlayerProfileResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(UpdatePlayerProfileAsync(request), success, apiFail, genericFail).Forget();

    /// <summary>
    /// The defence league calls have no callback form, so whoever awaits the task must catch both
    /// the server's refusals and the transport's failures.
    /// </summary>
    public Task<AttackDefendDefenseLeagueSyncResp> AttackDefendDefenseLeagueSyncAsync(
        AttackDefendDefenseLeagueSyncReq request) =>
        Ask(Endpoints.DefenseLeagueSync, request);

    public Task<AttackDefendDefenseLeagueEndResp> AttackDefendDefenseLeagueEndAsync(
        AttackDefendDefenseLeagueEndReq request) =>
        Ask(Endpoints.DefenseLeagueEnd, request);

    public Task<AttackDefendDefenseLeagueOpponentsGetResp> AttackDefendDefenseLeagueOpponentsGetAsync(
        AttackDefendDefenseLeagueOpponentsGetReq request) =>
        Ask(Endpoints.DefenseLeagueOpponentsGet, request);

    public Task<AttackDefendDefenseLeagueAttackResultResp> AttackDefendDefenseLeagueAttackResultAsync(
        AttackDefendDefenseLeagueAttackResultReq request) =>
        Ask(Endpoints.DefenseLeagueAttackResult, request);

    public Task<AttackDefendDefenseLeagueAckReceivedAttacksResp> AttackDefendDefenseLeagueAckReceivedAttacksAsync(
        AttackDefendDefenseLeagueAckReceivedAttacksReq request) =>
        Ask(Endpoints.DefenseLeagueAckReceivedAttacks, request);

    public Task<AttackDefendDefenseLeagueDebugBotsAddResp> AttackDefendDefenseLeagueDebugBotsAddAsync(
        AttackDefendDefenseLeagueDebugBotsAddReq request) =>
        Ask(Endpoints.DefenseLeagueDebugBotsAdd, request);

    public Task<AttackDefendDefenseLeagueDebugBotsFlushResp> AttackDefendDefenseLeagueDebugBotsFlushAsync(
        AttackDefendDefenseLeagueDebugBotsFlushReq request) =>
        Ask(Endpoints.DefenseLeagueDebugBotsFlush, request);

    public Task<AttackDefendDefenseLeagueDebugBotsGetResp> AttackDefendDefenseLeagueDebugBotsGetAsync(
        AttackDefendDefenseLeagueDebugBotsGetReq request) =>
        Ask(Endpoints.DefenseLeagueDebugBotsGet, request);

    /// <summary>
    /// A closing window hears no response. It has sent its save already, and what a response changed would count as
    /// progress that the cloud lacks.
    /// </summary>
    private async Task<TResponse> Ask<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, TRequest request)
    {
        // The finally block covers failures as well as responses. With a catch or a plain sequence
        // instead, one of the two could still reach the caller during closing.
        try
        {
            // The await must stay. If the task were returned directly, the finally block would run
            // as soon as the request was started, and a response arriving later, during closing,
            // would get through.
            return await Send(endpoint, request);
        }
        finally
        {
            // Checked only once Send has ended. For example, if closing begins while ClaimGifts is
            // under way, the response arrives but the task stays incomplete, so neither success
            // nor a failure delegate runs. If the game is not closing, the result passes on.
            await Wait.While(static () => App.IsClosing);
        }
    }
}
