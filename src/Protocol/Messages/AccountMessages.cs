namespace NakamaHttp;

public sealed record AccountDevice(string? Id = null);

public sealed record AccountGoogle(string? Token = null);

public sealed record AccountApple(string? Token = null);

public sealed record AccountFacebook(string? Token = null);

public sealed record AccountEmail(string? Email = null, string? Password = null);

/// <summary>In this and the other sign-in requests the account is the body, and the rest is the query.</summary>
public sealed record AuthenticateDeviceRequest(
    AccountDevice? Account = null,
    bool? Create = null,
    string? ZentarId = null,
    int UtcOffset = 0,
    string? InstallSource = null);

public sealed record AuthenticateGoogleRequest(AccountGoogle? Account = null, bool? Create = null);

public sealed record AuthenticateAppleRequest(AccountApple? Account = null, bool? Create = null);

public sealed record AuthenticateEmailRequest(AccountEmail? Account = null, bool? Create = null);

public sealed record AuthenticateFacebookRequest(
    AccountFacebook? Account = null,
    bool? Create = null,
    bool? Sync = null);

public sealed record LinkFacebookRequest(AccountFacebook? Account = null, bool? Sync = null);

/// <summary>The result of signing in.</summary>
public sealed record Session(
    bool Created = false,
    string? Token = null,
    string? RefreshToken = null,
    string? UserId = null);

/// <summary>The payload of a session token: the user id, and the expiry in Unix seconds.</summary>
/// <param name="Device">A hash of the id with which a device has signed in.</param>
public sealed record SessionClaims(string? Uid = null, long Exp = 0, string? Device = null);

/// <summary>The token belongs to the account that is given up.</summary>
public sealed record MergeAccountRequest(string? FromAccountSessionToken = null);

public sealed record MergeAccountResponse(Account? Account = null);

public sealed record DeleteAccountRequest;

public sealed record DeleteAccountResponse;

public sealed record Account(
    User? User = null,
    List<AccountDevice>? Devices = null,
    string? Email = null,
    string? DisableTime = null);

public sealed record User(
    List<string>? BadgeIds = null,
    List<string>? DeviceIds = null,
    List<string>? ZentarIds = null,
    string? Id = null,
    string? DisplayName = null,
    string? CountryCode = null,
    string? AvatarId = null,
    string? AvatarUrl = null,
    string? FrameId = null,
    string? FacebookId = null,
    string? GoogleId = null,
    string? CreateTime = null,
    string? UpdateTime = null,
    string? AppleId = null);
