using Grimhold.Protocol;

namespace NakamaHttp;

// The calls of the features: remote targeting, leagues, gifts, the profile and the defence league.
public sealed partial class NakamaHttpClient
{
    public Task<FeatureInstanceListResp> FeatureInstanceListAsync(FeatureInstanceListReq request) =>
        Send(Endpoints.FeatureInstanceList, request);

    public void FeatureInstanceList(
        FeatureInstanceListReq request, Action<FeatureInstanceListResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(FeatureInstanceListAsync(request), success, apiFail, genericFail).Forget();

    public Task<ChampionsLeagueSyncResp> ChampionsLeagueSyncAsync(ChampionsLeagueSyncReq request) =>
        Send(Endpoints.ChampionsLeagueSync, request);

    public void ChampionsLeagueSync(
        ChampionsLeagueSyncReq request, Action<ChampionsLeagueSyncResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ChampionsLeagueSyncAsync(request), success, apiFail, genericFail).Forget();

    public Task<ChampionsLeagueAckResp> ChampionsLeagueAckAsync(ChampionsLeagueAckReq request) =>
        Send(Endpoints.ChampionsLeagueAck, request);

    public void ChampionsLeagueAck(
        ChampionsLeagueAckReq request, Action<ChampionsLeagueAckResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ChampionsLeagueAckAsync(request), success, apiFail, genericFail).Forget();

    public Task<GetPendingGiftsResp> GetPendingGiftsAsync(GetPendingGiftsReq request) =>
        Send(Endpoints.GetPendingGifts, request);

    public void GetPendingGifts(
        GetPendingGiftsReq request, Action<GetPendingGiftsResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(GetPendingGiftsAsync(request), success, apiFail, genericFail).Forget();

    public Task<ClaimGiftsResp> ClaimGiftsAsync(ClaimGiftsReq request) =>
        Send(Endpoints.ClaimGifts, request);

    public void ClaimGifts(
        ClaimGiftsReq request, Action<ClaimGiftsResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(ClaimGiftsAsync(request), success, apiFail, genericFail).Forget();

    public Task<GetPlayerProfileResp> GetPlayerProfileAsync(GetPlayerProfileReq request) =>
        Send(Endpoints.GetPlayerProfile, request);

    public void GetPlayerProfile(
        GetPlayerProfileReq request, Action<GetPlayerProfileResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(GetPlayerProfileAsync(request), success, apiFail, genericFail).Forget();

    public Task<UpdatePlayerProfileResp> UpdatePlayerProfileAsync(UpdatePlayerProfileReq request) =>
        Send(Endpoints.UpdatePlayerProfile, request);

    public void UpdatePlayerProfile(
        UpdatePlayerProfileReq request, Action<UpdatePlayerProfileResp> success,
        Action<ApiResponseException> apiFail, Action<Exception> genericFail) =>
        Report(UpdatePlayerProfileAsync(request), success, apiFail, genericFail).Forget();

    public Task<AttackDefendDefenseLeagueSyncResp> AttackDefendDefenseLeagueSyncAsync(
        AttackDefendDefenseLeagueSyncReq request) =>
        Send(Endpoints.DefenseLeagueSync, request);

    public Task<AttackDefendDefenseLeagueEndResp> AttackDefendDefenseLeagueEndAsync(
        AttackDefendDefenseLeagueEndReq request) =>
        Send(Endpoints.DefenseLeagueEnd, request);

    public Task<AttackDefendDefenseLeagueOpponentsGetResp> AttackDefendDefenseLeagueOpponentsGetAsync(
        AttackDefendDefenseLeagueOpponentsGetReq request) =>
        Send(Endpoints.DefenseLeagueOpponentsGet, request);

    public Task<AttackDefendDefenseLeagueAttackResultResp> AttackDefendDefenseLeagueAttackResultAsync(
        AttackDefendDefenseLeagueAttackResultReq request) =>
        Send(Endpoints.DefenseLeagueAttackResult, request);

    public Task<AttackDefendDefenseLeagueAckReceivedAttacksResp> AttackDefendDefenseLeagueAckReceivedAttacksAsync(
        AttackDefendDefenseLeagueAckReceivedAttacksReq request) =>
        Send(Endpoints.DefenseLeagueAckReceivedAttacks, request);

    public Task<AttackDefendDefenseLeagueDebugBotsAddResp> AttackDefendDefenseLeagueDebugBotsAddAsync(
        AttackDefendDefenseLeagueDebugBotsAddReq request) =>
        Send(Endpoints.DefenseLeagueDebugBotsAdd, request);

    public Task<AttackDefendDefenseLeagueDebugBotsFlushResp> AttackDefendDefenseLeagueDebugBotsFlushAsync(
        AttackDefendDefenseLeagueDebugBotsFlushReq request) =>
        Send(Endpoints.DefenseLeagueDebugBotsFlush, request);

    public Task<AttackDefendDefenseLeagueDebugBotsGetResp> AttackDefendDefenseLeagueDebugBotsGetAsync(
        AttackDefendDefenseLeagueDebugBotsGetReq request) =>
        Send(Endpoints.DefenseLeagueDebugBotsGet, request);
}
