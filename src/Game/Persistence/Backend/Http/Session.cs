using Grimhold.Protocol;
using NakamaHttp;

namespace Nakama;

/// <summary>A sign-in that the server accepts until it expires. Times are Unix seconds.</summary>
public interface ISession
{
    string AuthToken { get; }

    string? RefreshToken { get; }

    /// <summary>The account was made by this sign-in.</summary>
    bool Created { get; }

    long ExpireTime { get; }

    long RefreshExpireTime { get; }

    string UserId { get; }

    bool IsExpired { get; }
}

/// <summary>A session as its token describes it.</summary>
public sealed class Session : ISession
{
    private readonly SessionClaims _claims;

    private Session(SessionClaims claims) => _claims = claims;

    public required string AuthToken { get; init; }

    public string? RefreshToken { get; private init; }

    public bool Created { get; private init; }

    public long ExpireTime => _claims.Exp;

    public long RefreshExpireTime => Wire.TryReadClaims<SessionClaims>(RefreshToken ?? "")?.Exp ?? 0;

    public string UserId => _claims.Uid!;

    public bool IsExpired => TimeExtensions.UtcNowUnixSeconds() > ExpireTime;

    /// <summary>Needs no server. Returns null for a token that is empty or cannot be decoded.</summary>
    public static ISession? Restore(string? authToken, string? refreshToken = null, bool created = false) =>
        Wire.TryReadClaims<SessionClaims>(authToken ?? "") is { Uid: not null } claims
            ? new Session(claims) { AuthToken = authToken!, RefreshToken = refreshToken, Created = created }
            : null;
}
