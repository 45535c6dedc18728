/*
 * Declares each call as a path, an access level, a method and a pair of message types, shared by
 * the server's route table and its callers. An endpoint that names no access needs a session
 * token, and one that names no method is a POST. Routes looks requests up by exact method and
 * path, so two endpoints may share a path only if their methods differ. A change to a path or
 * method here changes the protocol, and a client that still sends the old one is refused.
 */
using NakamaHttp;

namespace Grimhold.Protocol;

/// <summary>Every call of the game server.</summary>
public static class Endpoints
{
    /// <summary>
    /// Ends in a slash because the endpoints below append a bare name: "sync" gives
    /// /v2/attack_defend/defense_league/sync.
    /// </summary>
    private const string DefenseLeague = "/v2/attack_defend/defense_league/";

    /// <summary>
    /// Server.Answer compares requests with this method and path before the route lookup, so no
    /// credential is checked and no area's handler runs.
    /// </summary>
    public static readonly Endpoint<Empty, TimeResponse> ServerTime = new("/v2/server_time", Access.Open, "GET");

    /// <summary>
    /// Signing in is what yields a session token, so these calls ask for the server key instead.
    /// Each provider has its own path and body type, and the answer is a Session for all five.
    /// </summary>
    public static readonly Endpoint<AccountDevice, Session> AuthenticateDevice =
        new("/v2/account/authenticate/device", Access.ServerKey);
    public static readonly Endpoint<AccountGoogle, Session> AuthenticateGoogle =
        new("/v2/account/authenticate/google", Access.ServerKey);
    public static readonly Endpoint<AccountApple, Session> AuthenticateApple =
        new("/v2/account/authenticate/apple", Access.ServerKey);
    public static readonly Endpoint<AccountEmail, Session> AuthenticateEmail =
        new("/v2/account/authenticate/email", Access.ServerKey);
    public static readonly Endpoint<AccountFacebook, Session> AuthenticateFacebook =
        new("/v2/account/authenticate/facebook", Access.ServerKey);

    /// <summary>
    /// Linking and unlinking take the same body types as signing in, but under a session: the
    /// account concerned is the one that the token names.
    /// </summary>
    public static readonly Endpoint<AccountGoogle, Empty> LinkGoogle = new("/v2/account/link/google");
    public static readonly Endpoint<AccountApple, Empty> LinkApple = new("/v2/account/link/apple");
    public static readonly Endpoint<AccountEmail, Empty> LinkEmail = new("/v2/account/link/email");
    public static readonly Endpoint<AccountFacebook, Empty> LinkFacebook = new("/v2/account/link/facebook");
    public static readonly Endpoint<AccountGoogle, Empty> UnlinkGoogle = new("/v2/account/unlink/google");
    public static readonly Endpoint<AccountApple, Empty> UnlinkApple = new("/v2/account/unlink/apple");
    public static readonly Endpoint<AccountEmail, Empty> UnlinkEmail = new("/v2/account/unlink/email");
    public static readonly Endpoint<AccountFacebook, Empty> UnlinkFacebook = new("/v2/account/unlink/facebook");

    /// <summary>
    /// As this is a GET, Routes ignores its body and parses "{}" for the handler. A POST to the
    /// same path gets 405, since merging and deleting have paths of their own.
    /// </summary>
    public static readonly Endpoint<Empty, Account> GetAccount = new("/v2/account", Method: "GET");
    public static readonly Endpoint<MergeAccountRequest, MergeAccountResponse> MergeAccount = new("/v2/account/merge");
    public static readonly Endpoint<DeleteAccountRequest, DeleteAccountResponse> DeleteAccount =
        new("/v2/account/delete");

    /// <summary>
    /// Reading has to be a POST, because Routes would replace the body of a GET with "{}". Writing
    /// shares the path, and only its PUT tells the two apart.
    /// </summary>
    public static readonly Endpoint<ReadStorageObjectsRequest, StorageObjects> ReadStorageObjects = new("/v2/storage");
    public static readonly Endpoint<WriteStorageObjectsRequest, StorageObjectAcks> WriteStorageObjects =
        new("/v2/storage", Method: "PUT");

    /// <summary>
    /// Needs a session token, so a client can ask only after it has signed in.
    /// </summary>
    public static readonly Endpoint<UpdateCheckRequest, UpdateCheckResponse> UpdateCheck = new("/v2/updatecheck");
    public static readonly Endpoint<FeatureInstanceListReq, FeatureInstanceListResp> FeatureInstanceList =
        new("/v2/feature_instances/list");

    public static readonly Endpoint<ChampionsLeagueSyncReq, ChampionsLeagueSyncResp> ChampionsLeagueSync =
        new("/v2/champions_league/scores");
    public static readonly Endpoint<ChampionsLeagueAckReq, ChampionsLeagueAckResp> ChampionsLeagueAck =
        new("/v2/champions_league/ack");
    public static readonly Endpoint<GetPendingGiftsReq, GetPendingGiftsResp> GetPendingGifts = new("/v2/gifts");
    public static readonly Endpoint<ClaimGiftsReq, ClaimGiftsResp> ClaimGifts = new("/v2/gifts/claim");
    public static readonly Endpoint<GetPlayerProfileReq, GetPlayerProfileResp> GetPlayerProfile =
        new("/v2/player_profile");
    public static readonly Endpoint<UpdatePlayerProfileReq, UpdatePlayerProfileResp> UpdatePlayerProfile =
        new("/v2/player_profile/update");

    public static readonly Endpoint<AttackDefendDefenseLeagueSyncReq, AttackDefendDefenseLeagueSyncResp>
        DefenseLeagueSync = new(DefenseLeague + "sync");
    public static readonly Endpoint<AttackDefendDefenseLeagueEndReq, AttackDefendDefenseLeagueEndResp>
        DefenseLeagueEnd = new(DefenseLeague + "end");
    public static readonly Endpoint<AttackDefendDefenseLeagueOpponentsGetReq, AttackDefendDefenseLeagueOpponentsGetResp>
        DefenseLeagueOpponentsGet = new(DefenseLeague + "opponents");
    public static readonly Endpoint<AttackDefendDefenseLeagueAttackResultReq, AttackDefendDefenseLeagueAttackResultResp>
        DefenseLeagueAttackResult = new(DefenseLeague + "attack_result");
    public static readonly
        Endpoint<AttackDefendDefenseLeagueAckReceivedAttacksReq, AttackDefendDefenseLeagueAckReceivedAttacksResp>
        DefenseLeagueAckReceivedAttacks = new(DefenseLeague + "ack_received_attacks");
    /// <summary>
    /// The bot calls need the same session token as the rest of the league. Their access level does
    /// not reflect ServerSettings.AllowsBotUploads.
    /// </summary>
    public static readonly Endpoint<AttackDefendDefenseLeagueDebugBotsAddReq, AttackDefendDefenseLeagueDebugBotsAddResp>
        DefenseLeagueDebugBotsAdd = new(DefenseLeague + "bots/add");
    public static readonly
        Endpoint<AttackDefendDefenseLeagueDebugBotsFlushReq, AttackDefendDefenseLeagueDebugBotsFlushResp>
        DefenseLeagueDebugBotsFlush = new(DefenseLeague + "bots/flush");
    public static readonly Endpoint<AttackDefendDefenseLeagueDebugBotsGetReq, AttackDefendDefenseLeagueDebugBotsGetResp>
        DefenseLeagueDebugBotsGet = new(DefenseLeague + "bots/get");
}
