/*
 * Carries a player's public profile and the calls that read and change it. PlayerData is also the
 * row type of the champions league, so a change to it reaches those lists too. An update answers
 * with a result beside the profile, which lets it name the value that was refused.
 */
namespace NakamaHttp;

public enum SubscriptionType
{
    /// <summary>
    /// A profile without a subscription type reads as this member.
    /// </summary>
    NO_SUB,
    GOLD,
    ELITE,
}

public enum UpdatePlayerProfileResult
{
    /// <summary>
    /// A missing result also reads as success, so a refusal must be sent explicitly.
    /// </summary>
    SUCCESS,
    INVALID_DISPLAY_NAME,
    INVALID_COUNTRY_CODE,
}

/// <summary>A player as others see him.</summary>
public sealed record PlayerData(
    Badge? Badge = null,
    GuildData? Guild = null,
    List<string>? BadgeIds = null,
    string? UserId = null,
    string? DisplayName = null,
    string? AvatarUrl = null,
    string? AvatarId = null,
    int Points = 0,
    int PositionInRanking = 0,
    string? CountryCode = null,
    SubscriptionType SubscriptionType = default,
    string? FrameId = null,
    bool Online = false,
    int LastActiveUnix = 0);

public sealed record Badge(int BestPosition = 0, int Counter = 0, string? CampaignId = null, int Tier = 0);

public sealed record GuildData(
    NameOverride? NameOverride = null,
    FrameOverride? FrameOverride = null,
    string? Id = null,
    string? Name = null,
    string? Logo = null);

public sealed record NameOverride(List<string>? Values = null);

public sealed record FrameOverride(List<string>? Values = null);

public sealed record GetPlayerProfileReq;

public sealed record GetPlayerProfileResp(PlayerData? PlayerProfile = null);

/// <summary>
/// Wire leaves out null, so a field set to null looks to the server the same as one that was never
/// set.
/// </summary>
public sealed record UpdatePlayerProfileReq(
    List<string>? BadgeIds = null,
    string? DisplayName = null,
    string? AvatarId = null,
    string? AvatarUrl = null,
    string? CountryCode = null,
    string? FrameId = null);

public sealed record UpdatePlayerProfileResp(
    PlayerData? PlayerProfile = null,
    UpdatePlayerProfileResult Result = default);
